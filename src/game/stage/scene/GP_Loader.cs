namespace Quorvane.Stage;

/// <summary>Brings the chosen ships and drones into the battle.</summary>
public sealed class GP_Loader : Component
{
    const float OutsideX = 20, OutsideY = -20;

    /// <summary>Takes both ships; has a place for each drone.</summary>
    public SceneObject parentPlayers = null!, parentDrones = null!;

    public void LoadObjects()
    {
        if (parentPlayers.ChildCount > 0)
            return;
        foreach (var id in GP_Setup.indexPlayers)
            Templates.Make("Prefabs/Players/Player_" + id, parentPlayers);

        // The second one was active for a moment, so that its creation doesn't undo later what a lesson has unlocked.
        for (var i = 1; i < parentPlayers.ChildCount; i++)
            parentPlayers.Child(i).SetActive(false);
    }

    /// <summary>The drones begin outside the picture and fly in by themselves.</summary>
    public void StartDrones()
    {
        var drones = GP_Setup.indexDrones;
        for (var slot = 0; slot < drones.Length; slot++)
        {
            if (drones[slot] <= 0 || Templates.Make("Prefabs/Drones/Drone_" + drones[slot], parentDrones.Child(slot), false) is not { } drone)
                continue;
            drone.Scale = Vector2.One;
            drone.LocalPosition = new Vector3(slot == 0 ? -OutsideX : OutsideX, OutsideY, 0);
            drone.SetActive(true);
        }
    }
}
