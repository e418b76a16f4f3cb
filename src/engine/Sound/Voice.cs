namespace Quorvane.Engine;

/// <summary>
/// Plays one sound at a time. Its position follows real time and not a device, so rules about lengths and free voices
/// run the same without a sound card.
/// </summary>
public sealed class Voice
{
    float volume = 1;
    double started, held = -1;
    bool playing;

    internal Voice() { }

    public Sound? Sound { get; set; }
    public bool Loop { get; set; }
    public bool IgnorePause { get; set; }

    public float Volume
    {
        get => volume;
        set => volume = Math.Clamp(value, 0, 1);
    }

    /// <summary>1 as recorded, 2 an octave higher; taken at the start of a short sound.</summary>
    public float Pitch { get; private set; } = 1;

    /// <summary>The volume with the scale of a single call of <see cref="PlayOnce"/>.</summary>
    public float Loudness => volume * scale;

    public bool Playing => playing && Sound != null && (Loop || Held || Time.ExactReal - started < Sound.Length - Time.Tolerance);

    /// <summary>Whether the speaker's pause holds it at its place.</summary>
    public bool Held => held >= 0;

    /// <summary>Grows with every start, so that a program can tell a new sound from the one before.</summary>
    public int Starts { get; private set; }

    public float Position
    {
        get
        {
            if (!Playing)
                return 0;
            var position = (float)((Held ? held : Time.ExactReal) - started);
            return Loop && Sound!.Length > 0 ? position % Sound.Length : position;
        }
    }

    float scale = 1;

    public void Play()
    {
        scale = Pitch = 1;
        Begin();
    }

    public void PlayOnce(Sound sound, float atScale = 1, float atPitch = 1)
    {
        Sound = sound;
        Loop = false;
        (scale, Pitch) = (atScale, atPitch);
        Begin();
    }

    public void Stop() => playing = false;

    internal void Hold()
    {
        if (Playing && !Held && !IgnorePause)
            held = Time.ExactReal;
    }

    internal void GoOn()
    {
        if (!Held)
            return;
        started += Time.ExactReal - held;
        held = -1;
    }

    void Begin()
    {
        if (Sound == null)
            return;
        started = Time.ExactReal;
        // A click is heard during the pause; a loop belongs to what stands still.
        held = Loop && Speaker.Paused && !IgnorePause ? started : -1;
        Starts++;
        playing = true;
        Speaker.Begin(this);
    }
}
