namespace Quorvane.Ship;

/// <summary>Lets a preview ship fire and show a drone's skill.</summary>
sealed class PreviewShow : Component
{
    public SceneObject preview = null!;
    public int drone, rank;

    public override void OnStart()
    {
        preview.GetInChildren<Player_Attack>()!.StartAttack(false);
        preview.GetInChildren<Player_Ability>()!.DemoDroneSkill(drone, rank);
    }
}
