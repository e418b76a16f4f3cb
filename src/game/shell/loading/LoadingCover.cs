using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>What is seen while something loads: droids that hop in one after another, and how far it is.</summary>
public sealed class LoadingCover : Widget
{
    const float HopEvery = 0.15f, DroidPitch = 2.5f;
    const string Loading = "txt_loading";

    public SceneObject parentDroids = null!;
    public Label textProgress = null!;

    Bar bar = null!;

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
        textProgress.Text = $"{LanguageManager.GetText(Loading)} {MathF.Round(share * 100)}%";
    }

    protected override void Layout()
    {
        Object.World("orbit");
        parentDroids = Object.Group(0, 2.2f, "Droids");
        for (var i = 0; i < 3; i++)
        {
            var droid = parentDroids.Group((i - 1) * DroidPitch, 0, "Droid");
            droid.Picture(0, 0, $"droids/{101 + i}/portrait", 1.9f);
            Rigs.Build("figure", droid);
            droid.Get<Animator>()!.RealTime = true;
        }
        bar = Object.Bar(0, 0, 6.4f, 0.3f, Palette.Cyan);
        bar.Value = 0;
        textProgress = Object.Caption(0, -0.6f, Loading, 3.6f);
    }
}
