/*
 * Forwards each contract call to the part that does the work, reached through the controller. Hits
 * and fire pass through the controller, which checks the hit points first, while ramming and
 * orders to move go straight to the destroy and movement parts. Nothing but the controller
 * reference is kept here.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The face of every enemy, boss part and mini-boss: all others reach it through these contracts only.</summary>
public class Enemy_Sub : Sub_Character, IPathFollower, IPathFromObjects, ITransform, IBurn, IMove, IBringItem, ICanAttack, IStun
{
    Enemy_Controller? controller;

    // Callers may come before the object has ever been active.
    Enemy_Controller Controller
    {
        get
        {
            controller ??= Get<Enemy_Controller>()!;
            controller.GatherParts();
            return controller;
        }
    }

    public override float GetStartHealth() => Controller.dataScript.StartHpPoint;
    public override float GetCurrentHealth() => Controller.dataScript.CurrentHealthPoint;

    /// <param name="amount">Share of the start health.</param>
    public override void GainHealth(float amount) => Controller.GainHealth(amount);
    /// <summary>
    /// The controller's TakeDamage doesn't lower the flag; the second condition rules out an object
    /// that is inactive.
    /// </summary>
    public override bool IsAlive() => Controller.dataScript.IsAlive && ActiveInTree;
    /// <summary>
    /// Adds to the callbacks already waiting; Enemy_Destroy.Pool clears them, so they have to be
    /// set again for the next life.
    /// </summary>
    public override void SetDieCallback(Action<SceneObject> dieCallback) => Controller.destroyScript.onDead += dieCallback;

    public override void TakeDamage(Damager damager, bool ignoreInvincible)
    {
        // The flash comes before any check, so a hit that does no damage still shows. Fire ticks
        // reach the controller directly and don't flash.
        Controller.uiScript.OnHit();
        Controller.TakeDamage(damager, ignoreInvincible);
    }

    /// <summary>
    /// Ends the enemy whatever hit points it has left, and without a killEvent, which only the
    /// controller's TakeDamage raises.
    /// </summary>
    public override void Destroyed() => Controller.destroyScript.Destroy(DestroyType.WhenHit);

    public virtual void SetPathFollower(Trellmark path) => Controller.movementScript.SetPathFollower(path);
    public virtual void SetWaypoints(Vector2[] waypoints) => Controller.movementScript.SetWaypoints(waypoints);
    public virtual void SetPosition(Vector3 position) => Controller.movementScript.SetPosition(position);
    public virtual void SetAngle(float angle) => Controller.movementScript.SetAngle(angle);
    public virtual void SetPositionAndAngle(Vector3 position, float angle) => Controller.movementScript.SetPositionAndAngle(position, angle);
    public virtual void Burn(Damager damager, float burnDamage, float duration) => Controller.Burn(damager, burnDamage, duration);
    /// <summary>
    /// Flies in 3 units; the speed of 0 selects the first entry of listSpeeds.
    /// </summary>
    public virtual void SetMoveLinearly(Vector3 position, float angle) => Controller.movementScript.SetMoveLinearly(position, angle, 3, 0);

    public virtual bool IsBringItems
    {
        get => Controller.dataScript.IsBringItems;
        set => Controller.dataScript.IsBringItems = value;
    }

    public virtual bool IsCanAttack
    {
        get => Controller.dataScript.IsCaAttack;
        set => Controller.dataScript.IsCaAttack = value;
    }

    public virtual void Stun(float duration) => Controller.stunScript?.Stun(duration);
}
