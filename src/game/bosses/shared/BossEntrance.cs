using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses;

/// <summary>The entrance that all bosses share: banner, alarm and a shake, then the boss comes with its music.</summary>
public abstract class BossEntrance : Enemy_Appear
{
    const int Banner = 90005, HintStage = 14;
    const float WarningTime = 3, Silence = 0.5f;

    static readonly Vector3 bannerPlace = new(0, 3, 2);

    protected Action? onAppeared;

    /// <summary>Bosses with the fixed track also end the stage's music.</summary>
    protected virtual bool HasFixedTrack => true;

    /// <summary>What the others play, after a moment of silence: one of two, unless they choose.</summary>
    protected virtual AllClipName Track => GameSound.GetBossSoundTrackRandom();

    /// <summary>Whether the warning begins in the same frame.</summary>
    protected virtual bool StartsAtOnce => false;

    public override void Appear(Action appeared)
    {
        onAppeared = appeared;
        StartRoutine(WarningBossAppear());
    }

    /// <summary>The warning is over and the boss may move.</summary>
    protected abstract void OnAppeared();

    IEnumerable<Wait> WarningBossAppear()
    {
        if (!StartsAtOnce)
            yield return Wait.FrameEnd;
        Effects.Show(Banner, bannerPlace);
        if (HasFixedTrack)
            AudioManager.PlayMusic(AllClipName.None, false, true);
        AudioManager.PlayOneShot(AllClipName.Sfx_Alarm2);
        VibrateCamera.ActionVibrateStatic(150, 0.05f);
        yield return Wait.Seconds(WarningTime);
        if (!HasFixedTrack)
        {
            AudioManager.PlayMusic(AllClipName.None, false, true);
            yield return Wait.Seconds(Silence);
        }

        onAppeared?.Invoke();
        if (HasFixedTrack)
            Boss_MusicAction.CallSound();
        else
            AudioManager.PlayMusic(Track, false, true);
        if (GameMode.playMode == PlayMode.Normal && GP_Setup.stageIndex == HintStage && Exists(GP_Tutorials.instance))
            GP_Tutorials.instance!.StartTutTimeScale();
        OnAppeared();
    }
}
