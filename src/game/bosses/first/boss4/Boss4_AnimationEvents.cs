using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>Shakes the picture and sounds the great laser of the fortress as its clips say, and tells when it is gone.</summary>
public sealed class Boss4_AnimationEvents : Component
{
    const int Endless = int.MaxValue;

    public Action? die;

    Voice? sfxLaser;
    bool shakes;

    public override void OnDisable() => OffBigPlasma();

    public void OnVibrateInfinity() => Shake(0.05f);
    public void OffVibrateInfinity() => StopShaking();

    public void OnBigPlasma()
    {
        Shake(0.15f);
        sfxLaser ??= AudioManager.GetAudioSource(AllClipName.Sfx_BossLaser1, true);
        sfxLaser.Play();
    }

    public void OffBigPlasma()
    {
        StopShaking();
        sfxLaser?.Stop();
    }

    public void OnDie()
    {
        // Death may cut off a laser, and an endless shake would outlast every other.
        OffBigPlasma();
        AudioManager.PlayOneShot(AllClipName.Sfx_FullExplosive);
        VibrateCamera.ActionVibrateStatic(50, 0.2f);
    }

    public void OnEndedDie()
    {
        sfxLaser?.Stop();
        die?.Invoke();
    }

    void Shake(float level)
    {
        shakes = true;
        VibrateCamera.ActionVibrateStatic(Endless, level);
    }

    // Only its own: others shake the picture too.
    void StopShaking()
    {
        if (shakes)
            VibrateCamera.StopVibrateStatic();
        shakes = false;
    }
}
