namespace Quorvane.Hangar;

/// <summary>
/// A panel with a second sheet: opened, the panel slides down, the sheet appears in its place, and what lies behind is covered.
/// </summary>
public sealed class SlidePanel : Component
{
    const int Frames = 8;

    /// <summary>The panel, how far it slides down, and the arrow that turns over.</summary>
    public SceneObject panelMain = null!, arrow = null!;
    public float way;

    /// <summary>Shown only while the panel is open.</summary>
    public SceneObject parentExpand = null!, tipCover = null!;

    float top;
    int frame;

    public bool Expanded { get; private set; }

    public void Toggle() => Set(!Expanded);

    /// <summary>Closes it at once, as a screen does when it opens.</summary>
    public void Reset()
    {
        Set(false);
        frame = 0;
        Place();
    }

    public override void OnCreate() => top = panelMain.LocalPosition.Y;

    public override void OnFrame()
    {
        var target = Expanded ? Frames : 0;
        if (frame == target)
            return;
        frame += Math.Sign(target - frame);
        Place();
    }

    void Set(bool expanded)
    {
        Expanded = expanded;
        parentExpand.SetActive(expanded);
        tipCover.SetActive(expanded);
    }

    void Place()
    {
        var left = 1 - frame / (float)Frames;
        panelMain.LocalPosition = panelMain.LocalPosition with { Y = top - way * (1 - left * left) };
        arrow.LocalAngle = -90 + 180 * (1 - left);
        parentExpand.Fade = 1 - left * left;
        tipCover.Fade = 1 - left * left;
    }
}
