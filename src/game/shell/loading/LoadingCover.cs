using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>What is seen while something loads: droids that hop in one after another, and how far it is.</summary>
public sealed class LoadingCover : Widget
{
    const float HopEvery = 0.15f, DroidPitch = 3;
    const int FadeSteps = 10;

    public SceneObject parentDroids = null!;
    public Label textProgress = null!;

    Bar bar = null!;

    /// <summary>Comes out of the dark, or goes back into it.</summary>
    public IEnumerable<Wait> Fade(bool show)
    {
        for (var step = 0; step <= FadeSteps; step++)
        {
            Object.Fade = show ? step / (float)FadeSteps : 1 - step / (float)FadeSteps;
            yield return Wait.Frame;
        }
    }

    /// <summary>Lets the droids hop in; ends when the last one does.</summary>
    public IEnumerable<Wait> ShowAnim()
    {
        for (var i = 0; i < parentDroids.ChildCount; i++)
        {
            parentDroids.Child(i).Get<Animator>()!.Trigger("Active");
            yield return Wait.RealSeconds(HopEvery);
        }
    }

    /// <param name="share">0 to 1.</param>
    public void Show(float share)
    {
        bar.Value = share;
        textProgress.SetText("txt_loading", MathF.Round(share * 100));
    }

    protected override void Layout()
    {
        Object.World("orbit");
        Object.Edge(Anchor.Top).Picture(0, 6.4f, "ui/logo", 7.4f);
        parentDroids = Object.Group(0, 1.9f, "Droids");
        for (var i = 0; i < 3; i++)
        {
            var droid = parentDroids.Group((i - 1) * DroidPitch, 0, "Droid");
            droid.Picture(0, 0, $"droids/{101 + i}/portrait", 2.5f);
            Rigs.Build("figure", droid);
            droid.Get<Animator>()!.RealTime = true;
        }
        bar = Object.Bar(0, -0.6f, 7.4f, 0.32f, Palette.Cyan);
        bar.Value = 0;
        textProgress = Object.Caption(0, -1.25f, "", 3.8f);
    }
}
