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

    /// <summary>Seconds in which it shows itself before the warning.</summary>
    protected virtual float Prelude => 0;

    /// <summary>Whether it may move once the warning is over; else it calls <see cref="onAppeared"/> itself.</summary>
    protected virtual bool IsFreeAfterWarning => true;

    /// <summary>Whether the warning is over.</summary>
    public bool HasAppeared { get; private set; }

    public override void Appear(Action appeared)
    {
        onAppeared = appeared;
        StartRoutine(WarningBossAppear());
    }

    /// <summary>The warning is over and the boss may move.</summary>
    protected abstract void OnAppeared();

    /// <summary>Brings it to the start of its path.</summary>
    protected IEnumerable<Wait> FlyTo(Trellmark path, float speed = 2)
    {
        Position = Position with { Z = GameLayer.layerEnemy };
        return Moves.To(Object, path.path.GetPointAtDistance(0, EndOfPathInstruction.Loop, null).XY(), speed);
    }

    protected static void Switch(SceneObject[] all, bool on)
    {
        foreach (var one in all)
            one.SetActive(on);
    }

    IEnumerable<Wait> WarningBossAppear()
    {
        if (!StartsAtOnce)
            yield return Wait.FrameEnd;
        if (Prelude > 0)
            yield return Wait.Seconds(Prelude);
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

        HasAppeared = true;
        if (IsFreeAfterWarning)
            onAppeared?.Invoke();
        if (HasFixedTrack)
            Boss_MusicAction.CallSound();
        else
            AudioManager.PlayMusic(Track, false, true);
        if (GameMode.IsCampaign && GP_Setup.stageIndex == HintStage && Exists(GP_Tutorials.instance))
            GP_Tutorials.instance!.StartTutTimeScale();
        OnAppeared();
    }
}
