/*
 * Builds the map board: a wide content group that scrolls sideways, and buttons fixed to the top
 * and bottom edges over it. Layout calls LayoutMap for the scrolling part and AddMode for the mode
 * buttons, and keeps what it makes in fields that the board's other methods refresh, mark and
 * scroll to. Stages and gates are stored by index, and their clicks lead to the board's handlers.
 * OnCreate sizes the scroll window from the camera afterwards.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;

namespace Quorvane.Campaign;

public sealed partial class Board_Maps
{
    const float EndMargin = 2, GlideSpeed = 5, TitleY = 6.3f, ModesY = -8.15f;

    static readonly Vector2 modeLockPlace = new(0.5f, -0.45f);

    readonly Stage_Behaviour[] stages = new Stage_Behaviour[Stage_Datas.MAX_STAGE_INDEX + 1];
    readonly Zone[] gates = new Zone[ZoneGates.Count];
    /// <summary>
    /// Last is the newest stage at which the mode is still closed; Refresh goes through this list
    /// to lock or unlock.
    /// </summary>
    readonly List<(ButtonEvents Button, int Last)> modeButtons = [];
    ScrollView scrView = null!;
    MapGround ground = null!;
    MapGoal goal = null!;
    SceneObject stageTarget = null!, focusButtons = null!;
    MapBubble requireLevels = null!;
    BattlePassMeter battlePass = null!;
    Button btnBack = null!;

    // The window is as wide as the picture, which is only known now.
    public override void OnCreate()
    {
        // The camera's size is half the height of its picture: size 9.6 at an aspect of 0.5625
        // gives a window of 10.8 by 19.2. Without a main camera the box keeps the size it has.
        if (Camera.Main is { } camera)
            scrView.boxBound.Size = new Vector2(camera.Aspect, 1) * 2 * camera.Size;
    }

    protected override void Layout()
    {
        LayoutMap();
        // One shade for each edge; the lower one is the same picture turned upside down.
        foreach (var end in (ReadOnlySpan<int>)[1, -1])
        {
            var shade = Object.Edge(end > 0 ? Anchor.Top : Anchor.Bottom).Picture(0, end * 7.7f, "ui/shade");
            (shade.Size, shade.FlipY) = (new Vector2(16, 4.2f), end < 0);
        }

        var top = Object.Edge(Anchor.Top);
        battlePass = top.Part<BattlePassMeter>(-4.6f, 7.8f);
        top.IconButton(3.2f, 7.85f, 0.8f, "menu/play", ViewStory).Object.Caption(0, -0.62f, "txt_story", 2.5f, 1.3f);
        top.IconButton(4.6f, 7.85f, 0.8f, "menu/info", ViewTutorial).Object.Caption(0, -0.62f, "txt_help", 2.5f, 1.3f);

        var foot = Object.Edge(Anchor.Bottom);
        btnBack = foot.Button(-4.1f, -8.55f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        AddMode(foot, -0.9f, "boss", "txt_bossfight", BoardID.BoardSelectBoss, unlockFightBoss);
        AddMode(foot, 1.6f, "challenge", "txt_challenges", BoardID.BoardChallange, unlockChallange);
        AddMode(foot, 4.1f, "survival", "txt_survival", BoardID.BoardEndless, unlockEndless);
        // The two buttons share a group, so that Refresh can show or hide them together.
        focusButtons = foot.Group(0, 0, "Focus");
        focusButtons.RoundButton(-4.45f, -6.75f, 1.1f, "menu/target", OnPressedButtonFocusTarget).Object.Caption(0, -0.8f, "txt_map_newest", 2.5f, 1.7f);
        focusButtons.RoundButton(-2.65f, -6.75f, 1.1f, "menu/star", OnPressedButtonCollectStar).Object.Caption(0, -0.8f, "txt_collectstars", 2.5f, 1.7f);
    }

    void LayoutMap()
    {
        var map = Object.Group(0, 0, "Map");
        map.Backdrop("ui/white", Palette.Night);
        scrView = map.Add<ScrollView>();
        (scrView.type, scrView.fixedViewPortOnEnable, scrView.speedAutoScroll) = (TypeScroll.horizoltal, false, GlideSpeed);
        scrView.boxBound = Measure(map, "Window");
        // This group is what the scroll view moves, so a place at X comes to the middle when the
        // group stands at -X.
        var content = scrView.viewPort = map.Group(0, 0, "Content");
        scrView.boxContent = Measure(content, "Size");
        var length = ZoneGates.Count * MapRoad.ZoneWidth;
        // The content reaches from EndMargin left of the road's start to the far side of the goal.
        // Ten zones make length 108: a width of 116 around a centre of 56, which is -2 to 114.
        scrView.boxContent.Size = new Vector2(length + EndMargin + MapGoal.Room, 1);
        scrView.boxContent.Offset = new Vector2((length + MapGoal.Room - EndMargin) / 2, 0);

        ground = content.Part<MapGround>(0, 0);
        content.Part<MapSky>(0, 0);
        goal = content.Part<MapGoal>(length, MapRoad.Middle);
        for (var zone = 0; zone < gates.Length; zone++)
        {
            // Half a zone in, so the name stands over the middle: 5.4 for zone 0, 16.2 for zone 1.
            var name = content.Group((zone + 0.5f) * MapRoad.ZoneWidth, TitleY, "Name");
            name.Text(0, 0, "txt_zone_name_" + zone, TextStyles.Title, 5.6f).Object.Fade = 0.9f;
        }
        // The array has MAX_STAGE_INDEX + 1 places, so the last stage gets a node too. Nodes are
        // made at the origin, but Mark, GoTo and OnLate read their LocalPosition and need them at
        // their place on the road by then.
        for (var i = 0; i < stages.Length; i++)
        {
            stages[i] = content.Part<Stage_Behaviour>(0, 0);
            stages[i].Setup(i);
            stages[i].onClick = OnClickStageButton;
        }
        for (var i = 0; i < gates.Length; i++)
        {
            gates[i] = content.Part<Zone>(0, 0);
            gates[i].Setup(i);
            gates[i].onClick = OnPressedButtonZoneLock;
        }

        stageTarget = content.Group(0, 0, "Target");
        var beacon = Rigs.Build("beacon", stageTarget);
        beacon.Node("ring").Picture(0, 0, "map/pulse").Glow = 1;
        beacon.Node("pin").Picture(0, 0, "map/marker");
        // A child of the content, so the bubble stays over its stage or gate while the map
        // scrolls.
        requireLevels = content.Part<MapBubble>(0, 0);

        static BoxCollider Measure(SceneObject parent, string name)
        {
            var measure = parent.Group(0, 0, name);
            measure.Layer = Layer.Default;
            return measure.Add<BoxCollider>();
        }
    }

    /// <summary>
    /// Adds a round button that opens the board, and records it with its limit; whether it is
    /// locked is left to Refresh.
    /// </summary>
    void AddMode(SceneObject foot, float x, string icon, string text, BoardID board, int last)
    {
        var button = foot.RoundButton(x, ModesY, 1.45f, "menu/" + icon, () => Open(board));
        button.Object.Caption(0, -0.98f, text, 2.9f);
        modeButtons.Add((button, last));
    }
}
