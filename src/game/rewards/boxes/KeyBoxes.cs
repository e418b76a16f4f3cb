using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>Opens the key boxes. What they hold belongs to the player at once; the screen only shows it.</summary>
public static class KeyBoxes
{
    public const int Count = 3;

    const int LastBox = Count - 1;

    /// <summary>How much of each kind a box pays: from, to, and in which steps. Items share a row.</summary>
    static readonly Dictionary<int, (int From, int To, int Step)>[] amounts =
    [
        new()
        {
            [Granting.Coins] = (3000, 9000, 1000), [Granting.Items] = (1, 2, 1), [Granting.Overdrive] = (1, 1, 1), [Granting.Energy] = (20, 20, 1),
            [Granting.Devices] = (1, 1, 1), [Granting.DroneExp] = (5000, 8000, 1000), [Granting.WingCoins] = (2, 5, 1),
        },
        new()
        {
            [Granting.Coins] = (10000, 15000, 1000), [Granting.Gems] = (20, 50, 10), [Granting.Items] = (3, 6, 1), [Granting.Overdrive] = (2, 4, 1),
            [Granting.Energy] = (30, 50, 10), [Granting.Devices] = (2, 4, 1), [Granting.Devices + 1] = (1, 1, 1), [Granting.DroneExp] = (12000, 16000, 1000),
            [Granting.DroneCards] = (5, 8, 1), [Granting.ShipCards] = (1, 3, 1), [Granting.WingCoins] = (8, 12, 1),
        },
        new()
        {
            [Granting.Coins] = (20000, 40000, 1000), [Granting.Gems] = (200, 300, 20), [Granting.Overdrive] = (3, 5, 1), [Granting.Devices + 1] = (1, 2, 1),
            [Granting.Devices + 2] = (1, 1, 1), [Granting.DroneExp] = (30000, 41000, 1000), [Granting.DroneCards] = (10, 20, 1),
            [Granting.ShipCards] = (3, 7, 1),
            [Granting.WingCoins] = (15, 25, 5),
        },
    ];

    public static int GetKeys(int box) => box switch { 0 => GameDatas.KeyCount0, 1 => GameDatas.KeyCount1, _ => GameDatas.KeyCount2 };

    /// <summary>Gems that stand for the missing keys.</summary>
    public static int GetPrice(int box) => Math.Max(0, Board_Quest.BoxKeyCost[box] - GetKeys(box)) * Board_Quest.KeyPrices[box];

    /// <summary>Seconds until the next free opening. The first one of the last box has to be waited for.</summary>
    public static double FreeIn(int box)
    {
        var passed = box == LastBox ? Waiting.SinceFirst(FreeMark(box)) : Waiting.Since(FreeMark(box));
        return passed == -1 ? 0 : Math.Max(0, Board_Quest.AllTimeAds[box] - passed);
    }

    /// <summary>Whether it can be opened without gems.</summary>
    public static bool IsReady(int box) => GetPrice(box) == 0 || FreeIn(box) <= 0;

    /// <summary>Opens a box for keys, and for gems where keys are missing; null if there aren't enough.</summary>
    public static KeyBoxOpening? OpenNow(int box)
    {
        var left = Math.Max(0, GetKeys(box) - Board_Quest.BoxKeyCost[box]);
        var result = Wallet.Buy(TypeResource.Gems, GetPrice(box), () =>
        {
            switch (box)
            {
                case 0: GameDatas.KeyCount0 = left; break;
                case 1: GameDatas.KeyCount1 = left; break;
                default: GameDatas.KeyCount2 = left; break;
            }
        });
        return result == Purchase.Done ? new KeyBoxOpening(DrawRewards(box)) : null;
    }

    /// <summary>Opens a box for nothing; null while the time isn't over.</summary>
    public static KeyBoxOpening? OpenFree(int box)
    {
        if (FreeIn(box) > 0)
            return null;
        MyLibrary.UpdateSystemTimeSaved(FreeMark(box));
        FBLogEvents.LogWatchVideoAdsEvent(openBox: true);
        return new KeyBoxOpening(DrawRewards(box));
    }

    static List<Reward> DrawRewards(int box)
    {
        var rewards = new List<Reward>();
        foreach (var index in Shop_Pack.GetListIndexRandomRewards(Shop_Pack.BoxRewards[box], Board_Quest.NumberRewards[box]))
        {
            var (from, to, step) = amounts[box][index is > Granting.Items and < Granting.Overdrive ? Granting.Items : index];
            rewards.AddRange(Granting.Draw(index, from + Chance.Range(0, (to - from) / step + 1) * step));
        }
        return rewards;
    }

    static string FreeMark(int box) => "TIME_OPEN_BOX" + box;
}
