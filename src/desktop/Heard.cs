using Raylib_cs;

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
        if (volume != wanted) SetVolume(volume = wanted);
        if (held != hold) Hold(held = hold);
        GoOn();
    }

    public abstract void End();
    protected abstract void SetVolume(float value);
    protected abstract void Hold(bool hold);
    protected virtual void GoOn() { }

    protected void Renew(int start) => (Start, volume, held) = (start, -1, false);
}

/// <summary>A short sound in memory. Its copies share the samples, and are used again.</summary>
sealed class Clip(string file)
{
    readonly Raylib_cs.Sound source = Raylib.LoadSound(file);
    readonly List<Copy> all = [];
    readonly Stack<Copy> idle = new();

    public Heard Play(Voice voice)
    {
        // A copy of a sound that could not be read would crash the library.
        if (!Raylib.IsSoundValid(source)) return new Mute(voice);
        if (!idle.TryPop(out var copy)) all.Add(copy = new Copy(this, Raylib.LoadSoundAlias(source)));
        copy.Play(voice);
        return copy;
    }

    public void Unload()
    {
        foreach (var copy in all) Raylib.UnloadSoundAlias(copy.Sound);
        Raylib.UnloadSound(source);
    }

    sealed class Mute : Heard
    {
        public Mute(Voice voice) => Renew(voice.Starts);
        public override void End() { }
        protected override void SetVolume(float value) { }
        protected override void Hold(bool hold) { }
    }

    sealed class Copy(Clip clip, Raylib_cs.Sound sound) : Heard
    {
        public Raylib_cs.Sound Sound => sound;

        public void Play(Voice voice)
        {
            Renew(voice.Starts);
            Update(voice.Loudness, false);
            Raylib.SetSoundPitch(sound, voice.Pitch);
            Raylib.PlaySound(sound);
        }

        public override void End()
        {
            Raylib.StopSound(sound);
            clip.idle.Push(this);
        }

        protected override void SetVolume(float value) => Raylib.SetSoundVolume(sound, value);

        protected override void Hold(bool hold)
        {
            if (hold) Raylib.PauseSound(sound);
            else Raylib.ResumeSound(sound);
        }
    }
}

/// <summary>Music and loops, read from the disk as they play.</summary>
sealed class Streamed : Heard
{
    readonly Music music;

    public Streamed(string file, Voice voice)
    {
        music = Raylib.LoadMusicStream(file);
        music.Looping = voice.Loop;
        Renew(voice.Starts);
        Update(voice.Loudness, false);
        Raylib.PlayMusicStream(music);
        if (voice.Position > 0.1f) Raylib.SeekMusicStream(music, voice.Position);
    }

    public override void End() => Raylib.UnloadMusicStream(music);
    protected override void SetVolume(float value) => Raylib.SetMusicVolume(music, value);
    protected override void GoOn() => Raylib.UpdateMusicStream(music);

    protected override void Hold(bool hold)
    {
        if (hold) Raylib.PauseMusicStream(music);
        else Raylib.ResumeMusicStream(music);
    }
}
