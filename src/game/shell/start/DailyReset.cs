using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Rewards;

namespace Quorvane.Shell;

/// <summary>What a new day brings: start-up and home ask for it, and whoever asks first gets it.</summary>
static class DailyReset
{
    /// <summary>Whether a new day has begun; then all that is daily begins anew.</summary>
    public static bool Run()
    {
        if (!MyLibrary.IsNewDayLocalTime("LogInDays"))
            return false;
        Board_GiftLogin.LogInCount++;
        Board_GiftLogin.FisrtInit();
        Board_Vip.ResetVipFree();
        Board_Quest.ResetDailyQuest(true);
        Board_Challange.Renew();
        Map_Get_Datas.DailyReset();
        return true;
    }
}
