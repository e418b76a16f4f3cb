using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Hangar;
using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Turns kills into coins and, by chance, into one more pick-up.</summary>
public sealed class Items_Manager : Component
{
    const int SmallCoin = 70001, BigCoin = 70002;
    const int Carrier = 38001, FirstBoss = 39001;
    const int OverdriveStat = 4, MostCharges = 4;

    /// <summary>Radius for one piece, fewer than four, four, and more: of coins shed on the way, and of a kill's loot.</summary>
    static readonly float[] shedReach = [0.15f, 0.75f, 1.8f, 2.4f], lootReach = [0.1f, 0.5f, 1.2f, 1.5f];

    static Items_Manager? instance;

    // These go on through all waves of a boss fight.
    static bool hasStarDrop, dropStar, hasDroneCardDrop;
    static int countItemOverdrive, countItemDroid, countItemDroneCard;

    Kill_Fragments? fragments;
    readonly int[] weights = new int[DropTable.listItems.Length];

    // Game time before which a kind doesn't drop again.
    float timeMinSuperUp = 4, timeMinBomb = 5, timeMinOverdrive = 16, timeMinLvUp, timeMinDroid = 12, timeMinHp = 8, timeMinDroneCard = 26;
    float timeToDropFreeOverDrive;

    // What the devices of the flying ship add.
    float addPercentCoinByDevice, addLuckBoxByDevice, magnetPercent = 1, rootMagnetRange = -1;

    /// <summary>How many droids may drop; whoever keeps losing gets one more.</summary>
    public static int maxDroidCount => GP_Datas.countDefeat >= 3 ? 3 : 2;

    /// <summary>From how far coins come to the ship.</summary>
    public static float GetMagnetRadius => Exists(instance) ? instance!.MagnetRadius : 0;

    float MagnetRadius
    {
        get
        {
            if (rootMagnetRange < 0)
                rootMagnetRange = Player_Get_Datas.GetMagnetRange();
            return rootMagnetRange * magnetPercent;
        }
    }

    /// <summary>Lets a pick-up fly out to a random place round a point.</summary>
    public static void BurstOut(int id, Vector2 center, float radius) =>
        BurstTo(id, center, MyPhysics2D.GetEllipseRandomizeVector(center, radius, true, 0, radius <= 1 ? radius / 2 : 0));

    public static void BurstTo(int id, Vector2 center, Vector2 target)
    {
        if (PoolingManager.GetObject(id, target.WithZ(GameLayer.layerItem)) is not { } item)
            return;
        item.Get<IItem>()?.BurstOut(center, target);
        item.SetActive(true);
    }

    public override void OnCreate() => instance = this;

    public override void OnStart()
    {
        if (GameMode.playMode != PlayMode.FightBoss || GameMode.waveIndex < 1)
            StartRun();
        fragments = Get<Kill_Fragments>();
        hasDroneCardDrop = Percent() > 86;
        timeToDropFreeOverDrive = Time.Now + 30;
        this.RegisterListener(EventID.BusrtItems, OnBusrtItems);
        this.RegisterListener(EventID.BusrtGolds, OnBusrtGolds);
        this.RegisterListener(EventID.OnPlayerChanged, OnPlayerChanged);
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
        hasStarDrop = (fight || Stage_Datas.StageTarget >= 9) && Percent() < Math.Max((fight ? 35 : 39) - 2 * armed, 20);
        if (hasStarDrop && armed < 100)
            Store.Set(armedKey, armed + 1);
    }

    // Kinds that the ship doesn't wear keep what an earlier ship brought.
    void OnPlayerChanged(object? ship)
    {
        foreach (var instanceId in Player_Device_Saved_Datas.GetPlayerDevices((int)ship!))
        {
            if (instanceId == Player_Device_Saved_Datas.Empty || Device_Saved_Data.GetDevice(instanceId) is not { } device)
                continue;
            var share = Device_Get_Data.GetStatValue2(device) / 100;
            switch (device.Type)
            {
                case 1: addPercentCoinByDevice = share; break;
                case 3: magnetPercent = 1 + share; break;
                case 5: addLuckBoxByDevice = share; break;
            }
        }
    }

