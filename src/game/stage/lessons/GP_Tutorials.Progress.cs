using Quorvane.Data;

namespace Quorvane.Stage;

// How far the player has come with the lessons. The screens read it without a stage.
public partial class GP_Tutorials
{
    /// <summary>Up to this index the opening is not finished.</summary>
    public const int MaxIndexTutorial = 4;

    /// <summary>Saved as 1 once the lesson about the talent, that about the overdrive, or the hint about the speed has been given.</summary>
    public const string TouchSkillDone = "TUT_TOUCH_SKILL", MainSkillDone = "TUT_MAIN_SKILL", SpeedHintDone = "TUTTIMESCALE";

    const int Finished = 6;

    static readonly SavedInt indexTut = new("TUTORIAL", GameDatas.Start(0, GameDatas.cheatTutIndex));

    /// <summary>The step of the opening. A restored profile that has come further counts as done.</summary>
    public static int IndexTutorial
    {
        get
        {
            if (indexTut.Value == 0 && Stage_Datas.StageTarget > 1)
                indexTut.Value = Finished;
            return indexTut.Value;
        }
        set => indexTut.Value = value;
    }

    /// <summary>Makes the next read load the saved value, after a profile was restored.</summary>
    [ProcessReset]
    public static void RefreshDatas() => indexTut.Forget();
}
