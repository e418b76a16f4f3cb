/*
 * Fills the gallery with named scenes of weapons, effects and droids at work, from single shots to
 * a whole battle. Registering hands over a delegate for each name; when one runs, it calls Build
 * for the backdrop and the practice targets, and then either lets Repeat act again and again or
 * hangs a weapon in the scene through Add. Build has to come first, because it sets the player
 * that several scenes aim at. GunGallery uses Build, Add and the upper place too.
 */
using Quorvane.Core;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>Every bullet, gun, beam, effect and droid alone, firing at a target.</summary>
static class CombatGallery
{
    /// <summary>
    /// Enemy weapons stand at the top and the ship's at the bottom. Bullets fired from here keep X
    /// and Y but take the bullets' own Z.
    /// </summary>
    public static readonly Vector3 top = new(0, 6.5f, GameLayer.layerEnemy), bottom = new(0, -6, 0);

    [Registers]
    static void Register()
    {
        // Each pass of the loop has its own variable, so a scene that runs later still fires the
        // kind it was named for.
        foreach (var kind in BulletKinds.Ally)
            Gallery.Add("bullet " + kind.Id, () => FireAlly(kind.Id));
        foreach (var kind in BulletKinds.Enemy)
            Gallery.Add($"bullet {kind.Id} {kind.Art}", () => FireEnemy(kind.Id));
        foreach (var gun in GunPresets.Names)
            Gallery.Add("gun " + gun, () => Gun(gun));
        foreach (var effect in EffectKinds.Ids)
            Gallery.Add("effect " + effect, () => ShowAgain(1.2f, () => Effects.Show(effect, Vector3.Zero)));
        foreach (var droid in (int[])[101, 102, 103])
            Gallery.Add("droid " + droid, () => Droid(droid));
        Gallery.Add("beam", () => Beam(BeamType.Single, 90));
        Gallery.Add("beam bouncing", () => Beam(BeamType.Reflex, 60));
        Gallery.Add("beam of a boss", () => BossBeam(null));
        Gallery.Add("laser", BlinkingLaser);
        Gallery.Add("falling laser", () => ShowAgain(5, () => PoolingManager.GetObject(90042, new Vector3(-2, 10, GameLayer.layerBullet))?.SetActive(true)));
        Gallery.Add("plasma jet", Jet);
        Gallery.Add("beam that flashes once", Flash);
        Gallery.Add("beam of a boss that stops at its target", () => BossBeam(target => Hits.Hurt(target, new Damager(1))));
        Gallery.Add("beam of a boss that goes through", () => BossBeam(target => Hits.Hurt(target, new Damager(1)), through: true));
        Gallery.Add("lightning", Lightnings);
        Gallery.Add("battle", Battle);
    }

    static void ShowAgain(float pause, Action show)
    {
        Build();
        Repeat(pause, show);
    }

    static void FireAlly(int id)
    {
        Build();
        // Angle 0 sends the bullet up from the bottom to the targets. Two kinds get a longer
        // pause; at a steady 30 for its 4 seconds, a bullet could fly 120 units, far past the
        // targets.
        Repeat(id is 80152 or 80160 ? 1.6f : 0.5f, () =>
            Shots.Launch(id, bottom with { Z = GameLayer.layerBullet }, 0, null, BulletForceType.Ally, null, Layer.Enemy, SpeedOf(id), 4, null, null, false));
    }

    static float SpeedOf(int id) => id switch { 80152 or 80153 => 60, >= 82001 and <= 82006 => 15, _ => 30 };

    static void FireEnemy(int id)
    {
        Build();
        Repeat(0.8f, () =>
        {
            // 180 points straight down, so the bullets leave at 150, 180 and 210, a fan around the
            // ship's place.
            for (var angle = 150; angle <= 210; angle += 30)
            {
                var from = top with { Z = GameLayer.layerBullet };
                var bullet = Shots.Launch(id, from, angle, null, BulletForceType.Enemy, GP_Datas.Instance.player, Layer.Player, 6, 5, null, null, false);
                // Bullets with an IBulletSword need this second step after their launch; a null
                // bullet or one of another kind passes without it.
                bullet?.Get<IBulletSword>()?.SwordLaunch();
            }
        });
    }

    static void Gun(string preset)
    {
        Build();
        Mount(preset, top);
    }

    static void Droid(int id)
    {
        Build();
        // The droid starts at Y -11, five units below the ship's place, and has 25 seconds before
        // the next one comes.
        Repeat(25, () => PoolingManager.GetObject(id, new Vector3(0, -11, 0))?.SetActive(true));
    }

    static void Beam(BeamType type, float angle)
    {
        Build();
        // Here 90 points up at the targets, where a bullet takes 0. The 60 of the bouncing beam
        // tilts it 30 degrees to the side.
        Add(bottom, angle, on =>
        {
            var beam = on.Add<Beam>();
            (beam.beamType, beam.layerMask, beam.impactCallback) = (type, Layer.Enemy, target => Hits.Hurt(target, new Damager(1)));
        });
    }

