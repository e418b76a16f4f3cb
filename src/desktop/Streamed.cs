using Raylib_cs;

namespace Quorvane.Desktop;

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
        if (voice.Position > 0.1f)
            Raylib.SeekMusicStream(music, voice.Position);
    }

    public override void End() => Raylib.UnloadMusicStream(music);
    protected override void SetVolume(float value) => Raylib.SetMusicVolume(music, value);
    protected override void GoOn() => Raylib.UpdateMusicStream(music);

    protected override void Hold(bool hold)
    {
        if (hold)
            Raylib.PauseMusicStream(music);
        else
            Raylib.ResumeMusicStream(music);
    }
}