    void OnBusrtGolds(object? payload)
    {
        var (coins, parent) = (BurstGold)payload!;
        var split = CoinSplit.Of(coins, shedReach);
        BurstCoins(split, parent.Position.XY(), split.Radius);
    }

    void OnBusrtItems(object? payload)
    {
        var places = (SceneObject[])payload!;
        var enemy = places[0];
        var id = enemy.Get<IPooling>()?.GetID() ?? 0;
        fragments?.Throw(id, enemy.Position);

        var split = CoinSplit.Of((int)(Enemy_Data_Balance.GetBonusCoin(id) * (1 + addPercentCoinByDevice)), lootReach);
        var radius = split.Radius * (id < FirstBoss ? 1.25f : 2.5f);
        var place = places[^1].Position.XY();
        BurstCoins(split, place, radius);

        if (Choose(enemy, id) is { } item)
            BurstOut(item, place, radius);
    }

    static void BurstCoins(CoinSplit split, Vector2 center, float radius)
    {
        for (var i = 0; i < split.Small; i++)
            BurstOut(SmallCoin, center, radius);
        for (var i = 0; i < split.Big; i++)
            BurstOut(BigCoin, center, radius);
    }

    /// <summary>The pick-up that an enemy leaves besides its coins.</summary>
    int? Choose(SceneObject enemy, int id)
    {
        var record = GP_Datas.Instance;
        if (!DropTable.IsEndless && (record.countAllEnemies - record.spawnCount <= 5 ? id != 0 : id > 39000))
            return null;
        if (Time.Reached(timeToDropFreeOverDrive) && HasOverdrive && GP_Datas.countOverdrive < MostCharges)
        {
            timeToDropFreeOverDrive = Time.Now + Player_Get_Datas.GetTimeFreeOverdrive();
            return DropTable.listItems[DropTable.Overdrive];
        }
        var rate = ItemRate();
        if (id == Carrier)
            rate = rate * (1 + addLuckBoxByDevice) + 10;
        if (enemy.Get<IBringItem>() is { IsBringItems: true })
            return DropTable.listItems[DropTable.SuperPower];
        if (rate <= Percent())
            return null;

        var index = SetWeights(record) ?? DropTable.Pick(weights);
        if (index < 0)
            return null;
        Remember(index);
        return DropTable.listItems[index];
    }

    static bool HasOverdrive => Tech_Datas.GetTechStatPoints(OverdriveStat) > 0;

    static float ItemRate()
    {
        if (DropTable.IsEndless)
            return 40;
        var rate = GameMode.playMode != PlayMode.Normal ? 14 : Stage_Datas.StageCurrent < 4 ? 35 : 30;
        return rate * (1 + Player_Get_Datas.abi23AddItemRate * GP_Datas.GetNumberAbility(23));
    }

    /// <summary>Rules out what can't drop now; the very first droid that the player owns is chosen outright.</summary>
    int? SetWeights(GP_Datas record)
    {
        const string droidSeenKey = "FirstDroidAppear";
        DropTable.Weights.CopyTo(weights);
        var endless = DropTable.IsEndless;
        var stage = GP_Setup.stageIndex;

        Keep(DropTable.Overdrive, Time.Reached(timeMinOverdrive) && countItemOverdrive < (stage < 10 ? 2 : 1) && HasOverdrive && GP_Datas.countOverdrive < MostCharges);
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
            if (!mayCome || Store.GetInt(droidSeenKey) != 0)
                continue;
            Store.Set(droidSeenKey, 1);
            return DropTable.FirstDroid + i;
        }
        return null;
    }

    void Keep(int index, bool mayDrop)
    {
        if (!mayDrop)
            weights[index] = 0;
    }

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
            default:
                countItemDroid++;
                timeMinDroid = Time.Now + 30;
                break;
        }
    }

    [ProcessReset]
    static void ResetStatics()
    {
        instance = null;
        hasStarDrop = dropStar = hasDroneCardDrop = false;
        countItemOverdrive = countItemDroid = countItemDroneCard = 0;
    }
}
