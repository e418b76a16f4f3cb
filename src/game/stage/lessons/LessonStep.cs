namespace Quorvane.Stage;

/// <summary>The steps of the opening in their order, each named by what the player does next. <see cref="GP_Tutorials.IndexTutorial"/> is one.</summary>
public static class LessonStep
{
    public const int FirstStage = 0, SecondStage = 1, TakeItem = 2, BuyPoint = 3, TrainDrone = 4, SecondDrone = 5, Finished = 6;
}
