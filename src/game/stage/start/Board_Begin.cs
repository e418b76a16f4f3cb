/*
 * Leads from the loaded scene to the start of the run. OnStart sends the ship in and prepares
 * talents, title and ability picker; once the ship stands, isPlayerInitDone lets the buttons work.
 * The start button then checks in turn for the talent picker, a missing choice of ability and a
 * start already made, before it posts GameStartedEvent and destroys the board. The routine in
 * movePlayer is kept because opening the talents has to stop it.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>What stands before every run: its name, the ship flying in, and the start button.</summary>
[Order(StartOrder.Board)]
public sealed partial class Board_Begin : Widget
{
    const float LaunchAbove = 4.6f, FlyInFrom = -18, FlyInSpeed = 3, FlyInGain = 0.2f;
    const int AppearFrames = 10;
    const float SwayWidth = 0.3f, SwayPause = 0.3f;

    /// <summary>The ship leans left and right on its place and settles.</summary>
    static readonly (StateAnimationPlayer State, float Pace, float X, float Speed)[] sway =
    [
        (StateAnimationPlayer.Left, 0.75f, -SwayWidth, 0.75f), (StateAnimationPlayer.Right, 0.75f, SwayWidth, 1), (StateAnimationPlayer.Idle, 1, 0, 0.5f),
    ];

    public SceneObject player = null!;
    public Camera interfaceView = null!;

    readonly GP_StateAnimPlayer gpStateAnimPlayer = new();
    bool isPlayerInitDone, hasStarted;
    Routine movePlayer;

    /// <summary>Where the ship waits.</summary>
    Vector3 spot;

    public override void OnStart()
    {
        gpStateAnimPlayer.Init(player);
        movePlayer = StartRoutine(BringShip());
        SetUpTalents();
        textStage.SetText(Title());
        var isCampaign = GameMode.IsCampaign;
        // Campaign runs also need to have reached stageUnlockAbilities; its initial 999 keeps the
        // picker away there.
        var hasPicker = RunKind.Current.OffersAbilities && (!isCampaign || Stage_Datas.StageTarget >= stageUnlockAbilities);
        tutObject.SetActive(isCampaign && !hasPicker);
        parentSelectAbility.SetActive(hasPicker);
        parentSaveAbilities.SetActive(GameMode.playMode == PlayMode.FightBoss);
        // The offer stays empty then, so MustChoose is false and the start isn't held up.
        if (!hasPicker)
            return;
        RandomAbilities();
        StartRoutine(FadeCover());
        for (var i = 0; i < Math.Min(GP_Datas.allAbilities.Count, savedAbilities.Length); i++)
            savedAbilities[i].Show(AbilityReel.IconOf(GP_Datas.allAbilities[i]));
        // Comes after RandomAbilities, because the button is grey only if something is on offer.
        DressStart();
    }

    public void OnPressedButtonStartPlay()
    {
        // SendsToTalents has to be asked last: it changes the talent button and a stored mark when
        // it says yes, which mustn't happen for a press that is ignored anyway.
        if (!isPlayerInitDone || isTalentOpening || hasStarted || SendsToTalents())
            return;
        if (MustChoose)
        {
            foreach (var box in boxes)
                box.Call();
            return;
        }
        // Keeps a further press from taking the ability and posting the event again.
        hasStarted = true;
        if (abilityIndex != Nothing)
            TakeAbility();
        this.PostEvent(EventID.GameStartedEvent);
        SetActive(false);
        Object.Destroy();
    }

    /// <summary>Whether an ability is offered and none taken yet.</summary>
    bool MustChoose => realAbilities.Count > 0 && abilityIndex == Nothing;

    static string Title() => GameMode.playMode switch
    {
        PlayMode.Normal => RunName.OfStage(GP_Setup.stageIndex, GP_Setup.stageMode, "\n<size=6>", "</size>"),
        PlayMode.FightBoss => "",
        _ => RunKind.Current.Name(),
    };

    IEnumerable<Wait> BringShip()
    {
        // Measured from the lower edge of the field: a half height of 10 would put the ship at
        // -5.4.
        spot = new Vector3(0, LaunchAbove - Field.HalfHeight, GameLayer.layerPlayer);
        player.Position = new Vector3(0, FlyInFrom, GameLayer.layerPlayer);
        // The speed grows by 0.2 with each frame, from 3 to 5 after ten frames; MoveTowards keeps
        // the ship from passing its spot.
        for (var speed = FlyInSpeed; !Maths.Same(player.Position, spot); speed += FlyInGain)
        {
            player.Position = Maths.MoveTowards(player.Position, spot, speed * Time.Delta);
            yield return Wait.Frame;
        }
        isPlayerInitDone = true;
        // Runs beside the swaying, so the player can start before the ship has settled.
        StartRoutine(ShowStart());

        foreach (var (state, pace, x, speed) in sway)
        {
            gpStateAnimPlayer.SetStateAnimationPlayer(state, pace, false);
            // Each place is measured from the spot, not from the last place, so the final entry
            // with 0 brings the ship back exactly.
            var place = spot + new Vector3(x, 0, 0);
            while (!Maths.Same(player.Position, place))
            {
                player.Position = Maths.MoveTowards(player.Position, place, speed * Time.Delta);
                yield return Wait.Frame;
            }
            yield return Wait.Seconds(SwayPause);
        }
    }

    /// <summary>The buttons come when they can be pressed: once the ship stands.</summary>
    IEnumerable<Wait> ShowStart()
    {
        buttons.SetActive(true);
        // Hung under the buttons so that it appears and fades with them.
        if (GameMode.IsCampaign && SkipTutorial.IsOffered)
            Object.Part<SkipTutorial>(0, 0).btnObject.Object.SetParent(buttons, keepWorld: false);
        // Gives way when the talents open, since MoveTopUi then sets the same fade.
        for (var frame = 1; frame <= AppearFrames && !isTalentOpening; frame++)
        {
            buttons.Fade = frame / (float)AppearFrames;
            yield return Wait.Frame;
        }
    }
}
