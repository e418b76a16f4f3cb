/*
 * Makes a plain enemy special: each action gets the EnemyParts that EnemyBuilder has filled and
 * adds components or changes those already there. Rows list the actions in EnemyKind.Extras, and
 * they run in that order after the guns are mounted. Some methods are the action themselves;
 * others take settings and return it. EnemyKind.IsLethal searches a row for Lethal itself, so a
 * lambda wrapped around it would not be found.
 */
using Quorvane.Bosses;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>What single rows of the cast add to an enemy.</summary>
static class EnemyExtras
{
    const int BigCoin = 70002;

    // Before the run makes them stronger: what hurts once, and what hurts in every physics step or with every particle.
    const float FragmentDamage = 240, BlowDamage = 350, StepDamage = 15;

    public static void Shake(EnemyParts enemy) => enemy.Root.Add<Enemy_CameraVibrate>();
    public static void Gold(EnemyParts enemy) => enemy.Root.Add<Enemy_DropGold>();
    public static void Coin(EnemyParts enemy) => enemy.Root.Add<Enemy_ExplosiveItem>().idItem = BigCoin;
    public static void Bomb(EnemyParts enemy) => enemy.Root.Add<Enemy_BombDie>();
    public static void Carrier(EnemyParts enemy) => enemy.Root.Add<Enemy_SpawnChilds>();

    /// <summary>Touching it costs the ship nothing.</summary>
    public static void Harmless(EnemyParts enemy) => enemy.Body.Tag = Tag.Boss;

    /// <summary>Bumping into it hurts, but no more than a bullet or two, however much it can take.</summary>
    public static void Bump(EnemyParts enemy)
    {
        Harmless(enemy);
        // The box covers 60 percent of the drawing each way and costs BlowDamage on entry; the 0
        // keeps it from costing more while the ship stays inside.
        AddHazard(enemy.Body, SizeOf(enemy) * 0.6f, BlowDamage, 0);
    }

    /// <summary>A supply has no body to hit; the ship opens it by staying near.</summary>
    public static void Supply(EnemyParts enemy)
    {
        var (root, body) = (enemy.Root, enemy.Body);
        body.Get<Collider>()!.Enabled = false;
        root.Get<Enemy_Physics>()!.autoCacheColliders = false;
        root.Get<Enemy_Datas>()!.StartHealthPoint = 1;
        // Its way must not turn the crate, which spins by itself.
        root.Get<Enemy_Movement>()!.parentRotate = new SceneObject("heading", root);

        root.Add<Sub_Supply>();
        var supply = root.Add<Supply_Controller>();
        supply.lineRenderer = root.Add<BeamLine>();
        supply.rotateScript = body.Add<Rotate>();
        supply.rotateScript.speedRotate = 25;
        var ring = Rigs.Build("crate", body).Node("ring");
        supply.anim = body.Get<Animator>()!;
        Ring(ring, Palette.Cyan.WithAlpha(0.25f));
        // The fill hangs under the dim ring, which stays as its track; only the fill goes to the
        // controller as the loader.
        supply.circleLoader = Ring(new SceneObject("fill", ring), Palette.Cyan);
        supply.circleLoader.FillMode = FillMode.Ring;

        static Sprite Ring(SceneObject on, Color color)
        {
            var ring = on.Add<Sprite>();
            (ring.Art, ring.Color, ring.Size, ring.FlipX) = (Assets.Get<Art>("ui/timer-ring"), color, new Vector2(2.1f), true);
            return ring;
        }
    }

    public static void Burst(EnemyParts enemy) => AddFragments<Enemy_BurstBulletWhenDie>(enemy, 6);

    public static void Helicopter(EnemyParts enemy)
    {
        enemy.Root.Get<Enemy_Movement>()!.typeMoveEnded = Enemy_Movement.TypeMoveEnded.Event;
        var helicopter = enemy.Root.Add<Enemy_Helicopter>();
        helicopter.rotateScript = AimWith(enemy);
        // The row must have at least one gun, or the index throws. If that gun has no Gun_Attack,
        // attackScript becomes null.
        helicopter.attackScript = enemy.Guns[0].Get<Gun_Attack>();
        var noise = enemy.Root.Add<Enemy_Noise>();
        (noise.sounds, noise.loop, noise.timeLoop) = ([AllClipName.Sfx_Helicoper], true, new Vector2(2, 2));
    }

