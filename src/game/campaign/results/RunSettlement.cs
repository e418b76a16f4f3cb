/*
 * Pays out a finished run and keeps a record of it for the results screen. The constructor copies
 * the outcome from the static fields of Board_Endgame; Settle then applies it and stores it as
 * Last. Apply pays challenge, coins and cards in every mode, then adds stars, counters and the
 * tutorial step for the campaign. Rewards that get a box go through Add, which saves and lists
 * them together. Each call of Settle pays anew, so a run must be settled only once.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>
/// Turns a finished run into stars, progress and rewards. It happens the moment the run is decided, so that whatever the player
/// does next, closing the window included, nothing is lost or paid twice; the results screen only shows what is written here.
/// </summary>
public sealed class RunSettlement
{
    public const int Missions = 3;

    /// <summary>
    /// The first three are multiples of the collected coins, paid on top of them. With 100 coins, a
    /// campaign run with item and VIP bonus brings 100 + 200 + 200 + 300 = 800.
    /// </summary>
    const int BonusOfItem = 2, BonusOfVip = 2, BonusOfStage = 3, VipOfBonus = 2;
    const int StarsForWingCoins = 24;

    /// <summary>
    /// Copied when the object is made, so later changes to the static fields don't alter the
    /// record.
    /// </summary>
    public readonly bool Victory = Board_Endgame.victory;
    public readonly int Stage = Board_Endgame.stageIndex, Mode = Board_Endgame.stageMode;
    public readonly int Coins = Math.Max(Board_Endgame.coinRewarded, 0);

    /// <summary>The step of the opening at which the run was flown.</summary>
    public readonly int Lesson = GP_Tutorials.IndexTutorial;

    /// <summary>Missions that earlier runs had done, and the highest one that this run reached.</summary>
    public readonly bool[] DoneBefore = new bool[Missions];
    /// <summary>
    /// Stays -1 after a defeat and outside the campaign, so IsNew is then false for each mission.
    /// </summary>
    public int Reached = -1;

    public readonly List<Reward> Gifts = [];
    public ChallengeOutcome? Challenge;

    /// <summary>The last run; null until one has ended.</summary>
    public static RunSettlement? Last { get; private set; }

    public static RunSettlement Settle()
    {
        var run = new RunSettlement();
        run.Apply();
        return Last = run;
    }

    /// <summary>Whether this run was the first to reach a mission.</summary>
    public bool IsNew(int mission) => mission <= Reached && !DoneBefore[mission];

    void Apply()
    {
        Board_BattlePass.TotalKillsCount += Board_Endgame.killCount;

        if (GameMode.playMode == PlayMode.FightBoss && Victory)
            AddBossRewards();
        if (GameMode.playMode == PlayMode.Challange)
            Challenge = ChallengeOutcome.Settle(Victory);
        AddCoins();
        if (Board_Endgame.droneExpRewarded > 0)
            Add(new Reward(Granting.DroneExp, Board_Endgame.droneExpRewarded));
        // Comes before AddStars, so the star count that DrawCards tests doesn't include the stars
        // of this run.
        DrawCards();

        if (!GameMode.IsCampaign)
            return;
        // Counts campaign defeats in a row; other modes have returned above and neither raise nor
        // clear it.
        Board_Begin.countDefeat = Victory ? 0 : Board_Begin.countDefeat + 1;
        AddStars();
        FBLogEvents.LogStageCompleteEvent(Stage, Mode, Victory);
        if (!Victory)
            return;
        Board_Quest.OnUpdateQuestValue(5, 1);
        GP_Tutorials.Advance();
        // Lesson was read before Advance, so this still tests the step at which the run was flown.
        if (Lesson <= LessonStep.SecondStage)
        {
            Tech_Datas.UnlockStat(TechStat.MainCannon);
            Tech_Datas.SetTechStatPoints(TechStat.MainCannon, 1);
        }
    }

    void AddBossRewards()
    {
        Board_Quest.OnUpdateQuestValue(7, 1);
        Board_Endgame.CollectFightBossRewards(GameMode.indexBoss);
        var bundle = Shop_Pack.allFightBossRewards[GameMode.indexBoss];
        foreach (var index in Shop_Pack.GetListIndexRewards(bundle))
        {
            var amount = Shop_Pack.GetValueByIndex(bundle, index);
            // Items, devices and cards are split into single gifts, so each gets its own draw and
            // its own box: an amount of 3 gives three boxes. Other kinds keep their amount in one
            // box.
            if (index is >= Granting.Items and < Granting.Overdrive)
                for (; amount > 0; amount--)
                    Add(new Reward(Chance.Range(Granting.Items, Granting.Overdrive), 1));
            else if (index is >= Granting.Devices and < Granting.DroneExp)
                for (; amount > 0; amount--)
                    Add(new Reward(index, 1, Granting.DrawDevice(index)));
            else if (index is Granting.DroneCards or Granting.ShipCards)
                for (; amount > 0; amount--)
                    AddCards(index, 1);
            else
                Add(new Reward(index, amount));
        }
    }

    void AddCoins()
    {
        if (Coins == 0)
            return;
        // Saved without a gift, because the screen counts these coins up itself and a box would
        // show them twice.
        Granting.SaveDataReward(Granting.Coins, Coins);
        if (Board_Endgame.listUseItems[1])
            Add(new Reward(Granting.Coins, BonusOfItem * Coins, Tag: LanguageManager.GetText("txt_bonustimes", 2)));
        if (GameDatas.PlayerVipLevel > VipOfBonus)
            Add(new Reward(Granting.Coins, BonusOfVip * Coins, Tag: "X2Vip"));
        if (GameMode.IsCampaign)
            Add(new Reward(Granting.Coins, BonusOfStage * Coins, Tag: LanguageManager.GetText("txt_premium", 3)));
    }

    /// <summary>Each card found in the run is a ship's, a drone's, or once a few wing coins.</summary>
    void DrawCards()
    {
        var hasWingCoins = false;
        for (var i = 0; i < Board_Endgame.countDroneCard; i++)
        {
            // Wing coins need a roll below 39, at least 25 stars and none drawn yet in this run.
            // If that fails, a second roll decides: above 86 gives a ship card, otherwise a drone
            // gets cards. With even rolls and wing coins still possible, that makes about 39, 8.5
            // and 52.5 in 100.
            if (Chance.Range(0f, 100) < 39 && !hasWingCoins && GameDatas.StarCount > StarsForWingCoins)
            {
                hasWingCoins = true;
                Add(new Reward(Granting.WingCoins, Chance.Range(3, 7)));
            }
            else if (Chance.Range(0f, 100) > 86)
                AddCards(Granting.ShipCards, 1);
            else
                AddCards(Granting.DroneCards, Chance.Range(1, 4));
        }
    }

    /// <summary>
    /// Draws one ship or drone for the whole amount, so several cards of one call belong together.
    /// </summary>
    void AddCards(int index, int amount)
    {
        var count = index == Granting.ShipCards ? Player_Get_Datas.CountPlayers : Drone_Get_Datas.CountDrones;
        Add(new Reward(index, amount, CardOf: Chance.Range(0, count)));
    }

    void Add(Reward gift)
    {
        Granting.SaveDataReward(gift.Index, gift.Amount, gift.Device, gift.CardOf);
        Gifts.Add(gift);
    }

    void AddStars()
    {
        Stage_Datas.defeatStageIndex = Stage;
        Stage_Datas.defeatStageMode = Mode;
        if (!Victory)
        {
            Stage_Datas.IsIgroneStrongest = false;
            Stage_Datas.IsNotStrongest = true;
            return;
        }

        var old = 0;
        // The assignment inside the condition is intended: it records the earlier state and counts
        // it. This has to happen before the new stars are written below.
        for (var i = 0; i < Missions; i++)
            if (DoneBefore[i] = Stage_Get_Datas.IsMissionCompleted(Stage, Mode, i))
                old++;
        Reached = Board_Endgame.GetMissionCompleted(Board_Endgame.killCount, Board_Endgame.countEnemies);
        // If mission 0 was done before and this run reaches 1, only mission 1 is new and brings a
        // star and its bonus.
        for (var i = 0; i < Missions; i++)
            if (IsNew(i))
            {
                GameDatas.StarCount++;
                EventDispatcher.Instance.PostEvent(EventID.GRUpdate, TypeResource.Star);
                Granting.SaveDataReward(i < 2 ? Granting.Coins : Granting.Gems, Stage_Get_Datas.GetBonus(Stage, Mode, i));
            }
        if (old <= 1)
            Stage_Datas.IsIgroneStrongest = false;
        Stage_Datas.IsNotStrongest = old <= 1;
        // Writes the stars only if they exceed the earlier number: with 1 before and Reached at 1
        // it stores 2, with 3 before and Reached at 0 the 3 remain.
        if (old <= Reached)
            Stage_Datas.SetStarStageMaster(Stage, Mode, Reached + 1);
    }

    [ProcessReset]
    static void ResetStatics() => Last = null;
}
