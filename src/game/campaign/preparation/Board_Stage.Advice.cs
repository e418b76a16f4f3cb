using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Campaign;

// When the player should get stronger first. The lobbies of other modes ask as well.
public sealed partial class Board_Stage
{
    const int LastAdvisedTarget = 19, LastEasyStage = 3, ForcedAdvice = 2;

    internal static readonly SavedFlag wasAdvised = new("FirstGetPower");
    static readonly SavedInt timesAdvised = new("CountOpen");

    /// <summary>Whether the next stage is hard for this player, who could afford to be stronger.</summary>
    public static bool IsNotStrongest()
    {
        var (stage, mode, target, lab) = (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent, Stage_Datas.StageTarget, Tech_Datas.GetTechLabLevel());
        if (target > LastAdvisedTarget || stage <= LastEasyStage && mode == 0)
            return false;
        if (timesAdvised.Value < ForcedAdvice)
            Stage_Datas.IsNotStrongest = true;
        else if (Stage_Datas.IsIgroneStrongest)
            return false;
        if (Stage_Datas.GetStarStageMaster(stage, mode) == StageModes.FullStars)
            return false;
        for (var stat = 0; stat < LabRules.BasicStats; stat++)
            if (Tech_Datas.GetTechStatPoints(stat) >= lab * 10 + 10)
                return false;
        return lab switch
        {
            0 => Stage_Datas.IsNotStrongest && (target == 4 && mode == 0 ? 2.5f : 5) * Tech_Datas.GetMaxValueStatUpgrade() < GameDatas.Coins
                && mode >= Stage_Datas.defeatStageMode && stage >= Stage_Datas.defeatStageIndex,
            1 => (stage + 1) % 10 == 0 && stage == target && GameDatas.Coins > 10 * Tech_Datas.GetMaxValueStatUpgrade(),
            _ => false,
        };
    }

    /// <summary>Notes one more advice; true for the first.</summary>
    internal static bool CountAdvice()
    {
        timesAdvised.Value++;
        return wasAdvised.First();
    }
}
