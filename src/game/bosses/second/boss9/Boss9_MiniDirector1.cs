/*
 * Drives one mask by playing clips, whose events make IdolAttacks shoot. Appear joins the two and
 * starts Fight, which keeps the hit boxes shut until the arrival has ended, then repeats the steps
 * until SetDie stops it. Defeat, hung on the clip events in OnCreate, ends the mask through
 * parentDestroy.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>The laughing mask of the furnace idol: it goes on with the idol's attacks, in ten steps that repeat.</summary>
public sealed class Boss9_MiniDirector1 : Enemy_Appear
{
    const string Ended = nameof(Boss9_AnimationEvents.OnAnimationEndedEvent);

    // Each step plays one of its clips.
    static readonly string[][] steps =
    [
        ["Attack1L", "Attack1R"], ["Attack1L", "Attack1R"], ["Mix2"],
        ["Attack2L", "Attack2R"], ["Attack2L", "Attack2R"], ["Mix3"],
        ["Attack3L", "Attack3R", "Attack3C"], ["Attack3L", "Attack3R", "Attack3C"], ["Attack3L", "Attack3R", "Attack3C"], ["Mix1"],
    ];

    [Plays("Arrive", ends: Ended), Plays("Mix1", ends: Ended), Plays("Mix2", ends: Ended), Plays("Mix3", ends: Ended), Plays("Die")]
    [Plays("Attack1L", ends: Ended), Plays("Attack1R", ends: Ended), Plays("Attack2L", ends: Ended), Plays("Attack2R", ends: Ended)]
    [Plays("Attack3L", ends: Ended), Plays("Attack3R", ends: Ended), Plays("Attack3C", ends: Ended)]
    public Animator animatorParent = null!;
    public Boss9_AnimationEvents animEvents = null!;
    public IdolAttacks attacks = null!;
    public Enemy_Destroy parentDestroy = null!;
    public Obj_Collider[] allObjColliders = [];

    public override void OnCreate() => animEvents.die = Defeat;

    public override void Appear(Action appeared)
    {
        // Hooked up before the fight starts, since a clip event without a handler passes silently
        // and fires nothing.
        attacks.Obey(animEvents);
        StartRoutine(Fight(appeared));
    }

    /// <summary>The idol is beaten, and its masks with it.</summary>
    public void SetDie()
    {
        // Without this, Fight would go on to play its next step over the death clip.
        StopRoutines();
        // Ring volleys and meteor showers run as routines of attacks, so the call above does not
        // reach them.
        attacks.StopRoutines();
        animatorParent.Trigger("Die");
    }

    /// <summary>
    /// A step of three clips draws index 0, 1 or 2, so the same clip can come twice running; a step
    /// of one has no choice.
    /// </summary>
    IEnumerable<Wait> Fight(Action appeared)
    {
        OpenHitBoxes(false);
        yield return Wait.FrameEnd;
        appeared();
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
        OpenHitBoxes(true);
        while (true)
            foreach (var step in steps)
                yield return animEvents.Play(step[Chance.Range(0, step.Length)]);
    }

    /// <summary>
    /// Each entry needs a Collider on its own object, or the loop throws. An empty list changes
    /// nothing.
    /// </summary>
    void OpenHitBoxes(bool on)
    {
        foreach (var box in allObjColliders)
            box.Get<Collider>()!.Enabled = on;
    }

    void Defeat()
    {
        VibrateCamera.ActionVibrateStatic(50, 0.2f);
        parentDestroy.OnBusrtItems();
        parentDestroy.OnDefeated(pool: false);
    }
}
