namespace Quorvane.Data;

/// <summary>Where the ids of ships and of drones begin; both count up without a gap.</summary>
public static class FleetIds
{
    public const int FirstShip = 10001, SecondShip = 10002, FirstDrone = 20001, SecondDrone = 20002;
}
