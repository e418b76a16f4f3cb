using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A sound that is cut short when there is nothing left to warn of.</summary>
sealed class WarningSound(AllClipName clip)
{
    Voice? voice;

    public void Start() => voice = AudioManager.Play(clip, false);

    public void Stop()
    {
        AudioManager.Stop(voice, clip);
        voice = null;
    }
}
