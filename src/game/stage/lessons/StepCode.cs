namespace Quorvane.Stage;

/// <summary>What a lesson tells the stage to do next.</summary>
static class StepCode
{
    public const int PlayFreely = -1, Play = 0, ShowButtons = 1, UnlockButtons = 2, DroneButtonsOnly = 4, BringDrones = 8;
}
