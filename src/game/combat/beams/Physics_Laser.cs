using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Erases enemy bullets inside it and, once it has a damage, hurts what else it touches.</summary>
public class Physics_Laser : BulletBreaker
{
    Damager? damager;

    public Physics_Laser() => revokeEfxIds = [91001, 91002, 91003];

    public void SetDamage(float damage) => (damager ??= new Damager()).damage = damage;

    protected override void Touch(SceneObject touched)
    {
        if (damager != null && touched.Get<Obj_Collider>()?.GetIHealth() != null)
            Hits.Hurt(touched, damager);
    }
}
