using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>The ship pair as everybody else sees it: a living target for weapons, and five small contracts for the stage.</summary>
public sealed class Sub_Player : Sub_Character, IPlayer, IPlayerAnimation, IPlayerTypes, IPlayerStartup, IPlayerSkill
{
    public Player_Health heathScript = null!;
    public Player_Controller controller = null!;

    Action? die;

    public override float GetStartHealth() => Player_Health.StartHealth;
    public override float GetCurrentHealth() => Player_Health.CurrentHealth;

    /// <summary>Heals by points.</summary>
    public override void GainHealth(float amount) => heathScript.GainHealth(amount);
    public override bool IsAlive() => heathScript.isAlive;
    public override void TakeDamage(Damager damager, bool ignoreInvincible) =>
        heathScript.TakeDamage(damager, ignoreInvincible, die ??= controller.OnDie);

    // The ship has no death but that of its health: contact doesn't end it, and its death is an event.
    public override void Destroyed() { }
    public override void SetDieCallback(Action<SceneObject> dieCallback) { }

    public void SetVictory() => heathScript.IsVictory = true;
    public void SetMoveVictory() => controller.SetVictory();
    public void SetStateAnimationPlayer(StateAnimationPlayer _animationState, float _timescale, bool loop) =>
        controller.SetStateAnimationPlayer(_animationState, _timescale, false);
    public void ChangePlayerTypes(bool _holdPlayer, Action? _transformed) => controller.ChangePlayerTypes(_holdPlayer, _transformed);
    public void Startup() => controller.Startup();
    public void UsePlayerSkill() => controller.UsePlayerSkill();
    public void UseDroneSkill(int _indexSlot) => controller.UseDroneSkill(_indexSlot);
    public void UnlockSpecialCannon() => controller.UnlockSpecialCannon();
}
