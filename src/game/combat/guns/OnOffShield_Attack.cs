/*
 * Switches a shield object off while a turn of the volley gun runs, and on between turns.
 */
namespace Quorvane.Combat;

/// <summary>Opens its shield for each turn, and closes it afterwards.</summary>
public sealed class OnOffShield_Attack : Machine_Gun_Attack
{
    const float OpenTime = 0.5f;

    public SceneObject? shieldObject;

    public override void OnEnable()
    {
        base.OnEnable();
        shieldObject?.SetActive(true);
    }

    protected override void OnStartTurnShoot()
    {
        shieldObject?.SetActive(false);
        // OnPhysics tests timeToShot right after this call, so the first volley waits 0.5 s.
        timeToShot = Time.Now + OpenTime;
    }

    protected override void OnEndTurnShoot() => shieldObject?.SetActive(true);
}
