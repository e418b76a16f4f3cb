namespace Quorvane.Data;

/// <summary>
/// A bundle of rewards: an amount of each of 22 kinds. The index of a kind, its place in this order,
/// is the same in all screens and picture sets.
/// </summary>
public sealed class Shop_Pack
{
    public const int Kinds = 22;

    public int Gcoins, Gems;

    /// <summary>Battle items.</summary>
    public int Item0, Item1, Item2, Item3;
    public int Overdrive, Energy;

    /// <summary>Devices by rank; each is of a random type.</summary>
    public int DeviceC, DeviceB, DeviceA, DeviceS, DeviceSS;

    /// <summary>Experience for all drones, and cards of one drone or ship that the screen chooses.</summary>
    public int DroneExp, DroneCards, PlayerCards;

    /// <summary>Keys of the three quest boxes.</summary>
    public int Key0, Key1, Key2;
    public int WingCoins, VipPoint;

    /// <summary>Each raises the coin rate of the idle gift.</summary>
    public int TimeRewards;

    public static readonly Shop_Pack PremiumDailyRewards = new() { Gems = 300, DroneCards = 20, PlayerCards = 10 };

    /// <summary>The free pack of the shop's gift tab.</summary>
    public static readonly Shop_Pack[] PackDaily = [new() { Overdrive = 3, Gems = 30 }];

    /// <summary>The levels of the battle pass, each with a free and a VIP reward.</summary>
    public static readonly Shop_Pack[][] allBattlePassPacks =
    [
        [new() { Gcoins = 3000 }, new() { Gems = 200 }],
        [new() { Energy = 20 }, new() { Key2 = 10 }],
        [new() { Item1 = 1 }, new() { Item1 = 10 }],
        [new() { Gcoins = 5000 }, new() { Gems = 300 }],
        [new() { Overdrive = 2 }, new() { Key1 = 30 }],
        [new() { Item0 = 1 }, new() { Item0 = 10 }],
        [new() { Gems = 30 }, new() { Key2 = 15 }],
        [new() { Energy = 20 }, new() { DeviceA = 1 }],
        [new() { Item3 = 1 }, new() { Key1 = 30 }],
        [new() { DroneExp = 2000 }, new() { Item3 = 10 }],
        [new() { Energy = 20 }, new() { DeviceA = 1 }],
        [new() { Item2 = 1 }, new() { Key2 = 20 }],
        [new() { Overdrive = 1 }, new() { DroneCards = 10 }],
        [new() { DeviceC = 2 }, new() { DeviceA = 2 }],
        [new() { Gems = 50 }, new() { Gems = 500 }],
        [new() { Key2 = 10 }, new() { PlayerCards = 20 }],
    ];

