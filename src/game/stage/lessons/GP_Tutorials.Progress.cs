using Quorvane.Data;
using Quorvane.Hangar;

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

    /// <summary>
    /// Moves the opening on past every step that is done, in whatever order the player did them. Whoever may have ended one calls it.
    /// </summary>
    /// <returns>Whether a lesson has ended.</returns>
    public static bool Advance()
    {
        var before = IndexTutorial;
        while (IsDone(IndexTutorial))
            IndexTutorial++;
        return IsDone(LessonStep.SecondDrone) && SecondDroneDone.First() || IndexTutorial != before;
    }

    /// <summary>What to do next. The screens point at their button for it.</summary>
    public static LessonTask Task => IndexTutorial switch
    {
        LessonStep.SecondStage => Fleet.Drones.GetUsed(0) == 0 && Fleet.Drones.GetUsed(1) == 0 ? LessonTask.TakeFirstDrone : LessonTask.Fly,
        LessonStep.BuyPoint => LessonTask.BuyPoint,
        LessonStep.TrainDrone => LessonTask.TrainDrone,
        >= LessonStep.SecondDrone when DroneFleet.IsReady(FleetIds.SecondDrone) => LessonTask.OpenSecondDrone,
        >= LessonStep.SecondDrone when Fleet.Drones.IsOwned(FleetIds.SecondDrone) && !SecondDroneDone.IsSet => LessonTask.TakeSecondDrone,
        _ => LessonTask.None,
    };

    static bool IsDone(int step) => step switch
    {
        LessonStep.FirstStage or LessonStep.SecondStage => Stage_Datas.GetStarStageMaster(step, 0) > 0,
        LessonStep.TakeItem => GP_Datas.TookItem(2),
        LessonStep.BuyPoint => Tech_Datas.GetTechStatPoints(TechStat.Health) > 0,
        LessonStep.TrainDrone => Fleet.Drones.GetLevel(FleetIds.FirstDrone) > 1,
        LessonStep.SecondDrone => Fleet.Drones.FreeSlot < 0 || Fleet.Drones.SlotOf(FleetIds.SecondDrone) >= 0,
        _ => false,
    };
}
