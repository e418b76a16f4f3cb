namespace Quorvane.Combat;

/// <summary>Tells the owner's parts when a magazine begins and a round ends.</summary>
public sealed class Enemy_Attack_Event : GunAdapter
{
    public override void OnStart()
    {
        base.OnStart();
        attackScript.roundEndedEvent += () => stopShootEvent?.Invoke();
        attackScript.magStartEvent += () => startShootEvent?.Invoke();
    }
}