    /// <summary>By boss index.</summary>
    public static readonly Shop_Pack[] allFightBossRewards =
    [
        new() { DeviceC = 1, Item0 = 3, Key0 = 5, WingCoins = 5 },
        new() { DeviceC = 1, Item0 = 3, Key0 = 8, WingCoins = 5 },
        new() { DeviceC = 2, Item0 = 4, Key0 = 10, WingCoins = 6 },
        new() { DeviceC = 2, Item0 = 4, Key0 = 12, WingCoins = 6 },
        new() { DeviceC = 2, Item0 = 5, Key1 = 5, WingCoins = 8 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 8, WingCoins = 8 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 8, WingCoins = 8 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
        new() { DeviceB = 1, Item0 = 5, Key1 = 10, WingCoins = 9 },
    ];

    /// <summary>By VIP level: once, and every day.</summary>
    public static readonly Shop_Pack[] allVipRewards =
    [
        new(),
        new() { DeviceB = 2, Gcoins = 20000, WingCoins = 50 },
        new() { Key1 = 60, Gcoins = 30000, WingCoins = 80 },
        new() { Gcoins = 60000, DeviceB = 2, DeviceA = 1, WingCoins = 120 },
        new() { DeviceS = 1, Gcoins = 80000, Key2 = 30, WingCoins = 160 },
        new() { Key2 = 60, DeviceS = 1, WingCoins = 200 },
        new() { DeviceSS = 1, Gcoins = 100000, Key2 = 90, WingCoins = 250 },
    ];
    public static readonly Shop_Pack[] allVipRewardsFree =
    [
        new(),
        new() { Gcoins = 8000, DeviceC = 1 },
        new() { Gcoins = 10000, DeviceC = 1 },
        new() { Gcoins = 12000, Gems = 60, DeviceC = 1 },
        new() { Gcoins = 15000, Gems = 80, DeviceC = 2, WingCoins = 35 },
        new() { Gcoins = 20000, Gems = 90, DeviceB = 1, WingCoins = 45 },
        new() { Gcoins = 30000, Gems = 100, DeviceB = 1, WingCoins = 50 },
    ];

    /// <summary>The days of the log-in cycle.</summary>
    public static readonly Shop_Pack[] allLogInRewards =
    [
        new() { Gems = 20, TimeRewards = 1 },
        new() { Energy = 50, Gems = 300, VipPoint = 10 },
        new() { Gems = 20, WingCoins = 30 },
        new() { Key1 = 30, Gems = 150, VipPoint = 20 },
        new() { Gems = 20, TimeRewards = 1 },
        new() { Gems = 20, WingCoins = 30 },
        new() { Key2 = 30, Gems = 300, VipPoint = 35 },
        new() { Gems = 20, Item0 = 5 },
        new() { WingCoins = 60, Gems = 150, VipPoint = 10 },
        new() { Gems = 20, TimeRewards = 1 },
        new() { Gems = 20, Item0 = 5 },
        new() { Key2 = 30, Gems = 200, VipPoint = 20 },
        new() { Gems = 30, TimeRewards = 1 },
        new() { Gems = 30, WingCoins = 60 },
        new() { Key2 = 30, Gems = 300, VipPoint = 50 },
    ];

    static Shop_Pack[]? boxRewards;

    /// <summary>
    /// The three quest boxes. Amounts are drawn at the first reading and stay for the process; the box screen
    /// draws some of them anew, so that an amount may only mark its kind as being in the box.
    /// </summary>
    public static Shop_Pack[] BoxRewards => boxRewards ??= FillBoxes();

    public static int GetValueByIndex(Shop_Pack bundle, int index) => index switch
    {
        0 => bundle.Gcoins,
        1 => bundle.Gems,
        2 => bundle.Item0,
        3 => bundle.Item1,
        4 => bundle.Item2,
        5 => bundle.Item3,
        6 => bundle.Overdrive,
        7 => bundle.Energy,
        8 => bundle.DeviceC,
        9 => bundle.DeviceB,
        10 => bundle.DeviceA,
        11 => bundle.DeviceS,
        12 => bundle.DeviceSS,
        13 => bundle.DroneExp,
        14 => bundle.DroneCards,
        15 => bundle.PlayerCards,
        16 => bundle.Key0,
        17 => bundle.Key1,
        18 => bundle.Key2,
        19 => bundle.WingCoins,
        20 => bundle.VipPoint,
        21 => bundle.TimeRewards,
        _ => 0,
    };

    /// <summary>The kinds in the bundle, in order.</summary>
    public static int[] GetListIndexRewards(Shop_Pack bundle)
    {
        var kinds = new List<int>();
        for (var i = 0; i < Kinds; i++)
            if (GetValueByIndex(bundle, i) > 0)
                kinds.Add(i);
        return [.. kinds];
    }

    /// <summary>Kinds drawn from the bundle; one may come more than once.</summary>
    public static int[] GetListIndexRandomRewards(Shop_Pack bundle, int n)
    {
        var kinds = GetListIndexRewards(bundle);
        var drawn = new int[n];
        for (var i = 0; i < n; i++)
            drawn[i] = GetRandomInList(kinds);
        return drawn;
    }

    public static int GetRandomInList(int[] values) => values[Chance.Range(0, values.Length)];

    static Shop_Pack[] FillBoxes() =>
    [
        new()
        {
            Gcoins = 68,
            Item0 = 1,
            Item1 = 1,
            Item2 = 1,
            Item3 = 1,
            Overdrive = 1,
            Energy = 20,
            DeviceC = 1,
            DroneExp = 1,
            WingCoins = Chance.Range(2, 6),
        },
        new()
        {
            Gcoins = 68,
            Gems = 68,
            Item0 = Chance.Range(2, 4),
            Item1 = Chance.Range(2, 4),
            Item2 = Chance.Range(2, 4),
            Item3 = Chance.Range(2, 4),
            Overdrive = Chance.Range(2, 5),
            Energy = GetRandomInList([30, 40, 50]),
            DeviceC = Chance.Range(2, 5),
            DeviceB = 1,
            DroneExp = 1,
            DroneCards = Chance.Range(1, 3),
            PlayerCards = 1,
            WingCoins = Chance.Range(6, 13),
        },
        new()
        {
            Gcoins = 68,
            Gems = 68,
            Overdrive = Chance.Range(3, 6),
            DeviceB = 1,
            DeviceA = 1,
            DroneExp = 1,
            DroneCards = Chance.Range(5, 11),
            PlayerCards = Chance.Range(3, 8),
            WingCoins = Chance.Range(15, 25),
        },
    ];

    [ProcessReset]
    static void ResetStatics() => boxRewards = null;
}
