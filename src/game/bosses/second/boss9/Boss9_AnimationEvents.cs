using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>Tells the directors of the furnace idol and of its masks where their clips are, and works the flame.</summary>
public sealed class Boss9_AnimationEvents : BossClips
{
    public Action? onAttackStartEvent;

    /// <summary>True for the left hand.</summary>
    public Action<bool>? onHandAttackEvent;
    public Action? onCircleAttackEvent, onDropAttackEvent, onCoreAttackEvent;

    public Particles? fireParticle;

    Voice? sfxFire;

    public override void OnDisable() => sfxFire?.Stop();

    public void OnStartAttack() => onAttackStartEvent?.Invoke();
    public void AttackHandLeft() => onHandAttackEvent?.Invoke(true);
    public void AttackHandRight() => onHandAttackEvent?.Invoke(false);
    public void AttackCircle() => onCircleAttackEvent?.Invoke();
    public void AttackDropDown() => onDropAttackEvent?.Invoke();
    public void AttackCore() => onCoreAttackEvent?.Invoke();

    public void FireStart()
    {
        fireParticle?.Play();
        sfxFire ??= AudioManager.GetAudioSource(AllClipName.Sfx_Flamethrower, true);
        sfxFire?.Play();
    }

    public void FireStop()
    {
        fireParticle?.Stop();
        sfxFire?.Stop();
    }
}
