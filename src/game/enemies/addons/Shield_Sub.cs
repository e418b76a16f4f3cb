using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>A shield plate: it stops shots, flashes and never breaks.</summary>
public sealed class Shield_Sub : Sub_Character
{
    const float FlashTime = 1;

    /// <summary>Shown for a moment when something hits.</summary>
    public SceneObject? objHit;

    bool defaultActive, isCheckHit = true;

    public override float GetStartHealth() => 0;
    public override float GetCurrentHealth() => 0;
    public override void GainHealth(float amount) { }
    public override bool IsAlive() => true;
    public override void SetDieCallback(Action<SceneObject> dieCallback) { }
    public override void Destroyed() { }

    public override void TakeDamage(Damager damager, bool ignoreInvincible)
    {
        if (!isCheckHit)
            return;
        objHit?.SetActive(true);
        isCheckHit = false;
        Delay(nameof(HideHit), FlashTime);
    }

    /// <summary>Opens or closes the shield; after the player has chosen to break them all it stays open.</summary>
    public void SetBoxShield(bool active)
    {
        if (Get<Collider>() is { } box)
            box.Enabled = active && IsAllowed;
    }

    public override void OnEnable()
    {
        if (Get<Collider>() is { } box)
        {
            defaultActive = box.Enabled;
            box.Enabled = defaultActive && IsAllowed;
        }
        HideHit();
    }

    public override void OnDisable() => CancelDelayed(nameof(HideHit));

    static bool IsAllowed => GP_Datas.GetNumberAbility(RunAbility.ShieldPiercer) < 1;

    void HideHit()
    {
        isCheckHit = true;
        objHit?.SetActive(false);
    }
}
