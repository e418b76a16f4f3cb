using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>Moves the buttons in play: a column at one side of the picture, or a cross round the ship that was let go.</summary>
public sealed class SkillColumn : Component
{
    public const int Change = 0, Talent = 1, Overdrive = 2, FirstDrone = 3, Count = 5;

    const float FirstY = -1.75f, Pitch = 1.65f, Outside = 5, SlideStep = 0.15f, Faded = 0.3f;
    static readonly Vector3 posLeft = new(-4.5f, 0.5f, 0), posRight = new(4.5f, 0.5f, 0);

    public readonly SkillButton[] buttons = new SkillButton[Count];

    /// <summary>Where the cross may stand.</summary>
    public Boundary boudary = new(-2.5f, 2.5f, -6.75f, 6.5f);

    Routine slide;
    float deltaPosCam;
    bool inFadeUi, isCross;

    static bool IsLeft => GameDatas.UILeftRight == 0;
    static Vector3 Side => IsLeft ? posLeft : posRight;

    /// <summary>Waits outside the picture.</summary>
    /// <param name="height">Half the height that the picture shows.</param>
    public void Begin(float height)
    {
        deltaPosCam = height - UIObjectAnchors.haftOfH;
        boudary.yMin += 10 - height;
        boudary.yMax = height - 2.85f;
        LocalPosition = Side + new Vector3(IsLeft ? -Outside : Outside, 0, 0);
        Arrange();
    }

    public void SlideIn()
    {
        slide.Stop();
        slide = StartRoutine(Slide());
    }

    public void GoToSide()
    {
        isCross = false;
        Arrange();
        if (!slide.Running)
            LocalPosition = Side;
    }

    public void GatherAt(Vector3 ship)
    {
        slide.Stop();
        isCross = true;
        LocalPosition = boudary.Clamp(ship + new Vector3(0, deltaPosCam, 0)) with { Z = 0 };
        Arrange();
    }

    /// <summary>Lets the buttons show what flies below them.</summary>
    public void Fade(bool hover)
    {
        // A lesson that stops the clock may ask for one of them.
        hover &= Time.Scale > 0;
        if (hover == inFadeUi)
            return;
        inFadeUi = hover;
        foreach (var button in buttons)
            button.Opacity = hover ? Faded : 1;
    }

    /// <summary>Puts each visible button in its place; hidden ones stay where they were.</summary>
    public void Arrange()
    {
        if (isCross)
        {
            var (talent, overdrive) = (buttons[Talent].Object.ActiveSelf, buttons[Overdrive].Object.ActiveSelf);
            Put(Change, talent ? -1 : 0, 2);
            Put(Talent, 1, 2);
            Put(Overdrive, 0, -2);
            Put(FirstDrone, overdrive ? -2 : -1, -2);
            Put(FirstDrone + 1, overdrive ? 2 : 1, -2);
            return;
        }
        Put(Change, 0, FirstY);
        var y = FirstY;
        for (var i = 1; i < Count; i++)
            if (buttons[i].Object.ActiveSelf)
                Put(i, 0, y -= Pitch);
    }

    void Put(int button, float x, float y) => buttons[button].LocalPosition = new Vector3(x, y, 0);

    IEnumerable<Wait> Slide()
    {
        isCross = false;
        Arrange();
        while (!Maths.Same(LocalPosition, Side))
        {
            LocalPosition = Maths.MoveTowards(LocalPosition, Side, SlideStep);
            yield return Wait.Frame;
        }
        for (var i = FirstDrone; i < Count; i++)
            if (buttons[i].IsReady)
                buttons[i].Flash();
    }
}
