/*
 * Plays the part between two runs: Visit collects gifts, opens zones, equips drones and devices,
 * spends gems, then buys upgrades until no more can be had. All of it works on the game's own
 * saved state, so each step sees what the one before has changed. NeedsStars only reads that state
 * and tells the caller whether fetching stars would help the lab.
 */
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Shell;
using static Quorvane.Data.TechStat;

namespace Quorvane.Bench;

/// <summary>What a player does between two runs, by the rules of the screens: takes what is free, and buys what is cheapest of what helps.</summary>
static class Hangarkeeper
{
    const int Ship = FleetIds.FirstShip, EnoughMagnet = 6, EnoughOverdrive = 10;

    /// <summary>What helps less must be so much cheaper to be bought first.</summary>
    const float Minor = 2;

    /// <summary>Whether nothing but stars keeps the lab from growing.</summary>
    public static bool NeedsStars => LabRules.IsFull(Health) && !LabRules.IsLabComplete
        && GameDatas.Gems >= Tech_Datas.GetCostUpgrade() && GameDatas.StarCount < Tech_Datas.GetStarToUpgrade();

    /// <summary>
    /// The order matters: gifts come first so that they can be spent, drones are assigned before
    /// Offers asks which are in use, and gems raise caps before the upgrades below them are bought.
    /// </summary>
    public static void Visit()
    {
        TakeGifts();
        ZoneGates.Open(Stage_Datas.ZoneUnlocked);
        PutOnTheBest();
        SpendGems();
        // Offers runs anew in each round, because a purchase changes prices and levels. The loop
        // ends when nothing is offered or the cheapest is refused; dearer ones are not tried then.
        while (Offers().OrderBy(offer => offer.Price).Select(offer => offer.Buy).FirstOrDefault() is { } buy && buy() == Purchase.Done)
        {
        }
    }

    static void TakeGifts()
    {
        if (DailyReset.Run())
            IdleGift.Collect(2);
        Shop_Gifts.CheckNewDay();
        Shop_Gifts.Take();
        PremiumGift.Take();
        for (var day = 0; day < Board_GiftLogin.DayLogInCounts.Length; day++)
            Board_GiftLogin.Collect(day);
        for (var quest = 0; quest < Board_Quest.numberQuests; quest++)
            Board_Quest.Collect(quest);
        // A box with price 0 is opened at once, the others by their free opening. A null result
        // has no bonus to take.
        for (var box = 0; box < KeyBoxes.Count; box++)
            (KeyBoxes.GetPrice(box) == 0 ? KeyBoxes.OpenNow(box) : KeyBoxes.OpenFree(box))?.TakeBonus();
        // This return skips the rest of the method, so gifts that don't depend on the season
        // belong above it.
        if (!Board_BattlePass.CheckSeasonOpening())
            return;
        // Must be set before the loop, which takes it as its last level.
        Board_BattlePass.IndexUnlocked = Board_BattlePass.GetLevelBattlePass(Board_BattlePass.TotalKillsCount);
        for (var level = 0; level <= Board_BattlePass.IndexUnlocked; level++)
            Board_BattlePass.Collect(level, Board_BattlePass.Free);
    }

    static void PutOnTheBest()
    {
        var drones = (DroneFleet)Fleet.Drones;
        foreach (var drone in drones.List.Select(one => one.id).Where(DroneFleet.IsReady))
            drones.UnlockByStars(drone);
        // FreeSlot is read again for each drone, as every assignment may use one up; below 0 none
        // is left.
        foreach (var drone in drones.List.Select(one => one.id))
            if (drones.FreeSlot >= 0 && drones.SlotOf(drone) < 0)
                drones.Assign(drones.FreeSlot, drone);

        // The groups are listed before the first fusion, so each rank is fused at most once a
        // visit, and what comes out waits for the next.
        foreach (var spare in Device_Saved_Data.GetAllDevices().Values.Where(device => !Device_Saved_Data.IsInUse(device.instanceId))
            .GroupBy(device => device.rank).ToList())
            if (spare.Count() >= Board_BlackBox.Inputs)
                Board_BlackBox.Fuse([.. spare.Take(Board_BlackBox.Inputs)]);
        // Reads the devices again after fusing. The highest rank of each type is kept, and its
        // position in the list becomes its slot.
        var best = Device_Saved_Data.GetAllDevices().Values.GroupBy(device => device.Type).Select(kind => kind.MaxBy(device => device.rank)!)
            .OrderBy(device => device.Type).Take(Player_Device_Saved_Datas.Slots).ToList();
        for (var slot = 0; slot < best.Count; slot++)
            DeviceRules.PutOn(best[slot], Ship, slot);
    }

    // Gems only lift what has reached its cap.
    static void SpendGems()
    {
        // The ship has the first claim on the gems, then the lab, then the drones.
        if (Fleet.Ships.GetLevel(Ship) >= Fleet.Ships.GetMaxLevel(Ship))
            Fleet.Ships.Craft(Ship);
        if (LabRules.IsFull(Health))
            LabRules.UpgradeLab();
        foreach (var drone in (int[])[Fleet.Drones.GetUsed(0), Fleet.Drones.GetUsed(1)])
            if (drone > 0 && Fleet.Drones.GetLevel(drone) >= Fleet.Drones.GetMaxLevel(drone))
                Fleet.Drones.Craft(drone);
    }

    /// <summary>
    /// Price serves only for ranking, and the purchase itself charges its own: a magnet point for
    /// 100 ranks as 200, behind a health point for 150.
    /// </summary>
    static IEnumerable<(float Price, Func<Purchase> Buy)> Offers()
    {
        (int Stat, int Enough)[] stats = [(Health, 100), (MainCannon, 100), (WingCannons, 100), (Magnet, EnoughMagnet), (SecretWeapon, EnoughOverdrive)];
        foreach (var (stat, enough) in stats)
            if (!LabRules.IsFull(stat) && Tech_Datas.GetTechStatPoints(stat) < enough)
                yield return (LabRules.GetPrice(stat) * (stat is Health or WingCannons ? 1 : Minor), () => LabRules.BuyPoint(stat, out _));
        foreach (var id in (int[])[Ship, Fleet.Drones.GetUsed(0), Fleet.Drones.GetUsed(1)])
        {
            var fleet = Fleet.Of(id);
            // An id of 0 or less is passed over. A level is offered only below the cap and with
            // enough Exp, so coins are the last condition.
            if (id > 0 && fleet.GetLevel(id) < fleet.GetMaxLevel(id) && fleet.Exp >= fleet.GetLevelExp(id))
                yield return (fleet.GetLevelCoins(id) * (id == Ship ? 1 : Minor), () => fleet.LevelUpByCoins(id));
        }
    }
}