    public static Action<EnemyParts> Rocket(TypeRocket type) => enemy =>
    {
        var rocket = enemy.Root.Add<Enemy_Rocket>();
        rocket.typeRocket = type;
        rocket.movementScript = enemy.Root.Get<Enemy_Movement>()!;
        rocket.lookatPlayerScript = AimWith(enemy);
    };

    public static void Jelly(EnemyParts enemy)
    {
        // Slow enough to be shot or outflown; what hurts is its burst.
        Harmless(enemy);
        var jelly = Hunt<Jellyfish>(enemy);
        (jelly.spdStart, jelly.spdMax, jelly.spdPlus, jelly.radius, jelly.dmg) = (1.6f, 3, 0.002f, 1.6f, BlowDamage);
        jelly.col = enemy.Body.Get<Collider>()!;
        jelly.anim = Animate(enemy, "jelly");
    }

    public static void Volt(EnemyParts enemy)
    {
        // Rammed it would burst before it could shock.
        Harmless(enemy);
        var volt = Hunt<Jellyfish_Electric>(enemy);
        volt.col = enemy.Body.Get<Collider>();
        volt.anim = Animate(enemy, "volt");
    }

    public static void Kamikaze(EnemyParts enemy)
    {
        // The other three hunters call Harmless, while this one keeps the tag the builder chose.
        // Its fragments are handed to the burster, whereas Burst adds a component that is linked
        // to nothing here.
        var burster = Hunt<Enemy_DestroyAttack>(enemy);
        (burster.anim, burster.radius, burster.fragments) = (Animate(enemy, "burster"), 8, AddFragments<Fragments>(enemy, 4));
    }

    /// <summary>It wakes slowly enough for a ship that turns away at once.</summary>
    public static void Sleeper(EnemyParts enemy)
    {
        Harmless(enemy);
        var mine = Hunt<Mine>(enemy);
        (mine.spdStart, mine.spdMax, mine.spdPlus, mine.dmg) = (2, 7, 0.08f, BlowDamage);
    }

    /// <summary>A shield in front that opens from time to time.</summary>
    public static void Plate(EnemyParts enemy)
    {
        // Shield_Events goes on the plate's parent and gets the plate. Cover hands that parent to
        // the gun instead, so its first gun must have an OnOffShield_Attack.
        var shield = AddPlate(enemy, "Guard");
        shield.Parent!.Add<Shield_Events>().shield1 = shield;
    }

    /// <summary>The same shield, which opens only while the gun behind it fires.</summary>
    public static void Cover(EnemyParts enemy) =>
        enemy.Guns[0].Get<OnOffShield_Attack>()!.shieldObject = AddPlate(enemy, "Close").Parent;

    /// <summary>Touching it is the end of most ships.</summary>
    public static void Lethal(EnemyParts enemy) => AddHazard(enemy.Body, SizeOf(enemy) * 0.8f, RammedShip.LethalDamage, RammedShip.LethalDamage);

    /// <summary>
    /// The share applies to both sides: 0.5 of a 2 by 1 drawing gives a 1 by 0.5 box, at the
    /// default costs of AddHazard.
    /// </summary>
    public static Action<EnemyParts> Hazard(float share) => enemy => AddHazard(enemy.Body, SizeOf(enemy) * share);

    /// <summary>
    /// Whatever hangs under the body turns too, guns and hazard boxes included, while the root and
    /// its health bar do not.
    /// </summary>
    public static Action<EnemyParts> Spin(float speed) => enemy => enemy.Body.Add<Rotate>().speedRotate = speed;

    /// <summary>Swings from side to side.</summary>
    public static Action<EnemyParts> Swing(float reach, float period) => enemy =>
    {
        var sway = enemy.Body.Add<Sway>();
        (sway.reach, sway.period) = (reach, period);
    };

