/*
 * Draws one stage of the map, with a row of stars for each mode and its stretch of road. Layout
 * creates the node, its number and the star rows; Setup then gives it an index, a place, a picture
 * and the road. SetStars comes after Setup, because it recolours the road lines and uses the
 * picture name that Setup stored. It only reads saved progress, so it can run again whenever that
 * progress changes. A press is handed to onClick together with the node itself.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>One stage on the map: its number, its stars, and the road to the next one.</summary>
public sealed class Stage_Behaviour : Widget
{
    const float StarSize = 0.32f, StarsY = -0.84f, RowPitch = 0.34f;
    const int RoadPoints = 10;

    static readonly Color travelled = Color.Hex("8CE9FF"), ahead = Color.Hex("7F93B580"), bed = Color.Hex("050A18A0"), hard = Color.Hex("FF7FA8");

    readonly Row[] rows = new Row[StageModes.Count];
    Sprite stageRenderer = null!;
    Label textStageIndex = null!;
    Line line = null!, shine = null!;
    /// <summary>
    /// The art name for an open stage; SetStars adds "-off" to it for a closed one.
    /// </summary>
    string picture = "";

    public int Index { get; private set; }
    public Action<Stage_Behaviour>? onClick;

    public void OnPressedButtonStage() => onClick?.Invoke(this);

    /// <summary>Puts the node on its place on the road.</summary>
    public void Setup(int index)
    {
        // Index and LocalPosition must be set before AddRoad, which works out the line's ends and
        // its local points from them. Each call adds another road, so a node is set up once.
        Index = index;
        LocalPosition = MapRoad.Stage(index).WithZ();
        var kind = StageKinds.Of(index);
        picture = kind switch { StageType.Boss => "map/node-boss", StageType.MiniBoss => "map/node-mini", _ => "map/node" };
        textStageIndex.Text = (index + 1).ToString(System.Globalization.CultureInfo.InvariantCulture);
        AddRoad();
    }

    /// <summary>Shows how far the player has come here.</summary>
    public void SetStars()
    {
        // The target stage itself counts as open: with StageTarget 4, stages 0 to 4 are open and 5
        // is faded.
        var isOpen = Index <= Stage_Datas.StageTarget;
        stageRenderer.Art = Assets.Get<Art>(isOpen ? picture : picture + "-off");
        textStageIndex.Object.Fade = isOpen ? 1 : 0.55f;
        // A closed stage hides its rows in all modes, whatever StageModes would say.
        for (var mode = 0; mode < rows.Length; mode++)
            rows[mode].Show(isOpen && StageModes.IsOpen(Index, mode), Stage_Datas.GetStarStageMaster(Index, mode));
        // The road after a stage is lit once the next stop is reached. The second test keeps the
        // road to a closed gate dark: with no gate open, StageOf(0) is 9, so stage 9 stays unlit
        // even if StageTarget is higher. With one gate open and StageTarget 10, the limits are 10
        // and 19, and stages 0 to 9 are lit.
        var isTravelled = Index < Math.Max(Stage_Datas.StageTarget, ZoneGates.ZoneSize * Stage_Datas.ZoneUnlocked)
            && Index < ZoneGates.StageOf(Stage_Datas.ZoneUnlocked);
        line.Color = line.EndColor = isTravelled ? travelled : ahead;
        shine.SetActive(isTravelled);
    }

    // The road lies below both of its nodes, since the next node comes later.
    void AddRoad()
    {
        var road = Object.Group(0, 0, "Road");
        road.SiblingIndex = 0;
        AddLine(road, 0.46f, bed);
        shine = AddLine(road, 0.62f, travelled.WithAlpha(0.16f));
        shine.Glow = 1;
        line = AddLine(road, 0.16f, travelled);
    }

    /// <summary>
    /// Three lines with the same course but different widths make up the road: a dark bed, a wide
    /// faint shine and the thin line whose colour shows progress.
    /// </summary>
    Line AddLine(SceneObject road, float width, Color color)
    {
        // The last stage leads to the last gate.
        var from = MapRoad.StopOf(Index);
        var to = Index < Stage_Datas.MAX_STAGE_INDEX ? MapRoad.StopOf(Index + 1) : from + 1;
        var part = road.Group(0, 0, "Line").Add<Line>();
        (part.Local, part.Width, part.Color, part.EndColor) = (true, width, color, color);
        // Both ends are included, so ten steps give eleven points. The cast to float keeps the
        // division from dropping to 0 for each step before the last. The node's position is taken
        // off because the line's points are local to it.
        for (var i = 0; i <= RoadPoints; i++)
            part.Points.Add((MapRoad.At(Maths.Lerp(from, to, i / (float)RoadPoints)) - LocalPosition.XY()).WithZ());
        return part;
    }

    protected override void Layout()
    {
        var node = Object.Picture(0, 0, "map/node");
        stageRenderer = node;
        node.Object.Pressable(1.5f, 1.5f, OnPressedButtonStage);
        textStageIndex = node.Object.Text(0, 0.02f, "", TextStyles.BattleNumber, 4.4f);
        for (var mode = 0; mode < rows.Length; mode++)
            rows[mode] = new Row(Object.Group(0, StarsY - mode * RowPitch, "Stars"), mode == 0 ? Color.White : hard);
    }

    /// <summary>Three stars side by side, as two pictures.</summary>
    sealed class Row
    {
        readonly SceneObject root;
        readonly Sprite lit;

        public Row(SceneObject root, Color color)
        {
            this.root = root;
            root.Sliced(0, 0, 1.12f, 0.36f, "ui/plate");
            Strip("icons/menu/star-off").Size = new Vector2(3 * StarSize, StarSize);
            lit = Strip("icons/menu/star");
            lit.Color = color;
        }

        /// <summary>
        /// The lit strip is cut to the number of stars and moved so that its left edge stays put.
        /// Two stars give a width of 0.64 and an x of -0.16, so the strip starts at -0.48, just
        /// where the full three-star strip starts. With no stars the width is 0, while the tiling
        /// is held at 1.
        /// </summary>
        public void Show(bool on, int stars)
        {
            root.SetActive(on);
            lit.Size = new Vector2(stars * StarSize, StarSize);
            lit.Tiling = new Vector2(Math.Max(stars, 1), 1);
            lit.LocalPosition = new Vector3((stars - 3) * StarSize / 2, 0, 0);
        }

        Sprite Strip(string art)
        {
            var strip = root.Picture(0, 0, art);
            (strip.Fit, strip.Tiling) = (Fit.Tiled, new Vector2(3, 1));
            return strip;
        }
    }
}
