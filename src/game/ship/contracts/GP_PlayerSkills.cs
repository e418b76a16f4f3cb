namespace Quorvane.Ship;

/// <summary>The stage's hold on the skills of ship and drones.</summary>
public sealed class GP_PlayerSkills
{
    IPlayerSkill? skillPlayer;

    public void Init(SceneObject _player) => skillPlayer = _player.GetInParents<IPlayerSkill>();
    public void UsePlayerSkill() => skillPlayer?.UsePlayerSkill();
    public void UseDroneSkill(int _indexSlot) => skillPlayer?.UseDroneSkill(_indexSlot);
}
