/*
 * Decides what a kill leaves besides coins. Items_Manager calls Begin when it starts and Choose
 * for a kill; Choose goes through refusals and outright gifts, then a percentage roll, then a
 * weighted draw in which SetWeights has zeroed the kinds that can't drop now. Remember then starts
 * the pause of the drawn kind and raises its count, if it has one. The pauses belong to the
 * object, but the counts and star flags are static and outlive it until StartRun or the reset
 * clears them.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Hangar;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Chooses the pick-up that a kill leaves besides its coins: by chance, within the limits of the run and the pauses of each kind.</summary>
sealed class LootChoice
{
    const int Carrier = 38001, MostCharges = 4;

    static readonly SavedFlag droidSeen = new("FirstDroidAppear");

    // These go on through all waves of a boss fight.
    static bool hasStarDrop, dropStar, hasDroneCardDrop;
    static int countItemOverdrive, countItemDroid, countItemDroneCard;

    /// <summary>
    /// A working copy, filled again from the table before each draw, so a weight zeroed for one
    /// kill is back for the next.
    /// </summary>
    readonly int[] weights = new int[DropTable.listItems.Length];

    // Game time before which a kind doesn't drop again.
    float timeMinSuperUp = 4, timeMinBomb = 5, timeMinOverdrive = 16, timeMinLvUp, timeMinDroid = 12, timeMinHp = 8, timeMinDroneCard = 26;
    float timeToDropFreeOverDrive;

    /// <summary>How many droids may drop; whoever keeps losing gets one more.</summary>
    static int maxDroidCount => GP_Datas.countDefeat >= 3 ? 3 : 2;

    /// <summary>
    /// A later boss wave keeps the counts and the star, but the drone card, about 14 in 100, is
    /// rolled anew each time.
    /// </summary>
    public void Begin()
    {
        if (!GameMode.IsLaterBossWave)
            StartRun();
        hasDroneCardDrop = Percent() > 86;
        timeToDropFreeOverDrive = Time.Now + 30;
    }

    /// <param name="luck">What a device adds to the chance of couriers.</param>
    public int? Choose(SceneObject enemy, int id, float luck)
    {
        var record = GP_Datas.Instance;
        // Once five or fewer enemies are still to spawn, only id 0, which Items_Manager passes for
        // an enemy without a pool id, can leave anything; before that, ids above Bosses are
        // refused.
        if (!RunKind.Current.IsEndless && (record.countAllEnemies - record.spawnCount <= 5 ? id != 0 : id > EnemyIds.Bosses))
            return null;
        // While the charges are full the time stays reached, so the gift waits for the first
        // fitting kill after one is spent. It bypasses Remember and so uses up neither the count
        // nor the pause of overdrives.
        if (Time.Reached(timeToDropFreeOverDrive) && Tech_Datas.HasOverdrive && GP_Datas.countOverdrive < MostCharges)
        {
            timeToDropFreeOverDrive = Time.Now + Player_Get_Datas.GetTimeFreeOverdrive();
            return DropTable.listItems[DropTable.Overdrive];
        }
        var rate = ItemRate();
        // A rate of 30 with a luck of 0.2 becomes 30 * 1.2 + 10 = 46.
        if (id == Carrier)
            rate = rate * (1 + luck) + 10;
        // Stands before the roll and the weights, so neither chance, pause nor lockItemSuper can
        // hold this one back.
        if (enemy.Get<IBringItem>() is { IsBringItems: true })
            return DropTable.listItems[DropTable.SuperPower];
        if (rate <= Percent())
            return null;

        var index = SetWeights(record) ?? DropTable.Pick(weights);
        // A negative index means that nothing was drawn, and no pause starts.
        if (index < 0)
            return null;
        Remember(index);
        return DropTable.listItems[index];
    }

    /// <summary>
    /// The ability scales the rate: two of them at 0.1 each turn 30 into 36. Endless runs return
    /// before that and stay at 40.
    /// </summary>
    static float ItemRate()
    {
        if (RunKind.Current.IsEndless)
            return 40;
        var rate = !GameMode.IsCampaign ? 14 : Stage_Datas.StageCurrent < 4 ? 35 : 30;
        return rate * (1 + Player_Get_Datas.abi23AddItemRate * GP_Datas.GetNumberAbility(RunAbility.TreasureHunt));
    }

    /// <summary>Rules out what can't drop now; the very first droid that the player owns is chosen outright.</summary>
    int? SetWeights(GP_Datas record)
    {
        DropTable.Weights.CopyTo(weights);
        var endless = RunKind.Current.IsEndless;
        var stage = GP_Setup.stageIndex;

        Keep(DropTable.Overdrive, Time.Reached(timeMinOverdrive) && countItemOverdrive < (stage < 10 ? 2 : 1) && Tech_Datas.HasOverdrive
            && GP_Datas.countOverdrive < MostCharges);
        // Endless runs drop the level cap here and the damage condition for health below; the
        // pauses hold there too.
        Keep(DropTable.PowerUp, Time.Reached(timeMinLvUp) && (endless || Player_Ingame.Level < Player_Get_Datas.GetMaxPowerUpPoints()));
        Keep(DropTable.SuperPower, Time.Reached(timeMinSuperUp) && !record.lockItemSuper && stage >= 3);
        Keep(DropTable.Health, Time.Reached(timeMinHp) && (endless || !IsShipWhole(record.player)));
        Keep(DropTable.Bomb, Time.Reached(timeMinBomb));
        Keep(DropTable.DroneCard, Time.Reached(timeMinDroneCard) && countItemDroneCard < 2 && record.startDropCard && hasDroneCardDrop);
        Keep(DropTable.LuckyStar, hasStarDrop && !dropStar);

        var droids = Time.Reached(timeMinDroid) && countItemDroid <= maxDroidCount;
        for (var i = 0; i < 3; i++)
        {
            var mayCome = droids && Droid_Data_Balance.IsBought(101 + i);
            Keep(DropTable.FirstDroid + i, mayCome);
            // Leaving early is fine for the weights not yet ruled out: this kill doesn't draw from
            // them, and the next call copies them anew.
            if (mayCome && droidSeen.First())
                return DropTable.FirstDroid + i;
        }
        return null;
    }

    void Keep(int index, bool mayDrop)
    {
        if (!mayDrop)
            weights[index] = 0;
    }

    /// <summary>
    /// A missing ship or one without health counts as not whole, so health stays in the draw.
    /// </summary>
    static bool IsShipWhole(SceneObject ship) =>
        Exists(ship) && ship.Get<IHealth>() is { } health && health.GetCurrentHealth() / health.GetStartHealth() > 0.96f;

    void Remember(int index)
    {
        switch (index)
        {
            case DropTable.Overdrive:
                countItemOverdrive++;
                timeMinOverdrive = Time.Now + 15;
                break;
            case DropTable.PowerUp:
                timeMinLvUp = Time.Now + 6;
                break;
            case DropTable.SuperPower:
                timeMinSuperUp = Time.Now + (Board_Items.GetStatPoints(2, 1) > 0 ? 20 : 30);
                break;
            case DropTable.Health:
                timeMinHp = Time.Now + (Board_Items.GetStatPoints(3, 2) > 0 ? 15 : 20);
                break;
            case DropTable.DroneCard:
                countItemDroneCard++;
                timeMinDroneCard = Time.Now + 18;
                break;
            case DropTable.LuckyStar:
                dropStar = true;
                break;
            case DropTable.Bomb:
                timeMinBomb = Time.Now + Chance.Range(5, 10);
                break;
            // Any index without a case of its own is counted as a droid, so a new kind needs its
            // own case.
            default:
                countItemDroid++;
                timeMinDroid = Time.Now + 30;
                break;
        }
    }

    static float Percent() => Chance.Range(0f, 100f);

    /// <summary>Decides whether the run has a lucky star; each one makes the next less likely.</summary>
    static void StartRun()
    {
        const string armedKey = "countPercentLucky1";
        dropStar = false;
        countItemOverdrive = countItemDroid = countItemDroneCard = 0;
        var armed = Store.GetInt(armedKey);
        var fight = GameMode.playMode == PlayMode.FightBoss;
        // After 5 runs with a star the chance outside boss fights is 39 - 10 = 29 percent. It
        // stops falling at 20, reached after 10 such runs, or 8 for boss fights.
        hasStarDrop = (fight || Stage_Datas.StageTarget >= 9) && Percent() < Math.Max((fight ? 35 : 39) - 2 * armed, 20);
        // Counts runs that were granted a star, whether or not it ever drops.
        if (hasStarDrop && armed < 100)
            Store.Set(armedKey, armed + 1);
    }

    [ProcessReset]
    static void ResetStatics()
    {
        hasStarDrop = dropStar = hasDroneCardDrop = false;
        countItemOverdrive = countItemDroid = countItemDroneCard = 0;
    }
}
