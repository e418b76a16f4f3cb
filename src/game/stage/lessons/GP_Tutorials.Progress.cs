using Quorvane.Data;

namespace Quorvane.Stage;

// How far the player has come with the lessons. The screens read it without a stage.
public partial class GP_Tutorials
{
    /// <summary>Up to this index the opening is not finished.</summary>
    public const int MaxIndexTutorial = LessonStep.TrainDrone;

    /// <summary>Set once given: the lessons about the talent, the overdrive and the second drone, and the hint about the speed.</summary>
    public static readonly SavedFlag TouchSkillDone = new("TUT_TOUCH_SKILL"), MainSkillDone = new("TUT_MAIN_SKILL"), SecondDroneDone = new("TUT_DRONE2"),
        SpeedHintDone = new("TUTTIMESCALE");

    static readonly SavedInt indexTut = new("TUTORIAL", GameDatas.Start(LessonStep.FirstStage, GameDatas.cheatTutIndex));

    /// <summary>The step of the opening. A restored profile that has come further counts as done.</summary>
    public static int IndexTutorial
    {
        get
        {
            if (indexTut.Value == LessonStep.FirstStage && Stage_Datas.StageTarget > 1)
                indexTut.Value = LessonStep.Finished;
            return indexTut.Value;
        }
        set => indexTut.Value = value;
    }
}
