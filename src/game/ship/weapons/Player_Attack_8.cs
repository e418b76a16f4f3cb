using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Blades that leave to both sides and close ahead, and a bomb each time the ship comes to the front.</summary>
public sealed class Player_Attack_8 : PulseWeapon
{
    const int Blade = 82003, SuperBlade = 82004, Bomb = 82005, Throws = 3;
    const float StartAngle = 60, BladeSpeed = 25, BombSpeed = 10, BombLife = 999, BlastRange = 6;

    static readonly List<Collider> inBlast = [];

    /// <summary>Seconds a blade lives; and by how many degrees each throw may stray.</summary>
    public float length = 0.8f, thickness = 3;

    /// <summary>Left and right.</summary>
    public SceneObject[] posAttacks = [];

    Action<SceneObject, Vector3>? onBlade, onBomb;

    public Player_Attack_8() => timeNormalAttack = 0.05f;

    // Each throw strays from the one before, and lives the shorter the farther it strays.
    protected override void NormalAttack()
    {
        onBlade ??= OnBladeHit;
        var angle = StartAngle;
        for (var i = 0; i < Throws; i++)
        {
            var stray = Chance.Range(-thickness, thickness);
            angle += stray;
            var life = length * (isSuper ? 3 : 1) - (stray + thickness) / 30;
            for (var side = 0; side < posAttacks.Length; side++)
                Throw(isSuper ? SuperBlade : Blade, posAttacks[side].Position, side == 0 ? angle : -angle, BladeSpeed, life, onBlade, false);
        }
        ShowShot();
    }

    protected override void MainCannonAttack() => Throw(Bomb, Position, 0, BombSpeed, BombLife, onBomb ??= OnBombHit, true);

    void Throw(int id, Vector3 place, float angle, float speed, float life, Action<SceneObject, Vector3> onHit, bool throughShield) =>
        Shots.Launch(id, demo ? place : place with { Z = GameLayer.layerBullet }, angle,
            null, BulletForceType.Ally, null, targetLayer, speed, life, onHit, null, throughShield);

    void OnBladeHit(SceneObject hit, Vector3 at)
    {
        damager.damage = 0.25f * PulseDamage;
        Hits.Hurt(hit, damager);
    }

    void OnBombHit(SceneObject hit, Vector3 at)
    {
        inBlast.Clear();
        Physics.AllInCircle(at.XY(), BlastRange, Layer.Enemy | Layer.Bullet, inBlast);
        foreach (var collider in inBlast)
        {
            Hits.Revoke(collider.Object);
            damager.damage = GetMainCannonDamage * (collider.Object == hit ? 1 : 0.2f);
            Hits.Hurt(collider.Object, damager);
        }
        Effects.Show(91003, at);
        VibrateCamera.ActionVibrateStatic();
    }
}
