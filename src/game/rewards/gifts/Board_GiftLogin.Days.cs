using System.Linq;
using Quorvane.Data;

namespace Quorvane.Rewards;

// The log-in days and the idle gift, which run without the board.
public partial class Board_GiftLogin
{
    /// <summary>Log-ins that open each day's gift.</summary>
    public static readonly int[] DayLogInCounts = [.. Enumerable.Range(1, Shop_Pack.allLogInRewards.Length)];

    const int ItemKinds = 4;

    static readonly SavedFlags collected = new("IsCollectGiftLogIn");
    static readonly SavedInt logInCount = new("LogInDailyCount");

    /// <summary>Days on which the player has come, in the current cycle.</summary>
    public static int LogInCount { get => logInCount.Value; set => logInCount.Value = value; }

    /// <summary>Starts the idle gift, if it has never run.</summary>
    public static void FisrtInit() => IdleGift.Begin();

    /// <summary>The idle gift begins anew.</summary>
    public static void ClearDatas() => IdleGift.Restart();

    public static bool IsMaxTime() => IdleGift.IsFull;

    public static bool IsCanCollectLogin()
    {
        for (var day = 0; day < DayLogInCounts.Length; day++)
            if (IsReached(day) && !IsCollectGift(day))
                return true;
        return false;
    }

    public static bool IsCollectGift(int day) => collected[day];
    static void SetCollectGift(int day, bool value) => collected[day] = value;

    public static bool IsReached(int day) => LogInCount >= DayLogInCounts[day];

    /// <summary>Whether all gifts before this one were taken.</summary>
    public static bool IsInOrder(int day)
    {
        while (--day >= 0)
            if (!IsCollectGift(day))
                return false;
        return true;
    }

    /// <summary>Gives the gift of a day; null if it isn't its turn or was taken. With the last one the cycle begins anew.</summary>
    public static IReadOnlyList<Reward>? Collect(int day)
    {
        if (!IsReached(day) || IsCollectGift(day) || !IsInOrder(day))
            return null;
        SetCollectGift(day, true);
        if (day == DayLogInCounts.Length - 1)
        {
            LogInCount = 0;
            for (var i = 0; i < DayLogInCounts.Length; i++)
                SetCollectGift(i, false);
        }
        return Granting.Give(Shop_Pack.allLogInRewards[day], Draw);
    }

    /// <summary>What the row of a day promises. Items come as one of each kind.</summary>
    static int GetAmount(int day, int index) => IsItem(index) ? ItemKinds : Shop_Pack.GetValueByIndex(Shop_Pack.allLogInRewards[day], index);

    static IEnumerable<Reward> Draw(int index, int amount) => IsItem(index)
        ? Enumerable.Range(Granting.Items, ItemKinds).Select(item => new Reward(item, 1))
        : Granting.Draw(index, amount);

    static bool IsItem(int index) => index is >= Granting.Items and < Granting.Overdrive;
}
