using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>A short sound in memory. Its copies share the samples, and are used again.</summary>
sealed class Clip(string file)
{
    readonly Raylib_cs.Sound source = Raylib.LoadSound(file);
    readonly List<Copy> all = [];
    readonly Stack<Copy> idle = new();

    public Heard Play(Voice voice)
    {
        // A copy of a sound that could not be read would crash the library.
        if (!Raylib.IsSoundValid(source))
            return new Mute(voice);
        if (!idle.TryPop(out var copy))
            all.Add(copy = new Copy(this, Raylib.LoadSoundAlias(source)));
        copy.Play(voice);
        return copy;
    }

    public void Unload()
    {
        foreach (var copy in all)
            Raylib.UnloadSoundAlias(copy.Sound);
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
            if (hold)
                Raylib.PauseSound(sound);
            else
                Raylib.ResumeSound(sound);
        }
    }
}
