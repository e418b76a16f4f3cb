using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>The sound and the shake with which a thing appears.</summary>
public sealed class Bang : Component
{
    public AllClipName sound;

    /// <summary>Steps of the shake, and units to each side.</summary>
    public int steps;
    public float level;

    public override void OnEnable()
    {
        AudioManager.PlayOneShot(sound);
        VibrateCamera.ActionVibrateStatic(steps, level);
    }
}
