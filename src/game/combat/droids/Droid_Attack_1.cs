/*
 * Extends the shared droid gun in two places: enabling it shortens its pauses by the upgrade
 * points, and a bullet's hit rolls for a critical before the base class handles the hit.
 */
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Combat;

/// <summary>The gun of droid 101: upgrades let it reload faster and hit critically.</summary>
public sealed class Droid_Attack_1 : Droid_Attack
{
    const int Id = 101;
    const float LeastPause = 0.05f, CriticalFactor = 5;

    public override void OnEnable()
    {
        base.OnEnable();
        var points = Board_Items.GetStatPoints(Id, 3);
        if (points <= 0)
            return;
        timeReload = Shorten(timeReload, points);
        timeRounds = Shorten(timeRounds, points);
    }

    public override void OnBulletNormalCollided(SceneObject obj, Vector3 pos)
    {
        // Starts from the plain damage again, since an earlier critical leaves its multiplied
        // value in the damager.
        bltDamager.damage = damage;
        var points = Board_Items.GetStatPoints(Id, 2);
        if (points > 0 && Exists(obj) && obj.Get<Obj_Collider>()?.GetIDamageable() != null
            && Chance.Range(0f, 100f) <= 6 + 2.5f * (points - 1))
        {
            bltDamager.damage *= CriticalFactor;
            Effects.Show(Effects.Critical, obj.Position - Vector3.UnitZ);
        }
        base.OnBulletNormalCollided(obj, pos);
    }

    /// <summary>
    /// One point leaves 85% of a pause and three leave 65%, but not less than 0.05; a pause of zero
    /// or below stays as it is.
    /// </summary>
    static float Shorten(float pause, int points) => pause <= 0 ? pause : MathF.Max(LeastPause, pause * (0.85f - 0.1f * (points - 1)));
}
