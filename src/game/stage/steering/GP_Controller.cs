using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Steers the ship after the finger, lets the clock follow it, and carries out what the player asks of the ship.</summary>
public sealed partial class GP_Controller : Component
{
    const float IdleAfter = 8, Highest = 9.2f, LowestAbove = 0.4f;

    /// <summary>Below this pace the player is told how to go on.</summary>
    const float Crawling = 0.5f;

    /// <summary>Each frame the ship covers this share of its way, times the frame's length, so it never jumps.</summary>
    const float Follow = 20, DepthInPlay = 5;

    const float LeanFrom = 0.1f, FastDrag = 1.5f;

    /// <summary>Steering schemes: the ship is where the finger is, or it moves as the finger does, or farther.</summary>
    const int Absolute = 0, Fast = 2;

    public GP_Display gpDisplay = null!;
    public SceneObject player = null!, droneParent = null!;
    public Boundary boundary = new(-5, 5, 0, 0);
    public float speed = 60;

    /// <summary>Run before a ship change, a ship skill and a drone skill.</summary>
    public Action? onChangePlayer, onSkillPlayer, onSkillDrone;

    /// <summary>Asks for a touch while the clock crawls.</summary>
    public SceneObject? sleepObject;
    public bool offSleep;

    readonly GP_ChangePlayerTypes gpChangePlayer = new();
    readonly GP_StateAnimPlayer gpStateAnimPlayer = new();
    readonly GP_PlayerSkills gpPlayerSkills = new();

    Player_Ingame ingame = null!;
    Vector3 position, mousePushPosition;
    float speedLerp;
    int countTouchOld;
    bool isHoldPlayer, isResumming, isCharging, isSleep;

    public void Init()
    {
        ReleaseLocks();
        gpChangePlayer.Init(player);
        gpStateAnimPlayer.Init(player);
        gpPlayerSkills.Init(player);
        ingame = player.GetInChildren<Player_Ingame>()!;
        OnChangePlayer(true);
    }

    public void GameStarted()
    {
        player.GetInParents<IPlayerStartup>()?.Startup();
        if (Launch.Invincible)
            player.GetInParents<IPlayer>()?.SetVictory();
    }

    /// <summary>The ship has won: its weapons fall silent.</summary>
    public void GameEnded()
    {
        GP_Datas.Instance.isTransforming = false;
        player.GetInParents<IPlayer>()?.SetMoveVictory();
        gpStateAnimPlayer.SetStateAnimationPlayer(StateAnimationPlayer.Idle, 1, true);
    }

    public void OnRebornDone()
    {
        droneParent.SetActive(true);

        // The death may have broken off a change, which then never brings its button back.
        gpDisplay.ShowChangeButton();
        WaitForPress();
    }

    /// <summary>Ends the slow-down of a ship that was left alone.</summary>
    public void WakeUp()
    {
        CancelDelayed(nameof(FallAsleep));
        isSleep = false;
    }

    public override void OnStart()
    {
        boundary.yMin = Field.Bottom + LowestAbove;
        boundary.yMax = Highest;
        this.RegisterListener(EventID.OnTouchDown, OnTouchDown);
        this.RegisterListener(EventID.OnTouchUp, OnTouchUp);
        this.RegisterListener(EventID.OnTouchMove, OnTouchMove);
        this.RegisterListener(EventID.OnHold, OnHold);
        this.RegisterListener(EventID.ResumeGameEvent, OnResume);
        this.RegisterListener(EventID.OnPlayerAddOverdrive, OnAddOverdrive);
        this.RegisterListener(EventID.OnPlayerDie, _ => droneParent.SetActive(false));
    }

    public override void OnFrame()
    {
        if (App.Developer && Input.Down(Key.Space))
            CallBootsFast();
        var playing = GP_States.gameState == GameState.Playing;
        if (playing && isResumming && HasPressBegun())
            isResumming = false;
        Screen.PointerSteers = playing && isHoldPlayer;
        sleepObject?.SetActive(playing && !isHoldPlayer && !lockRestoreTime && Time.Scale is > 0 and < Crawling);
        if (!playing || Time.Scale == 0)
            return;
        if (isHoldPlayer && !lockRestoreTime)
        {
            if (Time.Pace < GP_Time.timeScale)
                GP_Time.Recover();
        }
        else if (isSleep)
            GP_Time.SetPace(GP_Time.timeSlowed);
    }

    public void OnChangePlayer(bool holdPlayer)
    {
        var record = GP_Datas.Instance;
        if (record.isTransforming || record.isLockChange)
            return;
        onChangePlayer?.Invoke();
        gpDisplay.HideChangeButton();
        record.isTransforming = true;
        gpChangePlayer.OnChangePlayerTypes(holdPlayer, OnChanged);
    }

    public void OnUsePlayerSkill()
    {
        var record = GP_Datas.Instance;
        if (!MayUseSkill || GP_Datas.countOverdrive <= 0)
            return;
        onSkillPlayer?.Invoke();

        // Charges found in the run go first, those of the player's own stock last.
        if (--GP_Datas.countOverdrive < GP_Datas.realCountOverdrive)
        {
            GP_Datas.realCountOverdrive--;
            GameDatas.OverDrive--;
        }
        record.isUsingSkill = true;
        gpDisplay.UsePlayerSkill();
        gpPlayerSkills.UsePlayerSkill();
    }

