using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>Makes the game's voices heard. Without a sound device nothing here calls the library, which would crash.</summary>
sealed class SoundOutput : IDisposable
{
    public void Follow(ReadOnlySpan<Voice> voices) { }

    public void Dispose() { }
}
