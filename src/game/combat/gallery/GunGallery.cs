/*
 * Adds gallery scenes for guns, many of them paired with a clip, a turret, another gun or
 * fragments. Add builds the common stage and furnishes one object at the top while it is switched
 * off; there Mount sets up a preset with a gun of the wanted class, and the parts that drive it or
 * listen to it go on beside it. The area lasers go through Area instead, which puts a line of
 * light below a firing gun.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Guns that clips, turrets or other guns drive, and lasers that are areas: each alone, firing at a target.</summary>
static class GunGallery
{
    /// <summary>
    /// Fragments come from bullets that end without a hit, so those bullets must run out of time
    /// before they reach a target.
    /// </summary>
    const float Short = 0.6f;

    [Registers]
    static void Register()
    {
        Add("gun on a sweeping turret", on =>
        {
            Mount<Gun_Attack>(on, "single", GunType.Sync).allGunDatas = [new(0.12f, 0.12f, 0, 0, 4)];
            var turret = on.Add<Turret_AngleFixed_Attack>();
            (turret.parentRotate, turret.attackScript) = (on, on.Get<Gun_Attack>()!);
        });
        Add("gun that leads its clip", on =>
        {
            Mount<Gun_Attack>(on, "fan3", GunType.Sync);
            on.Add<Enemy_Sync_Attack>();
            Rigs.Build("gun", on);
        });
        Add("gun led by its clip", on =>
        {
            Mount<Gun_Attack>(on, "fan3", GunType.Sync);
            // The follower has no adapter of its own: it is released when the leader's Shoot calls
            // ReadyToShoot on each gun in the array.
            var follower = new SceneObject("follower", on) { LocalPosition = new Vector3(2, 0, 0) };
            on.Add<Enemy_Sync_Attack2>().attackFollowerScripts = [Mount<Gun_Attack>(follower, "twin", GunType.Sync)];
            Rigs.Build("gun", on);
        });
        Add("gun fired by its clip", on =>
        {
            Mount<Gun_Attack>(on, "fan5", GunType.Passive);
            // With a single set the counter stays at 0, since (0 + 1) % 1 is 0, so each Shoot
            // fires the same barrels.
            on.Add<Enemy_Passive_Attack>().allBarrels = [on.Get<Gun_Attack>()!.parentBarrels];
            Rigs.Build("gun", on, "Fire");
        });
        Add("gun that tells its owner", on =>
        {
            var lamp = new SceneObject("lamp", on) { LocalPosition = new Vector3(0, 0.9f, -0.1f) };
            var light = lamp.Add<Sprite>();
            (light.Art, light.Glow, light.Size) = (Assets.Get<Art>("effects/halo"), 1, new Vector2(1.2f));
            Mount<Gun_Attack>(on, "fan3").allGunDatas = [new(0.15f, 0.5f, 2, 2)];
            // Each magazine lights the lamp, but only the end of the round puts it out, so it
            // stays lit between the magazines of one round.
            var teller = on.Add<Enemy_Attack_Event>();
            (teller.startShootEvent, teller.stopShootEvent) = (() => lamp.SetActive(true), () => lamp.SetActive(false));
        });
        Add("gun with a random start", on => Mount<Gun_RndTime_Attack>(on, "spray"));
        Add("gun of volleys", on => Mount<Enemy_Laser_Gun>(on, "fan5"));
        // No rocket flies for the first 3 seconds, the gun's own timeDelay after each activation.
        Add("gun of aimed rockets", on => Mount<Enemy_Rocket_Attack>(on, "seeker").turnNumber = 2);
        Add("gun whose bullets fan out", on =>
        {
            Mount<Gun_Attack>(on, "single").bltLifetime = Short;
            // Five fragments from -40 in steps of 20 leave at -40, -20, 0, 20 and 40 degrees from
            // the bullet's way; a bullet at 180 gives 140 to 220.
            var fragments = on.Add<Bullet_Attack>();
            (fragments.numberFragment, fragments.angleStart, fragments.angleStep, fragments.targetLayer) = (5, -40, 20, Layer.Player);
        });
        Add("gun whose bullets burst", on =>
        {
            Mount<Machine_Gun_Attack>(on, "fan3").bulletLifetime = Short;
            // The gun has to be there first, because Burst_Fragments looks for it in OnCreate. The
            // count is 6 by default, but the speed starts at 0 and must be set.
            var fragments = on.Add<Burst_Fragments>();
            (fragments.bltSpeed, fragments.targetLayer) = (5, Layer.Player);
        });
        Add("gun whose spray bursts", on => Mount<Gun_BurstWhenDestroy>(on, "single").bltLifetime = Short);
        Add("gun that starts another", on =>
        {
            var second = new SceneObject("second", on) { LocalPosition = new Vector3(2.5f, 0, 0) };
            var burst = on.Add<MB6_GunBurst>();
            (burst.gunEvent, burst.gunAction) = (Mount<Gun_Attack>(on, "single"), Mount<Gun_Attack>(second, "fan5", GunType.Sync));
            burst.gunEvent.bltLifetime = Short;
        });
        Gallery.Add("laser that erases bullets", () => Area(on => on.Add<Physics_Laser>().layerMask = Layer.Bullet));
        Gallery.Add("laser that destroys", () => Area(on => on.Add<Laser_Physics>().layerMask = Layer.Enemy));
    }

    static void Add(string name, Action<SceneObject> furnish) => Gallery.Add(name, () =>
    {
        CombatGallery.Build();
        CombatGallery.Add(CombatGallery.top, 0, furnish);
    });

    /// <summary>
    /// Keep to one T on each object, since the new gun is found again by its class alone.
    /// </summary>
    static T Mount<T>(SceneObject on, string preset, GunType type = GunType.Auto) where T : Component, new()
    {
        GunPresets.Mount(preset, on, type, kind: one => one.Add<T>());
        return on.Get<T>()!;
    }

    // A glimmering line across the field, with a gun above it.
    static void Area(Action<SceneObject> furnish)
    {
        CombatGallery.Build();
        // This gun supplies the bullets to erase. For the laser that works on enemies, the middle
        // target at Y 3 stands right in the line.
        CombatGallery.Add(CombatGallery.top, 0, on => GunPresets.Mount("fan5", on));
        CombatGallery.Add(new Vector3(0, 3, GameLayer.layerBullet), 0, on =>
        {
            // The box matches the light drawn below, 9 wide from -4.5 to 4.5 and 0.5 high. Change
            // both together, or the laser works where nothing shines.
            on.Add<BoxCollider>().Size = new Vector2(9, 0.5f);
            furnish(on);
            var line = on.Add<Line>();
            (line.Art, line.Local, line.Width, line.Glow) = (Assets.Get<Art>("beams/player"), true, 0.5f, 1);
            line.Points.AddRange([new Vector3(-4.5f, 0, 0), new Vector3(4.5f, 0, 0)]);
            on.Add<AutoLaser>().line = line;
            Rigs.Build("glimmer", on);
        });
    }
}