    /// <summary>Breaks, or is broken, when it runs into another solid one.</summary>
    public static void Solid(EnemyParts enemy)
    {
        var collider = enemy.Body.Get<Collider>()!;
        (collider.IsTrigger, collider.Hears) = (false, Layer.Enemy);
        enemy.Body.Add<Enemy_Collision>();
    }

    public static void Roll(EnemyParts enemy)
    {
        enemy.Root.Add<Downhill>();
        enemy.Body.Add<Rotate>().speedRotate = 110;
    }

    public static void SlideAside(EnemyParts enemy) => Shuttle(enemy, new Vector2(2.6f, 0), 1.2f, 1.6f);

    public static void Thrust(EnemyParts enemy)
    {
        Shuttle(enemy, new Vector2(0, -2.4f), 0.25f, 1.4f);
        // The box hangs under the body, so it strikes along with the thrust.
        AddHazard(enemy.Body, SizeOf(enemy) * 0.8f);
    }

    /// <summary>The other jaw comes from the far side.</summary>
    public static void Jaws(EnemyParts enemy)
    {
        Shuttle(enemy, new Vector2(1.3f, 0), 0.3f, 1.5f);
        AddHazard(enemy.Body, SizeOf(enemy) * 0.8f);
        // The middles are 4.8 apart and each jaw goes 1.3 inward, so they close to 4.8 - 2.6 =
        // 2.2. Way and times must mirror the body's shuttle above, or the jaws fall out of step.
        // This one hangs under the root, because under the body it would be carried along by that
        // shuttle.
        var other = new SceneObject("jaw", enemy.Root) { LocalPosition = new Vector3(4.8f, 0, 0), Layer = Layer.Default };
        other.Add<Sprite>().Art = enemy.Body.Get<Sprite>()!.Art;
        AddHazard(other, SizeOf(enemy) * 0.8f);
        var shuttle = other.Add<Shuttle>();
        (shuttle.way, shuttle.moveTime, shuttle.restTime) = (new Vector2(-1.3f, 0), 0.3f, 1.5f);
    }

    public static void Blades(EnemyParts enemy)
    {
        // They turn slowly at first, so that one sees where they will reach.
        var start = enemy.Body.Add<Enemy_Rotate>();
        (start.rotateScript, start.speed) = (enemy.Body.Add<Rotate>(), 80);
        start.rotateScript.speedRotate = 25;
        // Two long boxes cross in the middle as a plus, leaving the corners between the blades
        // free. Their sizes are not taken from the drawing, so a picture with other blades needs
        // other numbers.
        AddHazard(enemy.Body, new Vector2(2.9f, 0.35f));
        AddHazard(enemy.Body, new Vector2(0.35f, 2.9f));
    }

    /// <summary>
    /// The beam runs from the middle of the body to 4.4 units on its right, on for 2 and off for 2.
    /// Arc is shorter and rests longer than it burns.
    /// </summary>
    public static void Fence(EnemyParts enemy) => AddLaser(enemy.Body, new Vector2(4.4f, 0), 2, 2);
    public static void Arc(EnemyParts enemy) => AddLaser(enemy.Body, new Vector2(3, 0), 1, 1.6f);

    public static void TurningLaser(EnemyParts enemy)
    {
        enemy.Body.Add<Rotate>().speedRotate = 30;
        AddLaser(enemy.Body, new Vector2(0, -7), 3, 1.5f);
    }

    public static void Vent(EnemyParts enemy)
    {
        // The nozzle hangs under the body and follows its turns; Flamer_Attack sits on the root
        // and reaches the flames through flameParticles.
        var nozzle = new SceneObject("flame", enemy.Body) { LocalPosition = new Vector3(0, -0.5f, -0.1f), LocalAngle = 180, Layer = Layer.Default };
        ParticleJets.Add(nozzle, Layer.Player, 7);
        var flamer = enemy.Root.Add<Flamer_Attack>();
        (flamer.flameParticles, flamer.fireDamage) = ([nozzle.Add<FlameParticles>()], StepDamage);
        nozzle.Add<Puffs>();
    }

