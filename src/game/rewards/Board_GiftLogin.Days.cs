using Quorvane.Core;

namespace Quorvane.Rewards;

// The log-in days and the clock of the idle gift, which run without the board.
public partial class Board_GiftLogin
{
    const string IdleGift = "TimeRewardGifts";

    /// <summary>Days on which the player has come, in the current cycle.</summary>
    public static int LogInCount
    {
        get => Store.GetInt("LogInDailyCount");
        set => Store.Set("LogInDailyCount", value);
    }

    /// <summary>Starts the idle gift, if it has never run.</summary>
    public static void FisrtInit()
    {
        if (MyLibrary.GetTotalSecondsTravelTime(IdleGift) == -1)
            ClearDatas();
    }

    /// <summary>The idle gift begins anew.</summary>
    public static void ClearDatas() => MyLibrary.UpdateSystemTimeSaved(IdleGift);
}
