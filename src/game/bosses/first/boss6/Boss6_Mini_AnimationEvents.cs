/*
 * Passes each attack event of the small sword bearer's clips to a callback of the same name, and
 * handles shaking and sounds itself. A callback that nobody has set is skipped, so the clips can
 * run without a listener. Pool, called last, hands the boss back for reuse.
 */
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>Hands what the clips of the small sword bearer do on to its director, and gives it its voice.</summary>
public sealed class Boss6_Mini_AnimationEvents : BossClips
{
    /// <summary>
    /// The right arm's attack and Attack2C come as start and stop, so a listener has to end what it
    /// began; the others are single moments.
    /// </summary>
    public Action? onAttack1RightStartEvent, onAttack1RightStopEvent, onAttack1Left1Event, onAttack1Left2Event;
    public Action? onAttack2CStartEvent, onAttack2CStopEvent, onAttack3Event;

    /// <summary>The whole boss.</summary>
    public SceneObject parent = null!;

    public void OnAttack1RightStartEvent() => onAttack1RightStartEvent?.Invoke();
    public void OnAttack1RightStopEvent() => onAttack1RightStopEvent?.Invoke();
    public void OnAttack1Left1Event() => onAttack1Left1Event?.Invoke();
    public void OnAttack1Left2Event() => onAttack1Left2Event?.Invoke();
    public void OnAttack2CStartEvent() => onAttack2CStartEvent?.Invoke();
    public void OnAttack2CStopEvent() => onAttack2CStopEvent?.Invoke();
    public void OnAttack3Event() => onAttack3Event?.Invoke();

    public void CallSoundBreakPlatforms()
    {
        VibrateCamera.ActionVibrateStatic(50, 0.3f);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
    }

    public void CallSoundBossAppear() => AudioManager.PlayOneShot(AllClipName.Sfx_Alarm1);
    public void CallSoundBossReady() => AudioManager.PlayOneShot(AllClipName.Sfx_Robot0);
    public void CallSoundBossLaughing() => AudioManager.PlayOneShot(AllClipName.Sfx_Robot1);
    public void CallSoundBossDead() => AudioManager.PlayOneShot(AllClipName.Sfx_Robot2);

    /// <summary>
    /// Gives back parent and not this component's own object, so that the boss goes as a whole.
    /// </summary>
    public void Pool() => PoolingManager.PoolObject(parent);
}
