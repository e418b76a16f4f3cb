/*
 * Compares the name of each animator event with two configurable names: one switches the charge
 * effect on, the other switches it off and invokes onAttack, so whoever sets that callback decides
 * what is fired.
 */
namespace Quorvane.Bosses.First;

/// <summary>Lets two events of the clips light up a charge and fire.</summary>
public sealed class BossSkeletonEventHandler : Component
{
    public string attackEventName = "Attack3", preAttackEffectEventName = "Batdautu";
    public Animator? skeletonAnimation;
    public Action? onAttack;
    public SceneObject? chargeEffect;

    public override void OnStart()
    {
        if (skeletonAnimation != null)
            skeletonAnimation.Event += HandleEvent;
    }

    public void HandleEvent(string name)
    {
        if (name == attackEventName)
        {
            chargeEffect?.SetActive(false);
            onAttack?.Invoke();
        }
        else if (name == preAttackEffectEventName)
            chargeEffect?.SetActive(true);
    }
}
