namespace Quorvane.Enemies;

/// <summary>Brakes the map as the gate comes down, until it stands in the middle of the picture.</summary>
public sealed class FlagFinish : Component
{
    const float From = 20;

    bool setFinish;

    public override void OnPhysics()
    {
        if (setFinish || !Exists(MapController.Instance))
            return;
        if (Position.Y > 0)
            MapController.Instance!.multipleSpeed = Position.Y / From;
        else
            setFinish = true;
    }
}
