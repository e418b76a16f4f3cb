/*
 * Connects the battle to its display: events and calls from the stage come in, and bars, counters,
 * timers and buttons change. BattleHud.Build fills its parts, OnStart registers the listeners, and
 * StartPlay shows what the current mode needs. The skill buttons follow one cycle: a skill hides
 * them for its duration, and a delayed ShowSkillButtons brings back those the player owns. A shock
 * may lock them in between, and skillEnds remembers how much of the skill is left. OffButtons ends
 * the cycle through isOver.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Online;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>The display over a running battle. It shows what happens to the ship, and the stage moves its buttons through it.</summary>
[Order(StartOrder.Display)]
public sealed class GP_Display : Component
{
    const int LastLessonStage = 3;
    const float FadeStep = 0.15f;

    /// <summary>Change of ship, talent, overdrive, and the skills of both drones.</summary>
    public readonly SceneObject[] allButtons = new SceneObject[SkillColumn.Count];
    public SceneObject? btnPause;

    /// <summary>While a lesson holds the buttons, they don't follow the finger.</summary>
    public bool lockUiTut;

    /// <summary>
    /// Apart from map, BattleHud.Build sets these fields and those below, after it has added this
    /// component.
    /// </summary>
    internal SceneObject gameCamera = null!, map = null!, view = null!, top = null!, objFailed = null!;
    internal LightCircle lightParent = null!;
    internal SkillColumn parentUiButtons = null!;
    internal HealthBar parentHp = null!;
    internal PowerPips parentPointLv = null!;
    internal CoinCounter moneyAnim = null!;
    internal KillCounter killCountObject = null!;
    internal SupplyCounter supplyCountObj = null!;
    internal ItemTimer overdriveTimer = null!, droneTimer = null!;
    internal SpeedBoostUI speedBoostUI = null!;
    internal CountRoad countRoad = null!;
    internal FlyIns flyIns = null!;
    internal Animator alertScreenAnimator = null!, animTextWave = null!;
    internal Label textWave = null!, textWaveCount = null!;

    /// <summary>
    /// Set by OffButtons and not cleared in this class; from then on the methods that show buttons
    /// keep them hidden.
    /// </summary>
    bool isOver;

    /// <summary>When the skill in use has ended.</summary>
    float skillEnds;

    public override void OnCreate()
    {
        for (var slot = 0; slot < 2; slot++)
            if (Drone_Saved_Datas.GetDroneUsed(slot) is > 0 and var drone)
                Button(SkillColumn.FirstDrone + slot).Icon = "drone-skills/" + drone;
        ShowOwnedSkills(SkillColumn.Talent);
    }

    public override void OnStart()
    {
        // The camera moves to the middle of the field, and FlyIns gets the same shift with the
        // opposite sign. A middle at -0.5 gives 0.5 and lowers the camera by 0.5.
        flyIns.deltaPosCam = -Field.Middle.Y;
        gameCamera.LocalPosition -= new Vector3(0, flyIns.deltaPosCam, 0);
        parentUiButtons.Begin(Field.HalfHeight);

        this.RegisterListener(EventID.ResumeGameEvent, _ => parentUiButtons.GoToSide());
        // The event carries health as a float, and the bar wants a share: 30 of 120 shows 0.25.
        // Payloads here are unboxed, so a sender must post exactly the type in the cast.
        this.RegisterListener(EventID.OnPlayerUpdateHp, health => parentHp.Show((float)health! / Player_Get_Datas.GetStartHp()));
        this.RegisterListener(EventID.OnPlayerUpdateLevel, level => parentPointLv.Show((int)level!));
        this.RegisterListener(EventID.OnPlayerChangeTalentPoint, points => SetStateButtonTalent((int)points!));
        this.RegisterListener(EventID.LockSkills, _ => HideSkillButtons());
        this.RegisterListener(EventID.UnlockSkills, _ => UnlockSkills());
        this.RegisterListener(EventID.OnPlayerTakeDamage, _ => FlashDamage());
        this.RegisterListener(EventID.OnSpeedBoost, seconds => speedBoostUI.Action((float)seconds!));
        this.RegisterListener(EventID.AddCoin, _ => moneyAnim.Refresh());

        moneyAnim.SetActive(GameMode.IsCampaign);
        countRoad.SetActive(!RunKind.Current.IsEndless);
        // Made ready in every mode; StartPlay decides whether it is seen.
        killCountObject.Begin();
        // What follows serves the challenges alone.
        if (GameMode.playMode != PlayMode.Challange)
            return;
        supplyCountObj.Begin();
        this.RegisterListener(EventID.OnPlayerChanged, ship => lightParent.Fit((int)ship!));
    }

    // A board over the battle needs the room, and has counters of its own.
    public override void OnFrame() => view.Fade = Maths.MoveTowards(view.Fade, BoardManager.currentBoard == BoardID.None ? 1 : 0, FadeStep);

    /// <summary>The run begins: shows what its mode counts.</summary>
    public void StartPlay()
    {
        var laterWave = GameMode.IsLaterBossWave;
        // A later boss wave continues a fight, so the bar isn't set back to full, and SlideDown
        // puts the plate in place at once.
        if (!laterWave)
            parentHp.Show(1);
        parentPointLv.ShowReachable();
        Button(SkillColumn.Talent).Icon = TalentKinds.IconOf(Board_Talents.GetTalentIndex);
        StartRoutine(SlideDown(laterWave));

        killCountObject.SetActive(RunKind.Current.Counter != null);
        // The index of the challenge picks its extra: 1 counts supplies, 2 brings the dark with
        // its circle of light.
        supplyCountObj.SetActive(GameMode.playMode == PlayMode.Challange && GameMode.indexChallange == 1);
        lightParent.SetActive(GameMode.playMode == PlayMode.Challange && GameMode.indexChallange == 2);
        flyIns.SetCardBox();
        flyIns.SetLuckyStarBox();
        moneyAnim.Refresh();
        // Only a boss fight goes on to the title with its name and wave.
        if (GameMode.playMode != PlayMode.FightBoss)
            return;
        textWave.Text = $"<color=#D9334B>{LanguageManager.GetText(RunKind.Current.Name())}</color>\n<size=7>{RunName.Wave}</size>";
        textWaveCount.Text = RunName.Wave;
        animTextWave.SetActive(true);
        animTextWave.Trigger("Slide");
    }

    /// <summary>
    /// Buttons go first, whatever the result. A defeat shows the banner except in PVP, and in
    /// Survival also enters the run in the tournament. A won boss fight sets time back to its
    /// normal pace.
    /// </summary>
    public void SetEndgame(bool victory)
    {
        OffButtons();
        if (!victory && GameMode.playMode == PlayMode.Survival)
            EnterTournament();
        if (!victory)
            objFailed.SetActive(GameMode.playMode != PlayMode.PVP);
        else if (GameMode.playMode == PlayMode.FightBoss)
        {
            GP_Time.timeScale = 1;
            GP_Time.SetPace(1);
        }
    }

    /// <summary>
    /// Sends kills, coins and the ship used; the answer is merely logged, so the end of the run
    /// doesn't wait for it.
    /// </summary>
    static void EnterTournament() => Survival.Enter(
        new SurvivalPlayerData { countKilled = GP_Datas.killCount, goldCollected = GP_Datas.coinCount, spaceScraftIndex = Player_Saved_Datas.GetPlayerUsed(0) },
        isSent => Log.Message(isSent ? "Upload data success... True" : "The run was not sent to the tournament"));

    /// <summary>Stops the clock and shows the pause board.</summary>
    public void OnPauseGame()
    {
        GP_Time.Freeze("pause");
        if (GP_Setup.stageIndex == LastLessonStage)
            GP_Tutorials.inTutorial = false;
        this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardPause));
    }

    public void HidePause() => btnPause?.SetActive(false);
    public void HideMap() => map.SetActive(false);

    /// <summary>The finger holds the ship: the buttons stand at their side.</summary>
    public void HoldPlayer()
    {
        if (!lockUiTut)
            parentUiButtons.GoToSide();
    }

    public void ReleasePlayer(Vector3 position)
    {
        // The buttons come to the finger's last place only if the player's setting asks for it and
        // no lesson holds them.
        if (!lockUiTut && GameDatas.AutoChangePosition == 1)
            parentUiButtons.GatherAt(position);
    }

    public void HoverUI(bool hover) => parentUiButtons.Fade(hover);
    public void ShowUi() => parentUiButtons.SlideIn();

    /// <summary>While the ship changes, the button stays in its place and looks unavailable.</summary>
    public void HideChangeButton() => SetStateButtonChange(false);
    public void ShowChangeButton() => SetStateButtonChange(true);

    /// <summary>The run is over for the buttons, whatever still runs.</summary>
    public void OffButtons()
    {
        isOver = true;
        // Drops a return that a running skill has already planned.
        CancelDelayed(nameof(ShowSkillButtons));
        foreach (var button in allButtons)
            button.SetActive(false);
    }

    public void HideSkillButtons()
    {
        // Without this, the delay of an earlier skill would bring the buttons back too soon. The
        // change and talent buttons stay, because the loop starts at the overdrive.
        CancelDelayed(nameof(ShowSkillButtons));
        for (var i = SkillColumn.Overdrive; i < allButtons.Length; i++)
            allButtons[i].SetActive(false);
    }

    public void ShowSkillButtons()
    {
        // Also runs as the delayed end of a skill, so the mark that one is in use is cleared here.
        GP_Datas.Instance.isUsingSkill = false;
        ShowOwnedSkills(SkillColumn.Talent);
    }

    public void ShowDroneSkillButtons() => ShowOwnedSkills(SkillColumn.FirstDrone);

    /// <summary>Shows the charges of the overdrive: those from the player's stock, and those found in the run.</summary>
    public void SetStateButtonPowerup()
    {
        // The first number counts all charges, the second those from the stock: 3 and 2 show as 2
        // own and 1 found.
        var (count, own) = (GP_Datas.countOverdrive, GP_Datas.realCountOverdrive);
        var button = Button(SkillColumn.Overdrive);
        button.Lit = count >= 1;
        button.SetCount(own, count - own);
        button.Flash();
    }

    /// <summary>
    /// Shows the use of the overdrive but takes no charge itself; the button displays the counts
    /// that GP_Datas holds at this moment.
    /// </summary>
    public void UsePlayerSkill()
    {
        var duration = Player_Get_Datas.GetSecretWeaponDuration();
        overdriveTimer.Run(duration);
        HideSkillsFor(duration);
        SetStateButtonPowerup();
    }

    /// <summary>
    /// Two times are at work: the skill's duration hides the skill buttons of both drones and the
    /// overdrive, while the cooldown concerns the button of this slot.
    /// </summary>
    public void SetDroneTimer(int slot, float cooldown)
    {
        var duration = Drone_Get_Datas.GetDroneSkillAttackDuration(Drone_Saved_Datas.GetDroneUsed(slot));
        droneTimer.Run(duration);
        HideSkillsFor(duration);
        Button(SkillColumn.FirstDrone + slot).Recover(cooldown);
    }

    SkillButton Button(int index) => parentUiButtons.buttons[index];

    void SetStateButtonChange(bool available)
    {
        var button = Button(SkillColumn.Change);
        // Stays hidden until the lessons have passed the first stage, and after the run is over.
        button.SetActive(!isOver && GP_Tutorials.IndexTutorial > LessonStep.FirstStage);
        button.Lit = available;
    }

    void SetStateButtonTalent(int points)
    {
        var button = Button(SkillColumn.Talent);
        button.Lit = points >= 1;
        button.SetCount(points);
        button.Flash();
    }

    void HideSkillsFor(float duration)
    {
        // Must come before the new delay, because it cancels any pending ShowSkillButtons.
        HideSkillButtons();
        skillEnds = Time.Now + duration;
        Delay(nameof(ShowSkillButtons), duration);
    }

    // A skill runs on through a shock, and another one would break it off.
    void UnlockSkills()
    {
        // A skill of 8 seconds, locked after 2 and unlocked after 5, gets a new delay of 3, since
        // the lock cancelled the old one. If no skill runs, the buttons return at once.
        if (Time.Reached(skillEnds))
            ShowSkillButtons();
        else
            Delay(nameof(ShowSkillButtons), skillEnds - Time.Now);
    }

    /// <summary>
    /// Sets each button from the given index on by what the player owns. The index must be Talent
    /// or later, because the last case reads what remains as a drone slot.
    /// </summary>
    void ShowOwnedSkills(int first)
    {
        for (var i = first; i < allButtons.Length; i++)
            allButtons[i].SetActive(!isOver && i switch
            {
                SkillColumn.Talent => Player_Talent.IsTaken,
                SkillColumn.Overdrive => Tech_Datas.HasOverdrive,
                _ => Drone_Saved_Datas.GetDroneUsed(i - SkillColumn.FirstDrone) > 0,
            });
        // Comes last, when it is settled which buttons are shown.
        parentUiButtons.Arrange();
    }

    // A hit during the flash keeps it from fading; it never gets brighter than once.
    void FlashDamage()
    {
        // During the flash itself a hit changes nothing; while it fades, Fade is triggered again,
        // and from any other state Alert starts a new flash.
        if (alertScreenAnimator.State != "alert")
            alertScreenAnimator.Trigger(alertScreenAnimator.State == "fade" ? "Fade" : "Alert");
    }

    IEnumerable<Wait> SlideDown(bool atOnce)
    {
        while (top.LocalPosition.Y > 0)
        {
            // Moves by a fixed step per frame, so the 2.4 from BattleHud take about 24 frames, or
            // a single one if it is to happen at once.
            top.LocalPosition = atOnce ? Vector3.Zero : Maths.MoveTowards(top.LocalPosition, Vector3.Zero, 0.1f);
            yield return Wait.Frame;
        }
    }
}
