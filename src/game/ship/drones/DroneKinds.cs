/*
 * Registers a template for each drone id, whose builder puts the drone together when it is called.
 * Build makes the root and the part that turns, lets Gun or Laser add the weapon to them, then
 * fills in the fields that Drone_Attack declares and adds flame and shield. AddBeam makes the
 * laser's beam and can be used from outside as well.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Ship;

/// <summary>All drones by id, with the weapon that each carries.</summary>
static class DroneKinds
{
    const string Path = "Prefabs/Drones/Drone_";
    const float Tip = 0.36f, SearchRange = 12, BeamSize = 0.7f;

    static readonly Color shield = Color.Hex("5CE3FF");

    /// <summary>
    /// Several ids share a weapon class, such as 20001 and 20006; the id still picks the body art
    /// and the base damage.
    /// </summary>
    static readonly (int Id, Func<SceneObject, SceneObject, Drone_Attack> Weapon)[] all =
    [
        (20001, Gun<Drone_Attack1>),
        (20002, Gun<Drone_Attack1_1>),
        (20003, Gun<Drone_Attack3>),
        (20004, Laser),
        (20005, Gun<Drone_Attack5>),
        (20006, Gun<Drone_Attack1>),
        (20007, Gun<Drone_Attack3>),
        (20008, Laser),
        (20009, Gun<Drone_Attack5>),
    ];

    [Registers]
    static void Register()
    {
        foreach (var (id, weapon) in all)
            Templates.Add(Path + id, () => Build(id, weapon));
    }

    static SceneObject Build(int id, Func<SceneObject, SceneObject, Drone_Attack> weapon)
    {
        var root = new SceneObject("Drone_" + id) { Layer = Layer.Default };
        root.Add<SortGroup>();
        root.Add<Drone_LerpStart>();

        var turning = new SceneObject("turning", root);
        var body = turning.Add<Sprite>();
        (body.Art, body.Order) = (Assets.Get<Art>($"drones/{id}/body"), 1);
        // The weapon hangs its barrel or beam under turning, so that part must exist by now. The
        // search range of 12 then replaces the default of 5.
        var attack = weapon(root, turning);
        (attack.id, attack.parentRotate, attack.checkRange) = (id, turning, SearchRange);

        if (Host.HasPicture)
            Shadow.Cast(root, turning);

        var engine = new SceneObject("engine", root) { LocalPosition = new Vector3(0, -0.24f, 0), Scale = new Vector2(0.45f) };
        var flame = new SceneObject("flame", engine).Add<Sprite>();
        (flame.Art, flame.Glow) = (Assets.Get<Art>("effects/flame"), 0.6f);
        flame.Add<ShipFlame>().nozzle = 0;

        attack.shieldObject = new SceneObject("shield", root) { Scale = new Vector2(0.5f) };
        var cells = attack.shieldObject.Add<Sprite>();
        (cells.Art, cells.Glow, cells.Color, cells.Order) = (Assets.Get<Art>("effects/shield"), 1, shield.WithAlpha(0.5f), 2);
        attack.shieldObject.Add<CircleCollider>().Radius = 1.22f;
        attack.shieldObject.Add<BulletBreaker>().layerMask = Layer.Bullet;
        // Stays hidden unless Drone_Attack.OnStart finds the GuardedDrones ability in the run.
        attack.shieldObject.SetActive(false);
        return root;
    }

    static Drone_Attack Gun<T>(SceneObject root, SceneObject turning) where T : GunDrone, new()
    {
        var gun = root.Add<T>();
        // As a child of turning, the barrel swings with the aim, 0.36 ahead of the pivot.
        gun.barrels = [new SceneObject("barrel", turning) { LocalPosition = new Vector3(0, Tip, 0) }];
        return gun;
    }

    static Drone_Attack Laser(SceneObject root, SceneObject turning)
    {
        var laser = root.Add<Drone_Attack4>();
        laser.parentWeapon = new SceneObject("weapon", turning) { LocalPosition = new Vector3(0, Tip, 0) };
        // Off until Drone_Attack4 has turned to the first stop of its sweep.
        laser.parentWeapon.SetActive(false);
        AddBeam(laser.parentWeapon, BeamSize);
        return laser;
    }

    /// <summary>A beam that shoots ahead; by itself it would point to the right.</summary>
    public static Beam AddBeam(SceneObject on, float size)
    {
        var beam = new SceneObject("beam", on) { LocalAngle = 90 }.Add<Beam>();
        (beam.layerMask, beam.beamSize) = (Layer.Enemy, size);
        return beam;
    }
}
