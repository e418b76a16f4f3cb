using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>One heavy shot every few seconds, by a clip beside those of the turns: first the charge, then the shot.</summary>
public sealed class Boss1_PlasmaAttack : Component
{
    const int Track = 1;
    const float FirstPause = 2, Pause = 6;

    [Plays("Attack4")] public Animator skeletonAnimation = null!;
    public SceneObject barrel = null!;

    /// <summary>The gun; without one, that on the same object.</summary>
    public Gun_Attack? attackScript;
    public SceneObject? chargeEffect;

    public override void OnStart()
    {
        attackScript ??= Get<Gun_Attack>();
        skeletonAnimation.Event += HandleEvent;
        StartRoutine(Attack());
    }

    public override void OnDisable()
    {
        skeletonAnimation.Set(Track, null);
        chargeEffect?.SetActive(false);
    }

    public void HandleEvent(string name)
    {
        if (name != "Banplasma")
            return;
        chargeEffect?.SetActive(false);
        attackScript?.ShootOnBarrel(barrel);
    }

    IEnumerable<Wait> Attack()
    {
        yield return Wait.Seconds(FirstPause);
        while (Enabled)
        {
            skeletonAnimation.Set(Track, "Attack4");
            yield return Wait.Seconds(Pause);
        }
    }
}