    /// <summary>
    /// Size of the drawing before the row's scale, or a unit square without art. Boxes under the
    /// body need no factor, as the body carries the scale: 2 wide at scale 1.5 becomes 3.
    /// </summary>
    static Vector2 SizeOf(EnemyParts enemy) => enemy.Body.Get<Sprite>()!.Art?.Size ?? Vector2.One;

    /// <summary>
    /// Sits on the root but turns the body, and the guns with it; an aimed gun from EnemyBuilder
    /// turns only itself.
    /// </summary>
    static Enemy_LookAtPlayer AimWith(EnemyParts enemy)
    {
        var aimer = enemy.Root.Add<Enemy_LookAtPlayer>();
        aimer.parentRotate = enemy.Body;
        return aimer;
    }

    static T AddFragments<T>(EnemyParts enemy, float speed) where T : Fragments, new()
    {
        var fragments = enemy.Root.Add<T>();
        (fragments.bltSpeed, fragments.bulletLifetime, fragments.damage, fragments.targetLayer) = (speed, 2, FragmentDamage, Layer.Player);
        return fragments;
    }

    /// <summary>
    /// The hunter sits on the body but moves the root; moving the body alone would leave the health
    /// bar behind.
    /// </summary>
    static T Hunt<T>(EnemyParts enemy) where T : ShipHunter, new()
    {
        var hunter = enemy.Body.Add<T>();
        hunter.parentMove = enemy.Root;
        return hunter;
    }

    static Animator Animate(EnemyParts enemy, string rig)
    {
        // The rig comes first, because the Animator is then fetched from the body and nothing else
        // here adds one.
        Rigs.Build(rig, enemy.Body);
        return enemy.Body.Get<Animator>()!;
    }

    /// <summary>
    /// Moves the body within the enemy, so the root keeps its own course.
    /// </summary>
    static void Shuttle(EnemyParts enemy, Vector2 way, float moveTime, float restTime)
    {
        var shuttle = enemy.Body.Add<Shuttle>();
        (shuttle.way, shuttle.moveTime, shuttle.restTime) = (way, moveTime, restTime);
    }

    /// <param name="clip">What it does from each activation on.</param>
    static Shield_Sub AddPlate(EnemyParts enemy, string clip)
    {
        // The lower edge is at half the height, so 0.62 puts the plate just beyond it: for a
        // drawing 2 high, at -1.24 with the edge at -1.
        var holder = new SceneObject("shield", enemy.Body) { LocalPosition = new Vector3(0, -0.62f * SizeOf(enemy).Y, -0.02f) };
        var plate = Rigs.Build("plate", holder, clip).Node("plate");
        (plate.Layer, plate.Tag) = (Layer.Enemy, Tag.Shield);
        plate.Add<BoxCollider>().Size = new Vector2(2.6f, 0.5f);
        // The body's Obj_Collider names the enemy's root; this one names the plate, which carries
        // the Shield_Sub.
        plate.Add<Obj_Collider>().rootTransform = plate;
        var shield = plate.Add<Shield_Sub>();
        // Without a flash node objHit stays null, and the next line adds nothing.
        shield.objHit = plate.Find("flash");
        shield.objHit?.Add<Afterglow>();
        return shield;
    }

    static void AddLaser(SceneObject on, Vector2 to, float timeOn, float timeOff)
    {
        // Both ends are children of the laser's object, so the beam moves and turns with whatever
        // it hangs on. It starts switched off.
        var laser = new SceneObject("laser", on) { Layer = Layer.Default }.Add<Laser>();
        laser.pointA = new SceneObject("from", laser.Object);
        laser.pointB = new SceneObject("to", laser.Object) { LocalPosition = to.WithZ() };
        (laser.timeOn, laser.timeOff, laser.laserActived, laser.dmg) = (timeOn, timeOff, false, StepDamage);
    }

    /// <summary>
    /// Each call makes a child of its own, so one body can carry several boxes, as Blades needs.
    /// </summary>
    static void AddHazard(SceneObject on, Vector2 size, float enterDamage = BlowDamage, float stayDamage = StepDamage) =>
        Hazards.AddBox(new SceneObject("hazard", on), size, new Hazards.Cost(enterDamage, stayDamage));
}
