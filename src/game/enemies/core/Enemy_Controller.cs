/*
 * Gathers the sibling components once and routes a life through them. Enabling resets the data,
 * the stun, the fire and the colliders, then hands over to the entrance, whose callback starts the
 * movement. Damage that empties the hit points and the end of the way both lead into the destroy
 * part. The hit points stay in the data part; the health part changes them by reference.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Wires the parts of an enemy together, and runs one appearance from its activation to its end.</summary>
public sealed class Enemy_Controller : Component
{
    public Enemy_Datas dataScript = null!;
    public Enemy_Health? healthScript;
    public Enemy_Appear appearScript = null!;
    public Enemy_Physics physicsScript = null!;
    public Enemy_Movement movementScript = null!;
    public Enemy_Display uiScript = null!;
    public Enemy_Destroy destroyScript = null!;
    public Enemy_Burned? burnedScript;
    public Enemy_Stun? stunScript;

    Action appeared = null!, moveCompleted = null!;
    Action<Damager> burned = null!;

    public override void OnCreate() => GatherParts();

    public void GatherParts()
    {
        // The data part doubles as the mark that all is gathered, so Enemy_Sub can call this at
        // every access, even before OnCreate.
        if (dataScript != null)
            return;
        dataScript = Get<Enemy_Datas>()!;
        healthScript = Get<Enemy_Health>();
        appearScript = Get<Enemy_Appear>()!;
        physicsScript = Get<Enemy_Physics>()!;
        movementScript = Get<Enemy_Movement>()!;
        uiScript = Get<Enemy_Display>()!;
        destroyScript = Get<Enemy_Destroy>()!;
        burnedScript = Get<Enemy_Burned>();
        stunScript = Get<Enemy_Stun>();
        appeared = Appeared;
        moveCompleted = OnMoveCompleted;
        movementScript.SetEventMoveEnded(moveCompleted);
        burned = damager => TakeDamage(damager, false);
    }

    public override void OnEnable()
    {
        dataScript.Init();
        stunScript?.Init();
        if (burnedScript != null)
        {
            burnedScript.Init();
            burnedScript.burnedCallbackEvent = burned;
        }
        // Chosen anew for each life, because SetEventMoveEnded reads typeMoveEnded at the moment
        // of the call.
        movementScript.SetEventMoveEnded(moveCompleted);
        physicsScript.SetInvisible(dataScript.IsInvisible);
        ShowHealth();
        // Has to stay last: the plain Enemy_Appear calls back at once, so the enemy is already
        // moving when this returns.
        appearScript.Appear(appeared);
    }

    /// <summary>What is outside the picture can't attack and can't be hurt either.</summary>
    public void TakeDamage(Damager? damager, bool ignoreInvincible)
    {
        // The test for hit points keeps later hits and fire ticks from ending the same life twice.
        if (damager == null || dataScript.CurrentHealthPoint <= 0 || !dataScript.IsCaAttack)
            return;
        if (healthScript == null)
            Log.Message("NULL WARNING");
        else
            healthScript.CalculateDamage(damager.damage, ref dataScript.CurrentHealthPoint, ignoreInvincible);
        ShowHealth();
        if (dataScript.CurrentHealthPoint > 0)
            return;

        // Movement and colliders go off before Destroy, since a delayed end leaves the object in
        // the scene for a while.
        movementScript.StopMove();
        dataScript.IsInvisible = true;
        physicsScript.SetInvisible(true);
        destroyScript.Destroy(DestroyType.WhenDie);
        damager.killEvent?.Invoke(Object);
    }

    public void GainHealth(float amount)
    {
        // The amount is a share: 0.25 with 200 at the start gives back 50, but never beyond 200.
        healthScript?.GainHealthPecent(amount, ref dataScript.CurrentHealthPoint, dataScript.StartHpPoint);
        ShowHealth();
    }

    public void Burn(Damager damager, float burnDamage, float duration)
    {
        if (dataScript.CurrentHealthPoint > 0)
            burnedScript?.Burn(damager, burnDamage, duration);
    }

    void Appeared() => movementScript.StartMove();
    void OnMoveCompleted() => destroyScript.Destroy(DestroyType.WhenDone);
    void ShowHealth() => uiScript.SetHpBar(dataScript.CurrentHealthPoint / dataScript.StartHpPoint);
}
