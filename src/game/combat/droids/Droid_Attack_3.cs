using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Combat;

/// <summary>The turrets of droid 103: with upgrades what they bring down explodes.</summary>
public sealed class Droid_Attack_3 : Droid_Attack
{
    const int Id = 103;
    const float Reach = 3, BlastDamage = 500;

    public override void OnCreate()
    {
        base.OnCreate();
        bltDamager.killEvent = OnKill;
    }

    void OnKill(SceneObject killed)
    {
        var points = Board_Items.GetStatPoints(Id, 2);
        if (points < 1)
            return;
        // A kill by the blast may blast in turn elsewhere, so each has a list of its own.
        var near = new List<Collider>();
        Physics.AllInCircle(killed.Position.XY(), Reach, targetLayer, near);
        var blast = new Damager((damage + BlastDamage) * (2 * points - 1));
        Effects.Show(91002, killed.Position - Vector3.UnitZ);
        foreach (var collider in near)
            if (collider.Get<Obj_Collider>() is { } target && target.GetRootTransform() != killed && target.GetIHealth() != null)
                Hits.Hurt(collider, blast);
    }
}
