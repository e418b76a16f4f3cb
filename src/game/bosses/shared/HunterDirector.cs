/*
 * Leads a boss from its entrance to its death: OnAppeared starts Enter, which plays the clip,
 * wakes the health part, flies to the path and then calls StartFight. The death of that part comes
 * back through OnGunDie, which ends hits, guns and turning before StartDying.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Base of the mini-bosses with one health part that turn to the ship while they circle.</summary>
public abstract class HunterDirector : PathDirector
{
    [Plays("Appear", ends: nameof(HunterAnimations.OnAnimationEndedEvent))]
    public Animator animatorParent = null!;

    public HunterAnimations animEvents = null!;
    public Enemy_LookAtPlayer lookatPlayer = null!;
    public SceneObject parentHealth = null!;

    public override void OnGunDie(SceneObject part)
    {
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        OpenHitBoxes(false);
        StopGuns();
        lookatPlayer.Enabled = false;
        StartDying();
    }

    protected override void OnAppeared()
    {
        lookatPlayer.Enabled = false;
        StartRoutine(Enter());
    }

    /// <summary>It has reached its path.</summary>
    protected abstract void StartFight();

    /// <summary>
    /// Must also cope with guns that have not started, as the part can be hit during the flight in,
    /// before StartFight.
    /// </summary>
    protected abstract void StopGuns();

    IEnumerable<Wait> Enter()
    {
        yield return animEvents.Play("Appear");
        parentHealth.SetActive(true);
        parentHealth.Get<IAlive>()!.SetDieCallback(OnGunDie);
        OpenHitBoxes(true);
        foreach (var wait in FlyTo(path))
            yield return wait;
        lookatPlayer.Enabled = true;
        moveScript.SetPathFollower(path);
        StartFight();
    }
}
