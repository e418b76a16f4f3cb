namespace Quorvane.Combat;

/// <summary>Sprays: every shot strays from its barrel by chance. It can have a bullet of its own for each barrel.</summary>
public class Gun_RandomAngle_Attack : Gun_Attack
{
    public float leftAngle = -40, rightAngle = 40;
    public int[] listBltIds = [];

    public override void Shoot(SceneObject? _barrel)
    {
        if (_barrel == null)
            return;
        var id = listBltIds.Length > 0 ? listBltIds[_barrel.SiblingIndex] : bltId;
        Launch(id, _barrel, _barrel.Angle + Chance.Range(leftAngle, rightAngle), null);
    }
}
