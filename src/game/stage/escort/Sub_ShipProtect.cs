using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The face of the escort ship: weapons hurt it, but nobody aims at it, heals it or ends it at once.</summary>
public sealed class Sub_ShipProtect : Sub_Character
{
    ShipProtect? escort;

    ShipProtect Ship => escort ??= Get<ShipProtect>()!;

    public override float GetStartHealth() => Ship.hpMax;
    public override float GetCurrentHealth() => Ship.hpCrt;
    public override void GainHealth(float amount) { }
    public override bool IsAlive() => false;
    public override void SetDieCallback(Action<SceneObject> dieCallback) { }
    public override void TakeDamage(Damager damager, bool ignoreInvincible) => Ship.TakeDamage(damager.damage);
    public override void Destroyed() { }
}