    public void OnUsePlayerTalent() => player.Get<Player_Talent>()?.OnActiveTalentByUI();

    public void OnUseDroneSkill(int slot)
    {
        var record = GP_Datas.Instance;
        Log.Message($"Click : {slot}");
        if (!MayUseSkill)
            return;
        var isReady = GP_Datas.IsDroneAbilityReady(slot);
        Log.Message($"GP_Datas.Instance.isUsingSkill : {record.isUsingSkill}");
        Log.Message($"GP_Datas.IsDroneAbilityReady(_indexSlot) : {isReady}");
        if (!isReady || droneParent.Child(slot).ChildCount == 0)
            return;
        onSkillDrone?.Invoke();
        record.isUsingSkill = true;
        var cooldown = Drone_Get_Datas.GetDroneAbilityCooldown(slot);
        gpDisplay.SetDroneTimer(slot, cooldown);
        GP_Datas.SetDroneSkillTimeReload(slot, cooldown);
        gpPlayerSkills.UseDroneSkill(slot);
    }

    // Asked before anything is paid: a shocked ship would refuse the skill.
    bool MayUseSkill => GP_States.gameState == GameState.Playing && !GP_Datas.Instance.isUsingSkill && !ingame.IsLockAll;

    void OnChanged()
    {
        GP_Datas.Instance.isTransforming = false;
        gpDisplay.ShowChangeButton();
    }

    bool IsSteered => GP_States.gameState == GameState.Playing && !isResumming;

    void OnTouchDown(object? finger)
    {
        if (IsSteered)
            Hold((Vector3)finger!);
    }

    void Hold(Vector3 finger)
    {
        position = player.Position;
        mousePushPosition = finger;
        speedLerp = speed;
        isHoldPlayer = true;
        gpDisplay.HoldPlayer();
        WakeUp();
    }

    void OnTouchMove(object? payload)
    {
        if (!IsSteered)
            return;
        var finger = (Vector3)payload!;
        if (!isHoldPlayer)
            Hold(finger);

        var scheme = GameDatas.TypeControl;
        var target = scheme == Absolute ? finger : position + (finger - mousePushPosition) * (scheme == Fast ? FastDrag : 1);
        Lean(target.X - player.Position.X);
        var place = boundary.Clamp(Maths.Lerp(player.Position, target, speedLerp * Time.RealDelta));
        gpDisplay.HoverUI(GP_Setup.uiOnLeft ? place is { Y: < -1, X: < -3 } : place is { Y: < 1, X: > 3 });
        if (!lockOnlyPosition)
            player.Position = Maths.Lerp(player.Position, place with { Z = DepthInPlay }, Follow * Time.RealDelta);
    }

    void Lean(float way)
    {
        if (Math.Abs(way) > LeanFrom)
            gpStateAnimPlayer.SetStateAnimationPlayer(way > 0 ? StateAnimationPlayer.Right : StateAnimationPlayer.Left, 1, false);
        else
            gpStateAnimPlayer.SetStateAnimationPlayer(StateAnimationPlayer.Idle, 1, true);
    }

    // A finger that is lifted while a hint stops the game has left the ship alone as well.
    void OnTouchUp(object? finger)
    {
        if (IsSteered)
            Release((Vector3)finger!);
        else if (!isHoldPlayer)
            return;
        isHoldPlayer = false;
        CancelDelayed(nameof(FallAsleep));
        Delay(nameof(FallAsleep), IdleAfter);
    }

    void Release(Vector3 finger)
    {
        if (!lockOnlyPosition)
            position = finger;
        gpStateAnimPlayer.SetStateAnimationPlayer(StateAnimationPlayer.Idle, 1, true);
        gpDisplay.ReleasePlayer(player.Position);
        if (GP_Setup.autoChangePosition)
            gpDisplay.HoverUI(false);
        if ((GP_Setup.autoChange || GP_Tutorials.AsksForChange) && !isCharging)
            OnChangePlayer(true);
    }

    void OnHold(object? payload)
    {
        if (GP_States.gameState != GameState.Playing || GP_Tutorials.IndexTutorial == LessonStep.FirstStage)
            return;
        var level = Math.Clamp(((IntAndFloat)payload!).intVal, 0, 2);
        if (level == countTouchOld)
            return;
        if (level == 2 || countTouchOld == 2)
            isCharging = level == 2;
        countTouchOld = level;
    }

    void FallAsleep() => isSleep = !offSleep && GP_Tutorials.IndexTutorial != LessonStep.FirstStage;

    void OnResume(object? _)
    {
        WaitForPress();
        GP_States.gameState = GameState.Playing;
    }

    /// <summary>The ship follows the finger again when it comes down anew.</summary>
    void WaitForPress()
    {
        isHoldPlayer = false;
        isResumming = true;
        WakeUp();
    }

    void OnAddOverdrive(object? charges)
    {
        GP_Datas.countOverdrive += (int)charges!;
        gpDisplay.SetStateButtonPowerup();
    }

    static bool HasPressBegun()
    {
        foreach (var touch in Input.Touches)
            if (touch.Phase == TouchPhase.Began)
                return true;
        return Input.PointerDown;
    }
}
