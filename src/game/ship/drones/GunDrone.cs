using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>A drone that fires bullets, one after another or in turns with a pause between them.</summary>
public abstract class GunDrone : Drone_Attack
{
    /// <summary>Each launches a bullet along its own angle.</summary>
    public SceneObject[] barrels = [];

    protected float shotRate, shotSpeed, turnRate, lifetime = 2;
    protected int idBlt;

    /// <summary>Bullets in a turn; 0: there are no turns.</summary>
    protected int turnNumber;

    float timeToShot, timeToTurn;
    int countTurn;
    Action<SceneObject, Vector3>? onHit;

    public override void OnPhysics()
    {
        base.OnPhysics();
        if (!isAttack || timeToTurn > Time.Now || !Time.Reached(timeToShot))
            return;
        timeToShot = Time.Now + shotRate;
        onHit ??= OnBulletCollided;
        foreach (var barrel in barrels)
            Fire(barrel);
    }

    protected virtual float AngleOf(SceneObject barrel) => barrel.Angle;

    void Fire(SceneObject barrel)
    {
        var from = barrel.Position with { Z = GameLayer.layerBullet - 0.1f };
        var bullet = Shots.Launch(idBlt, from, AngleOf(barrel), null, BulletForceType.Ally, null, targetLayer, shotSpeed, lifetime, onHit, null, false);
        if (bullet != null)
            MuzzleFlash.Show(barrel, BulletForceType.Ally);
        if (turnNumber == 0 || ++countTurn < turnNumber)
            return;
        countTurn = 0;
        timeToTurn = Time.Now + turnRate;
    }

    void OnBulletCollided(SceneObject hit, Vector3 at) => Hit(hit);
}
