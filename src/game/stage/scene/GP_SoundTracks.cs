using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>Plays the music of the stage, piece after piece, until a boss takes it over.</summary>
public sealed class GP_SoundTracks : Component
{
    const float FadeTime = 2;

    static readonly AllClipName[] tracks =
    [
        AllClipName.Bgm_Game1, AllClipName.Bgm_Game2, AllClipName.Bgm_Game3, AllClipName.Bgm_Game4,
        AllClipName.Bgm_Game5, AllClipName.Bgm_Game6, AllClipName.Bgm_Game7,
    ];

    public static GP_SoundTracks? Instance { get; private set; }

    Routine soundMachine;

    /// <summary>Ends the rotation; the piece that plays goes on.</summary>
    public static void StopMachine()
    {
        if (Exists(Instance))
            Instance!.soundMachine.Stop();
    }

    public override void OnCreate() => Instance = this;
    public override void OnStart() => soundMachine = StartRoutine(PlayTracks());

    /// <summary>How many of the pieces a stage draws from.</summary>
    static int PoolOf(int stage) => stage switch { < 5 => 1, < 20 => 5, < 80 => 7, _ => 1 };

    // In real time, so that the music goes on through pauses.
    static IEnumerable<Wait> PlayTracks()
    {
        while (true)
        {
            var length = AudioManager.PlayMusic(tracks[Chance.Range(0, PoolOf(Stage_Datas.StageCurrent))], false, true);
            yield return Wait.RealSeconds(Math.Max(length - FadeTime, 0));
            AudioManager.PlayMusic(AllClipName.None, false, true);
            yield return Wait.RealSeconds(FadeTime);
        }
    }

    [ProcessReset]
    static void ResetStatics() => Instance = null;
}
