/*
 * Plays several supers in turn on the one ring of the base timer. Add starts the ring or, while it
 * runs, raises the count of those waiting; End takes one off and runs again, and lets the base
 * hide the ring when none waits.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The time of the super power: further ones wait behind it, and a warning announces the end of the last.</summary>
public sealed class SuperTimer : ItemTimer
{
    const float WarnBelow = 0.3f;

    readonly WarningSound audioWarning = new(AllClipName.Sfx_WarningSuper);
    SceneObject warningSuperObj = null!;
    Label textCountSupper = null!;
    float superDuration;
    int countTimeSuper;

    /// <param name="late">Seconds that have gone by since it began.</param>
    public void Add(float duration, float late)
    {
        // One length is kept for all that wait, so the latest call sets it.
        superDuration = duration;
        if (IsRunning)
            countTimeSuper++;
        else
            Run(duration - late);
        textCountSupper.Set($"{countTimeSuper + 1}");
    }

    public override void OnFrame()
    {
        // Rest is a share, not seconds: a run of 10 seconds warns in its last 3. At the end it is
        // no longer above 0, so the warning stops before the base calls End.
        Warn(Rest is > 0 and < WarnBelow && countTimeSuper == 0);
        base.OnFrame();
    }

    public override void OnDisable() => Warn(false);

    protected override void End()
    {
        if (countTimeSuper < 1)
        {
            base.End();
            return;
        }
        // Prints the old count, then lowers it: with 2 waiting it shows 2, the one starting now
        // and the one still behind it.
        textCountSupper.Set($"{countTimeSuper--}");
        Run(superDuration);
    }

    protected override void Layout()
    {
        base.Layout();
        var glow = Object.Picture(0, 0, "effects/halo", Size * 2.4f);
        (glow.Color, glow.Glow) = (Palette.Warning, 1);
        glow.Add<Pulse>();
        warningSuperObj = glow.Object;
        warningSuperObj.SetActive(false);
        textCountSupper = Object.Text(0.34f, -0.22f, "", TextStyles.BattleNumber, 2.8f, 0, Align.Right);
    }

    void Warn(bool on)
    {
        // Lets only changes through, or the sound would start anew each frame.
        if (on == warningSuperObj.ActiveSelf)
            return;
        warningSuperObj.SetActive(on);
        if (on)
            audioWarning.Start();
        else
            audioWarning.Stop();
    }
}
