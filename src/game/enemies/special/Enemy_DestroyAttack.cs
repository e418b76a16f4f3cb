using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>Swells when the ship is near enough, and bursts into a ring of bullets.</summary>
public sealed class Enemy_DestroyAttack : ShipHunter
{
    const int Stray = 10, MoreFragments = 3;
    const float MoreSpeed = 4;

    [Plays("Die", ends: nameof(Attack))] public Animator anim = null!;
    public int idFragment = 81012, numberFragment = 6;
    public float bltDamage = 400, bltChildSpeed = 6, bltChildLifetime = 2;
    public Layer targetLayer = Layer.Player;

    readonly Damager bltDamager = new();
    Action<SceneObject, Vector3>? collided;
    bool isAttack;

    public Enemy_DestroyAttack() => radius = 12;

    public override void OnEnable() => isAttack = false;

    public override void OnFrame()
    {
        if (isAttack || Time.Scale == 0)
            return;
        if (IsOutside)
        {
            // Those that are still on their way in come from far above.
            if (parentMove.Position.Y < border.W)
                Leave();
        }
        else if (HasTarget && Distance < radius)
        {
            anim.Trigger("Die");
            isAttack = true;
        }
    }

    /// <summary>The end of its death clip.</summary>
    public void Attack()
    {
        bltDamager.damage = Enemy_Get_Datas.GetDamagePowered(bltDamage);
        var n = Chance.Range(numberFragment, numberFragment + MoreFragments + 1);
        for (var i = 0; i < n; i++)
            Shots.Launch(idFragment, parentMove.Position with { Z = GameLayer.layerBullet }, 360f / n * i + Chance.Range(-Stray, Stray), null,
                BulletForceType.Enemy, null, targetLayer, Chance.Range(bltChildSpeed, bltChildSpeed + MoreSpeed), bltChildLifetime,
                collided ??= OnBulletNormalCollided, null, false);
        parentMove.Get<Enemy_Destroy>()!.Destroy(DestroyType.WhenDie);
    }

    void OnBulletNormalCollided(SceneObject obj, Vector3 pos) => Hits.Hurt(obj, bltDamager);
}
