namespace Quorvane.Core;

/// <summary>A row of tabs. The light slides to the chosen one.</summary>
public sealed class Tabs : Component
{
    const int SlideFrames = 8;

    public readonly List<Label> labels = [];
    public readonly List<SceneObject> places = [];
    public SceneObject light = null!;

    /// <summary>Hears the number of the tab that was pressed.</summary>
    public Action<int>? onSelect;

    int frame = SlideFrames;
    float from;

    public int Selected { get; private set; }

    /// <summary>Shows a tab as the chosen one without telling anyone.</summary>
    public void Show(int index)
    {
        Selected = Math.Clamp(index, 0, places.Count - 1);
        from = light.LocalPosition.X;
        frame = ActiveInTree ? 0 : SlideFrames - 1;
        for (var i = 0; i < labels.Count; i++)
            labels[i].Style = i == Selected ? TextStyles.ButtonBlue : TextStyles.ButtonGrey;
        if (!ActiveInTree)
            Slide();
    }

    public void Press(int index)
    {
        if (index == Selected)
            return;
        Show(index);
        onSelect?.Invoke(index);
    }

    public override void OnFrame()
    {
        if (frame < SlideFrames)
            Slide();
    }

    void Slide()
    {
        frame++;
        var left = 1 - frame / (float)SlideFrames;
        light.LocalPosition = light.LocalPosition with { X = Maths.Lerp(places[Selected].LocalPosition.X, from, left * left) };
    }
}
