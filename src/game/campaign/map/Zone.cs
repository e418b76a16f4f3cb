/*
 * Shows one gate on the map road, either closed with its star count or, once passed, as an arch.
 * Layout builds both forms, Setup places the gate, and Refresh picks the form from saved progress.
 * The gate doesn't open itself: a press only reaches onClick, ready or not, so the handler has to
 * check.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>The gate behind a zone. It asks for stars; once it is open, only its arch stays.</summary>
public sealed class Zone : Widget
{
    [Plays("Pop"), Plays("Focus")] public Animator anim = null!;

    SceneObject body = null!, arch = null!;
    Sprite picture = null!;
    Label textCondition = null!;
    ButtonEvents button = null!;
    readonly Pointer pointer = new();

    public int Index { get; private set; }
    public Action<Zone>? onClick;

    public bool IsCanUnlock() => ZoneGates.IsReady(Index);

    public void Setup(int index)
    {
        Index = index;
        LocalPosition = MapRoad.Gate(index).WithZ();
    }

    public void Refresh()
    {
        // ZoneUnlocked is the number of gates opened so far and also the index of the next one: at
        // 2, gates 0 and 1 are passed and gate 2 is next.
        var isPassed = Index < Stage_Datas.ZoneUnlocked;
        body.SetActive(!isPassed);
        arch.SetActive(isPassed);
        if (isPassed)
            return;
        var need = Stage_Datas.GetStarFotificationUnlock(Index);
        textCondition.Text = $"<sprite=3> {GameDatas.StarCount}/{need}";
        // The colour judges the stars alone. A gate can show enough stars and still be closed,
        // since IsCanUnlock also asks that it is the next gate and that the stage before it is
        // won.
        textCondition.Color = GameDatas.StarCount >= need ? Palette.Good : Palette.Text;
        var isReady = IsCanUnlock();
        picture.Art = Assets.Get<Art>(isReady ? "map/gate-open" : "map/gate");
        if (isReady)
            anim.Trigger("Focus");
        pointer.PointAt(isReady ? button.Object : null);
    }

    protected override void Layout()
    {
        arch = Object.Picture(0, 0, "map/gate-open", 1.7f).Object;
        arch.Fade = 0.75f;
        body = Object.Group(0, 0, "Body");
        picture = body.Picture(0, 0, "map/gate");
        button = picture.Object.Pressable(2.4f, 2.2f, () => onClick?.Invoke(this));
        var plate = body.Sliced(0, 1.32f, 2.5f, 0.56f, "ui/bar").Object;
        textCondition = plate.Text(0, 0.01f, "", TextStyles.BattleNumber, 3.6f, 2.3f);
        Rigs.Build("gate", body);
        anim = body.Get<Animator>()!;
    }
}
