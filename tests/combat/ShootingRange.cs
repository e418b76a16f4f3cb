/*
 * Gives combat tests a ready field: the constructor builds the host, the pool and the ship, Fire
 * launches a bullet whose callbacks raise the two counts, and Run moves the game on frame by
 * frame.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Combat;

/// <summary>An empty field with a pool and a ship's place, and a count of what the shots of a test report.</summary>
sealed class ShootingRange
{
    public readonly Host host;
    public readonly SceneObject ship;
    public int hits, ends;

    public ShootingRange()
    {
        host = new Host(new HostOptions { Setup = Game.Setup });
        new SceneObject("pool").Add<PoolingManager>();
        ship = new SceneObject("ship") { Position = new Vector3(0, -6, 0) };
        GP_Datas.Instance.player = ship;
        Enemy_Get_Datas.numberObjGetSpeed = 0;
    }

    /// <summary>
    /// The force also picks the layer to hit: an ally's shot looks for Layer.Enemy, one of another
    /// force for Layer.Player.
    /// </summary>
    public Bullet_Object Fire(int id, Vector2 from, float angle, float speed, float life = 5, BulletForceType force = BulletForceType.Ally,
        bool throughShield = false, SceneObject? target = null) =>
        Shots.Launch(id, from.WithZ(), angle, null, force, target, force == BulletForceType.Ally ? Layer.Enemy : Layer.Player, speed, life,
            (_, _) => hits++, (_, _) => ends++, throughShield)!.Get<Bullet_Object>()!;

    public void Run(float seconds)
    {
        // Taking off 0.01 keeps a product that rounding leaves just above a whole number from
        // costing one more frame; 1 second gives i < 59.99, so 60 frames.
        for (var i = 0; i < seconds * 60 - 0.01f; i++)
            host.Frame();
    }

    public void ExpectNoErrors() => Assert.Equal([], Log.Errors);
}
