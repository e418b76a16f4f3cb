using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Erases enemy bullets inside it and, once it has a damage, hurts what else it touches.</summary>
public class Physics_Laser : Component
{
    public Layer layerMask;
    public int[] revokeEfxIds = [91001, 91002, 91003];

    Damager? damager;

    public void SetDamage(float damage) => (damager ??= new Damager()).damage = damage;

    public virtual void RevokeEffect(Vector3 position) => Effects.Show(revokeEfxIds[Chance.Range(0, revokeEfxIds.Length)], position);

    public override void OnTriggerStay(Collider other)
    {
        if ((other.Object.Layer & layerMask) == 0)
            return;
        if (other.Get<IBullet>() is { } bullet && bullet.GetBulletForce() == BulletForceType.Enemy)
        {
            var place = other.Position;
            bullet.Revoke();
            RevokeEffect(place);
        }
        if (damager != null && other.Get<Obj_Collider>()?.GetIHealth() != null)
            Hits.Hurt(other, damager);
    }
}
