namespace Quorvane.Pilot;

/// <summary>Plays the game by itself.</summary>
public static class AutoPilot
{
    public static void Begin() { }
}
