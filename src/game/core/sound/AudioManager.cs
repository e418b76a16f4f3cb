namespace Quorvane.Core;

/// <summary>Plays everything that is heard: effects with a limit on their copies, loops, and one piece of music that fades into the next.</summary>
public sealed class AudioManager : Singleton<AudioManager>
{
    const int Prewarm = 32, LargestLimit = 9;
    const float FadeStep = 0.01f, FastFade = 10;

    /// <summary>An explosion that starts so soon after another is so much softer than that one: together they would crack.</summary>
    const float Crowded = 0.05f, CrowdedScale = 0.6f;

    /// <summary>One that lasts so many times as long as those before it is the bang that they lead up to, and plays whole.</summary>
    const float MuchLonger = 3;

    static readonly Sound?[] clips = new Sound?[Enum.GetValues<AllClipName>().Length];
    static readonly bool[] looked = new bool[clips.Length];
    static float musicScale = 1;

    /// <summary>The music last asked for.</summary>
    public static AllClipName currentMusic { get; private set; }

    // The voice that has rested longest serves next, so that one that somebody still holds is the last to be reused.
    readonly Queue<Voice> free = [];
    readonly List<Voice> busy = [], soundLoops = [];
    readonly int[] running = new int[clips.Length];
    readonly List<(AllClipName Clip, float Until)> counted = [];
    Voice? musicSourceMain, musicSourceTemp;
    bool isSmoothing;
    float amount, startVolume, speed, target;
    float lastExplosion = float.NegativeInfinity, longestExplosion, explosionScale;

    public AudioManager()
    {
        for (var i = 0; i < Prewarm; i++)
            free.Enqueue(Speaker.NewVoice());
    }

    /// <summary>Plays an effect once. Null when it has no sound, or when enough copies of it sound already.</summary>
    public static Voice? PlayOneShot(AllClipName clip, float volumeScale = 1, float pitch = 1) =>
        !SingletonRun.Quitting && GetAudioClip(clip) is { } sound && Instance is { } manager && manager.MayStart(clip, sound)
            ? manager.StartOnce(sound, volumeScale, pitch) : null;

    /// <summary>Plays without a limit. Loops go on until the caller or <see cref="ClearSound"/> stops them.</summary>
    public static Voice? Play(AllClipName clip, bool loop)
    {
        if (Instance is not { } manager)
            return null;
        var voice = manager.Take();
        voice.Sound = GetAudioClip(clip);
        voice.Loop = loop;
        voice.Volume = VolumeSound;
        voice.Play();
        if (loop)
            manager.soundLoops.Add(voice);
        return voice;
    }

    /// <summary>Cuts a sound short, unless it has ended and its voice has gone on to another. Whether it did.</summary>
    public static bool Stop(Voice? voice, AllClipName clip)
    {
        if (voice is not { Playing: true } || voice.Sound != GetAudioClip(clip))
            return false;
        voice.Stop();
        return true;
    }

    /// <summary>A voice for the caller to keep, ready with its sound.</summary>
    public static Voice GetAudioSource(AllClipName clip, bool loop)
    {
        var voice = Speaker.NewVoice();
        voice.Sound = GetAudioClip(clip);
        voice.Loop = loop;
        voice.Volume = VolumeSound;
        return voice;
    }

    /// <summary>Fades the music over to another piece, or out with None; returns the length of the new one.</summary>
    /// <param name="imediate">Whether to fade ten times as fast.</param>
    public static float PlayMusic(AllClipName clip, bool imediate, bool loop)
    {
        currentMusic = clip;
        return Instance?.StartSmoothMusic(clip, imediate, loop) ?? 0;
    }

    public static Sound? GetAudioClip(AllClipName clip)
    {
        var i = (int)clip;
        if (clip == AllClipName.None || i < 0 || i >= clips.Length)
            return null;
        if (!looked[i])
        {
            looked[i] = true;
            clips[i] = Assets.Get<Sound>("Audio/" + clip);
        }
        return clips[i];
    }

    public static void ClearSound()
    {
        if (Instance is not { } manager)
            return;
        foreach (var voice in manager.soundLoops)
            if (voice.Loop)
                voice.Stop();
        manager.soundLoops.Clear();
    }

    /// <summary>Lets one more copy of a limited sound start before its time.</summary>
    public static void FreeOneSoundStatic(AllClipName clip)
    {
        // Those who give a sound back when they are switched off do so at the program's end too.
        if (!SingletonRun.Quitting && Instance is { } manager)
            manager.running[(int)clip]--;
    }

    /// <summary>Whether a piece of music is fading in.</summary>
    public static bool IsPlayingMusic => Instance?.musicSourceTemp is { Playing: true };

    public static bool Mute
    {
        get => PlayerPreferences.GetInt("MUTE_AUDIO", 0) == 1;
        set
        {
            PlayerPreferences.SetInt("MUTE_AUDIO", value ? 1 : 0);
            Instance?.SetMusicVolume(true);
        }
    }

