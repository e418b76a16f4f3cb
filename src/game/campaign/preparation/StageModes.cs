using Quorvane.Data;

namespace Quorvane.Campaign;

/// <summary>The difficulties of a campaign stage. Each opens with the first star of the one before.</summary>
static class StageModes
{
    public const int Count = 2, FullStars = 3;

    public static bool IsOpen(int stage, int mode) => mode == 0 || Stage_Datas.GetStarStageMaster(stage, mode - 1) > 0;

    /// <summary>Chooses the first stage that lacks stars in NORMAL, else in HARD; leaves the choice as it is when all have them.</summary>
    public static void ChooseUnfinished()
    {
        for (var mode = 0; mode < Count; mode++)
            for (var stage = 0; stage <= Stage_Datas.StageTarget; stage++)
                if (Stage_Datas.GetStarStageMaster(stage, mode) < FullStars)
                {
                    (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (stage, mode);
                    return;
                }
    }

    /// <summary>The mode with which the stage is shown first: the hardest open one, or, on the way on from the results, the first that lacks stars.</summary>
    public static int Choose(int stage)
    {
        var chosen = 0;
        for (var mode = 0; mode < Count; mode++)
        {
            if (Stage_Datas.IsContinue && Stage_Datas.GetStarStageMaster(stage, mode) < FullStars)
            {
                Stage_Datas.IsContinue = false;
                return mode;
            }
            if (IsOpen(stage, mode))
                chosen = mode;
        }
        return chosen;
    }
}
