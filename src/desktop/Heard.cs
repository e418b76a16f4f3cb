namespace Quorvane.Desktop;

/// <summary>A voice that sounds on the device.</summary>
abstract class Heard
{
    float volume = -1;
    bool held;

    /// <summary>Which start of the voice this is.</summary>
    public int Start;
    public bool Seen;

    public void Update(float wanted, bool hold)
    {
        if (volume != wanted)
            SetVolume(volume = wanted);
        if (held != hold)
            Hold(held = hold);
        GoOn();
    }

    public abstract void End();
    protected abstract void SetVolume(float value);
    protected abstract void Hold(bool hold);
    protected virtual void GoOn() { }

    protected void Renew(int start) => (Start, volume, held) = (start, -1, false);
}