    /// <summary>0 while muted. Sounds that play already keep their volume.</summary>
    public static float VolumeSound
    {
        get => Mute ? 0 : PlayerPreferences.GetFloat("VolumeSound", 1);
        set => SetVolume("VolumeSound", value);
    }

    /// <summary>0 while muted.</summary>
    public static float VolumeMusic
    {
        get => Mute ? 0 : PlayerPreferences.GetFloat("VolumeMusic", 1);
        set
        {
            SetVolume("VolumeMusic", value);
            Instance?.SetMusicVolume(false);
        }
    }

    /// <summary>Share of its volume that the music has while something else is to be heard.</summary>
    public static float MusicScale
    {
        get => musicScale;
        set
        {
            musicScale = value;
            Instance?.SetMusicVolume(false);
        }
    }

    /// <summary>Holds all sounds but the music.</summary>
    public static bool Pause
    {
        get => Speaker.Paused;
        set => Speaker.Paused = value;
    }

    public override void OnCreate()
    {
        Speaker.Paused = false;
        Scenes.Changed += BeginScene;
    }

    public override void OnDestroy() => Scenes.Changed -= BeginScene;

    public override void OnFrame()
    {
        for (var i = busy.Count - 1; i >= 0; i--)
            if (!busy[i].Playing)
            {
                Free(busy[i]);
                busy.RemoveAt(i);
            }
        for (var i = counted.Count - 1; i >= 0; i--)
            if (Time.Real >= counted[i].Until)
            {
                running[(int)counted[i].Clip]--;
                counted.RemoveAt(i);
            }
        if (isSmoothing)
            StepMusic();
    }

    // What a pause still holds belongs to the scene that is gone.
    void BeginScene()
    {
        foreach (var voice in busy)
            if (voice.Held)
                voice.Stop();
        Pause = false;
        MusicScale = 1;
    }

    // A slider that only shows the silence of a muted game must not overwrite the volume; raised, it ends the silence.
    static void SetVolume(string key, float value)
    {
        if (Mute)
        {
            if (value <= 0)
                return;
            Mute = false;
        }
        PlayerPreferences.SetFloat(key, value);
    }

    bool MayStart(AllClipName clip, Sound sound)
    {
        if (sound.Limit > LargestLimit)
            return true;
        if (running[(int)clip] > sound.Limit)
            return false;
        running[(int)clip]++;
        counted.Add((clip, Time.Real + sound.Length));
        return true;
    }

    Voice StartOnce(Sound sound, float volumeScale, float pitch)
    {
        var voice = Take();
        voice.Volume = VolumeSound;
        voice.PlayOnce(sound, sound.IsExplosion ? volumeScale * ScaleExplosion(sound.Length) : volumeScale, pitch);
        return voice;
    }

    float ScaleExplosion(float length)
    {
        if (Time.Real - lastExplosion >= Crowded)
            longestExplosion = 0;
        explosionScale = length > MuchLonger * longestExplosion ? 1 : explosionScale * CrowdedScale;
        longestExplosion = Math.Max(longestExplosion, length);
        lastExplosion = Time.Real;
        return explosionScale;
    }

    Voice Take()
    {
        var voice = free.TryDequeue(out var rested) ? rested : Speaker.NewVoice();
        busy.Add(voice);
        return voice;
    }

    void Free(Voice voice)
    {
        voice.Stop();
        voice.Sound = null;
        voice.IgnorePause = false;
        free.Enqueue(voice);
    }

    float StartSmoothMusic(AllClipName clip, bool imediate, bool loop)
    {
        if (isSmoothing)
            SmoothMusicDone();
        var sound = GetAudioClip(clip);
        if (sound != null)
        {
            musicSourceTemp = GetAudioSource(clip, loop);
            musicSourceTemp.IgnorePause = true;
            musicSourceTemp.Volume = 0;
            musicSourceTemp.Play();
        }
        isSmoothing = true;
        amount = 0;
        startVolume = musicSourceMain?.Volume ?? 0;
        speed = imediate ? FastFade : 1;
        target = VolumeMusic * musicScale;
        StepMusic();
        return sound?.Length ?? 0;
    }

    void StepMusic()
    {
        var done = amount >= target;
        if (!done)
            amount += speed * FadeStep;
        if (musicSourceTemp != null)
            musicSourceTemp.Volume = Math.Clamp(amount, 0, target);
        if (musicSourceMain is { Playing: true })
            musicSourceMain.Volume = Math.Clamp(startVolume - amount, 0, target);
        if (done)
            SmoothMusicDone();
    }

    void SmoothMusicDone()
    {
        musicSourceMain?.Stop();
        (musicSourceMain, musicSourceTemp) = (musicSourceTemp, null);
        isSmoothing = false;
    }

    void SetMusicVolume(bool evenWhileFading)
    {
        if (isSmoothing && evenWhileFading)
            SmoothMusicDone();
        if (!isSmoothing && musicSourceMain != null)
            musicSourceMain.Volume = VolumeMusic * musicScale;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        Array.Clear(clips);
        Array.Clear(looked);
        musicScale = 1;
        currentMusic = AllClipName.None;
    }
}
