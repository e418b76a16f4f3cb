using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Stage;

namespace Quorvane.Ship;

// Death and the two ways back: an extra life on the spot, and a continue that the player has taken.
public sealed partial class Player_Controller
{
    const string LifeFreeze = "life";
    const float LifeShare = 0.5f;

    bool shockEndedInDeath;

    public void OnDie()
    {
        isActiveShieldBySkill = isActiveShieldByDroid101 = isActiveShieldByDroid103 = inReborning = false;
        playerAbilityScript.OnDie();
        playerPhysicsScript.activeHitEnemey = false;
        playerIngameScript.currentPlayer?.StopAttack();
        playerIngameScript.OnDie();
        BreakOffChange();
        StopRoutines();
        CancelDelayed(nameof(RebornDone));
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            parentPlayers.Child(i).SetActive(false);
        boxPlayer.Enabled = false;
    }

    void OnExtralife() => StartRoutine(DoExtraLife());

    /// <summary>
    /// The game stands still until the finger is up, then goes on slowly while health flows back. A run that is over waits for nobody.
    /// </summary>
    IEnumerable<Wait> DoExtraLife()
    {
        playerHealthScript.GainHealth(1);
        BeginRevival();
        GP_Time.Freeze(LifeFreeze);
        GP_Controller.lockOnlyPosition = GP_Controller.lockRestoreTime = true;
        try
        {
            while (!IsRunOver && (!noTouch() || GP_States.gameState != GameState.Playing))
                yield return Wait.Frame;
        }
        finally
        {
            // Another hit of the same moment may have ended the ship, and this wait with it.
            GP_Time.Unfreeze(LifeFreeze, IsRunOver ? 1 : GP_Time.Restart);
            GP_Controller.lockOnlyPosition = GP_Controller.lockRestoreTime = false;
        }

        if (PoolingManager.GetObject(Effects.Critical, ShipPosition - new Vector3(0, 0, 0.5f)) is { } text)
        {
            text.GetInChildren<Label>(true)?.SetText("txt_ability_name_16");
            text.SetActive(true);
        }
        StartRoutine(HealHp());
    }

    IEnumerable<Wait> HealHp()
    {
        var target = Player_Health.StartHealth * LifeShare;
        var step = target * 0.5f;
        for (var healed = 1f; target > healed;)
        {
            var amount = step * Time.Delta;
            healed += amount;
            playerHealthScript.GainHealth(amount);
            yield return Wait.Frame;
        }
    }

    static bool IsRunOver => GP_States.gameState == GameState.Endgame;
    static bool noTouch() => !Input.PointerDown && !Input.PointerHeld && !Input.PointerUp && Input.Touches.Length == 0;

    /// <summary>The player has taken a continue: the ship that was in front is back with full health.</summary>
    void Reborning()
    {
        SetActive(true);
        playerIngameScript.currentPlayer?.SetActive(true);
        playerHealthScript.GainHealth(Player_Health.StartHealth);
        playerHealthScript.isAlive = true;
        playerIngameScript.IsBusy = false;
        playerIngameScript.currentPlayer?.StartAttack(true);
        BeginRevival();
        playerIngameScript.OnReborn();
        if (shockEndedInDeath)
        {
            shockEndedInDeath = false;
            this.PostEvent(EventID.UnlockSkills);
        }

        if (Board_Items.GetStatPoints(1, 1) >= 1)
            this.PostEvent(EventID.OnGetItemLvUp, ShipPosition);
        if (Board_Items.GetStatPoints(103, 4) >= 1 && GP_Datas.countReborn <= 1 && IsBeforeBoss)
            CallGuard();
    }

    void BeginRevival()
    {
        inReborning = true;
        UpdateProtection();
        boxPlayer.Enabled = false;
        SetAlpha(Translucent);
        CancelDelayed(nameof(RebornDone));
        Delay(nameof(RebornDone), Player_Get_Datas.TimeResetInvincible);
    }

    void RebornDone()
    {
        inReborning = false;
        boxPlayer.Enabled = true;
        SetAlpha(1);
        UpdateProtection();
    }

    // Stages with a boss at their end, and the very first one.
    static bool IsBeforeBoss =>
        GameMode.playMode == PlayMode.FightBoss
        || GameMode.IsCampaign && (GP_Setup.stageIndex == 0 || (GP_Setup.stageIndex + 1) % 5 == 0);

    void CallGuard()
    {
        var droid = PoolingManager.GetObject(103, droidStart);
        playerAbilityScript.ActiveShieldDroid103(Droid_Data_Balance.GetDroidTimeOut(103));
        droid?.SetActive(true);
    }

    // Both ships, since one may be on its way to take the other's place.
    void SetAlpha(float alpha)
    {
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            if (parentPlayers.Child(i) is var ship && WeaponOf(ship) != null && FigureOf(ship) is { } figure)
                figure.Alpha = alpha;
    }
}
