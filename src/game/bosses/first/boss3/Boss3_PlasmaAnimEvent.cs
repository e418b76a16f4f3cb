/*
 * Turns the plasma gun's clip events into callbacks, laser sound and the change between aiming and
 * hitting. Boss3_Director polls flags set by the callbacks, so a clip that leaves out an event
 * holds up its attack.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>Tells the walker's director how far its plasma gun is. The gun holds its aim while it fires.</summary>
public sealed class Boss3_PlasmaAnimEvent : Component
{
    public BoxCollider boxHit = null!;
    public Enemy_LookAtPlayer plasmaGunLookat = null!;
    public Action? onAppeared, onEnded, onShooting;

    Voice? sfxLaser;

    public override void OnDisable() => sfxLaser?.Stop();

    public void OnStartAttack() => Hold(true);
    public void OnEndedAttack() => Hold(false);
    public void OnAppeared() => onAppeared?.Invoke();

    public void OnShooting()
    {
        onShooting?.Invoke();
        sfxLaser ??= AudioManager.GetAudioSource(AllClipName.Sfx_BossLaser1, true);
        sfxLaser.Play();
    }

    public void OnEnded()
    {
        onEnded?.Invoke();
        sfxLaser?.Stop();
    }

    /// <summary>
    /// Sets box and aim to opposite states, so the ray's direction stands while it can hit.
    /// </summary>
    void Hold(bool fires)
    {
        boxHit.Enabled = fires;
        plasmaGunLookat.Enabled = !fires;
    }
}