    static void Flash()
    {
        Build();
        Add(bottom, 90, on =>
        {
            var beam = on.Add<Beam>();
            (beam.layerMask, beam.impactCallback) = (Layer.Enemy, target => Hits.Hurt(target, new Damager(1)));
            (beam.OneShot, beam.BeamFrames) = (true, [Assets.Get<Art>("effects/beam")!, Assets.Get<Art>("effects/arc")!]);
            // Switching over every 0.6 seconds gives one flash every 1.2 seconds. The repeater is
            // no child of the beam, so it keeps running and can switch the beam on again.
            Repeat(0.6f, () => on.SetActive(!on.ActiveSelf));
        });
    }

    static void BossBeam(Action<SceneObject>? onImpact, bool through = false)
    {
        Build();
        Add(top, -90, on => on.With<BossLaser>(laser => (laser.impactCallback, laser.Through) = (onImpact, through)));
    }

    static void Lightnings()
    {
        Build();
        var ball = Templates.Make(LightningKinds.Ball)!;
        var strike = Templates.Make(LightningKinds.Strike, null, false)!;
        Repeat(1, () =>
        {
            strike.SetActive(true);
            strike.Get<LightningPlayer4>()!.Attack(GP_Datas.Instance.player, ball, null);
        });
    }

    static void BlinkingLaser()
    {
        Build();
        Add(Vector3.Zero, 0, on =>
        {
            var laser = on.Add<Laser>();
            // The parent stands at the origin with angle 0, so these local places are also places
            // in the scene: a slanting line from (-4, 3) to (4, -6).
            laser.pointA = new SceneObject("a", on) { LocalPosition = new Vector3(-4, 3, 0) };
            laser.pointB = new SceneObject("b", on) { LocalPosition = new Vector3(4, -6, 0) };
            (laser.timeOn, laser.timeOff) = (2, 2);
        });
    }

    static void Jet()
    {
        Build();
        Add(top, 180, on =>
        {
            var jet = on.Add<Plasma_Gun>();
            jet.flameParticle = ParticleJets.Add(on, Layer.Player);
            jet.flameParticles = on.Add<FlameParticles>();
        });
    }

    // As much at once as a fight ever shows.
    static void Battle()
    {
        Build();
        // The guns stand two units apart, at X -4, -2, 0, 2 and 4.
        var x = -4f;
        foreach (var gun in (string[])["fan5", "ring", "stream", "spray", "bounce"])
        {
            Mount(gun, new Vector3(x, 7, GameLayer.layerEnemy));
            x += 2;
        }
        Repeat(0.12f, () =>
        {
            foreach (var side in (float[])[-0.5f, 0.5f])
                Shots.Launch(80007, new Vector3(side, -5.5f, GameLayer.layerBullet), 0, null, BulletForceType.Ally, null, Layer.Enemy, 30, 2, null, null,
                    false);
        });
        Repeat(0.7f, () => Effects.Show(91009, new Vector3(Chance.Range(-4f, 4f), Chance.Range(0f, 7f), 7)));
    }

    public static void Build()
    {
        SceneParts.Add();
        var ground = new SceneObject("ground") { Position = new Vector3(0, 0, 50) }.Add<Sprite>();
        (ground.Art, ground.Size) = (Assets.Get<Art>("terrain/harbour/far"), new Vector2(19.2f));
        // Needed before any weapon acts: FireEnemy, Lightnings and the rocket gun of the other
        // gallery read this player as their target.
        GP_Datas.Instance.player = PracticeTarget.Put(bottom.X, bottom.Y, "ships/10001/portrait", isShip: true);
        // The outer targets stand a little higher: 3 + 3 / 3 = 4 at X -3 and 3, against 3 in the
        // middle.
        foreach (var x in (float[])[-3, 0, 3])
            PracticeTarget.Put(x, 3 + MathF.Abs(x) / 3);
    }

    static void Mount(string preset, Vector3 place) => Add(place, 0, on => GunPresets.Mount(preset, on));

    /// <summary>
    /// The object is off while furnish runs, so its parts find their settings and neighbours
    /// complete when it is switched on. Bullet_Attack, for one, looks for its gun in OnEnable and
    /// would miss one mounted later.
    /// </summary>
    public static void Add(Vector3 place, float angle, Action<SceneObject> furnish)
    {
        var made = new SceneObject("weapon") { Position = place, Angle = angle };
        made.SetActive(false);
        furnish(made);
        made.SetActive(true);
    }

    /// <summary>
    /// The act runs in physics steps: first without a wait, as the repeater's due time starts at 0,
    /// then each time after at least the pause.
    /// </summary>
    public static void Repeat(float pause, Action act)
    {
        var repeater = new SceneObject("repeater").Add<Repeater>();
        (repeater.pause, repeater.act) = (pause, act);
    }
}
