using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>Turns kills into coins and, by chance, into one more pick-up.</summary>
public sealed class Items_Manager : Component
{
    const int SmallCoin = 70001, BigCoin = 70002;

    /// <summary>Radius for one piece, fewer than four, four, and more: of coins shed on the way, and of a kill's loot.</summary>
    static readonly float[] shedReach = [0.15f, 0.75f, 1.8f, 2.4f], lootReach = [0.1f, 0.5f, 1.2f, 1.5f];

    static Items_Manager? instance;

    readonly LootChoice choice = new();
    Kill_Fragments? fragments;

    // What the devices of the flying ship add.
    float addPercentCoinByDevice, addLuckBoxByDevice, magnetPercent = 1, rootMagnetRange = -1;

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
        choice.Begin();
        fragments = Get<Kill_Fragments>();
        this.RegisterListener(EventID.BusrtItems, OnBusrtItems);
        this.RegisterListener(EventID.BusrtGolds, OnBusrtGolds);
        this.RegisterListener(EventID.OnPlayerChanged, OnPlayerChanged);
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
        var radius = split.Radius * (id <= EnemyIds.Bosses ? 1.25f : 2.5f);
        var place = places[^1].Position.XY();
        BurstCoins(split, place, radius);

        if (choice.Choose(enemy, id, addLuckBoxByDevice) is { } item)
            BurstOut(item, place, radius);
    }

    static void BurstCoins(CoinSplit split, Vector2 center, float radius)
    {
        for (var i = 0; i < split.Small; i++)
            BurstOut(SmallCoin, center, radius);
        for (var i = 0; i < split.Big; i++)
            BurstOut(BigCoin, center, radius);
    }

    [ProcessReset]
    static void ResetStatics() => instance = null;
}
