/*
 * Checks single enemies, barriers and paths on a Battlefield, from being taken out of the pool to
 * being put back. Most tests take an object by id, give it a place, a path or waypoints, let some
 * time pass and read its state. Several then take the same id again: the pool hands back the same
 * object, so whatever the first life changed must have been reset. A few tests need no enemy and
 * ask Enemy_Health or a path directly.
 */
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Tests.Enemies;

[Collection("Host")]
public class EnemyTests
{
    const int Dart = 30003;

    readonly Battlefield field = new();

    static Trellmark Line(params Vector2[] places)
    {
        var path = new SceneObject("path").Add<Trellmark>();
        path.bezierPath = BezierPath.Through(places);
        return path;
    }

    [Fact]
    public void The_slowest_child_of_a_carrier_does_not_crawl_out_of_the_picture()
    {
        var cruiser = field.Take(Cast.Find("cruiser")!.Id);
        cruiser.Get<IPathFromObjects>()!.SetWaypoints([new(0, -12), new(0, 1), new(0, -12)]);
        field.Run(16);
        // Reaching the end of the waypoints puts the cruiser away; 16 seconds have to be enough
        // even for this slow one.
        Assert.False(cruiser.ActiveInTree);
    }

    [Fact]
    public void A_dart_flies_is_shot_counts_and_comes_back_clean()
    {
        var told = new List<EventID>();
        foreach (var id in new[] { EventID.BusrtItems, EventID.OnEnemyDie, EventID.OnPoolEnemy })
            field.Record.RegisterListener(id, _ => told.Add(id));
        var dart = field.Take(Dart);
        var contract = dart.Get<Enemy_Sub>()!;
        contract.SetPathFollower(Line(new(0, 8), new(0, -30)));
        var deaths = 0;
        contract.SetDieCallback(_ => deaths++);
        field.Run(0.5f);
        Assert.InRange(dart.Position.Y, 6.6f, 7); // 2 a second, times 1.5 and 0.8
        Assert.Equal(195, contract.GetStartHealth(), 2); // 650 on the first stage

        SceneObject? killed = null;
        // 195 - 100 leaves 95, and the sprite stays half white from the hit until it is reset.
        contract.TakeDamage(new Damager(100), false);
        Assert.Equal((95f, 0.5f), (MathF.Round(contract.GetCurrentHealth(), 2), dart.Child(0).Get<Sprite>()!.White));
        // Slightly more than the 95 left, so that rounding in the health can't keep the dart
        // alive.
        contract.TakeDamage(new Damager(95.1f, victim => killed = victim), false);
        Assert.Equal((dart, 1, false), (killed, deaths, contract.IsAlive()));
        // The order counts as well: items burst before the death is told, and the return to the
        // pool comes last, told twice.
        Assert.Equal([EventID.BusrtItems, EventID.OnEnemyDie, EventID.OnPoolEnemy, EventID.OnPoolEnemy], told);
        Assert.Equal(1, GP_Datas.killCount);

        // Getting the same object back is what makes the next checks worth something: full health,
        // no white and an enabled collider must come from the reset.
        Assert.Same(dart, field.Take(Dart));
        contract.SetPathFollower(Line(new(0, 8), new(0, 5)));
        Assert.Equal((195f, 0f, true),
            (MathF.Round(contract.GetCurrentHealth(), 2), dart.Child(0).Get<Sprite>()!.White, dart.Child(0).Get<Collider>()!.Enabled));
        // The way is 3 units at 2.4 a second, so it ends after 1.25 seconds.
        field.Run(2);
        // The end of its way is no death.
        Assert.Equal((false, 1, 1), (dart.ActiveInTree, deaths, GP_Datas.killCount));
        Assert.Equal(0, field.Host.Errors);
    }

    [Fact]
    public void A_fighter_that_flew_a_path_joins_its_next_formation_nose_down()
    {
        var fighter = field.Take(Cast.Find("fighter")!.Id);
        fighter.Get<IPathFollower>()!.SetPathFollower(Line(new(0, 5), new(2, 5)));
        field.Run(2);
        // Flying sideways turned the body by 90 degrees, and it keeps that angle in the pool.
        // Without a reset it would fly its next formation sideways.
        Assert.Equal(90, MathF.Abs(Maths.Turn(0, fighter.Child(0).Angle)), 0.1f);
        Assert.Same(fighter, field.Take(Cast.Find("fighter")!.Id));
        fighter.Get<IPathFromObjects>()!.SetWaypoints([new(0, -12), new(0, 1), new(0, -12)]);
        field.Run(1);
        Assert.Equal(0, fighter.Child(0).Angle);
    }

    [Fact]
    public void Every_row_of_the_cast_has_hit_points()
    {
        // Goes through the whole cast, so a new row is covered without a change here.
        foreach (var kind in Cast.All)
        {
            var enemy = field.Take(kind.Id).Get<Enemy_Sub>()!;
            enemy.SetPosition(new Vector3(0, 5, 8));
            Assert.True(enemy.GetStartHealth() > 0, $"{kind.Name} can't be hurt: its row has no hit points");
        }
    }

    [Fact]
    public void Outside_of_the_picture_nothing_hurts()
    {
        var contract = field.Take(Dart).Get<Enemy_Sub>()!;
        // y = 12 lies outside of the picture. The damage is far beyond any health, and even the
        // flag to ignore invincibility must not let it through.
        contract.SetPosition(new Vector3(0, 12, 8));
        field.Run(0.1f);
        contract.TakeDamage(new Damager(1e9f), true);
        Assert.True(contract.IsAlive());
    }

    /// <summary>
    /// Armour of 0 and above fits damage * 100 / (100 + armor): 1000 becomes 500 at 100 and 250 at
    /// 300. At -100 the damage grows instead, from 100 to 150. The callback is told no more than
    /// the health that was left: 1500 of 5000.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, 500, 1000)]
    [InlineData(100, 1000, 1000, 500)]
    [InlineData(300, 1000, 1250, 250)]
    [InlineData(-100, 100, 1350, 150)]
    [InlineData(0, 5000, 0, 1500)]
    public void Armour_changes_damage(float armor, float damage, float left, float told)
    {
        var health = new SceneObject("enemy").Add<Enemy_Health>();
        health.armor = armor;
        var lost = 0f;
        health.hitDamageCallback += amount => lost += amount;
        var hp = 1500f;
        health.CalculateDamage(damage, ref hp, false);
        Assert.Equal((left, told), (hp, lost));
        health.noDamage = true;
        health.CalculateDamage(damage, ref hp, false);
        Assert.Equal(left, hp);
    }

    /// <summary>
    /// The path is a straight line of length 10. Stop holds at the end and reports it once, Loop
    /// wraps around, so that 10 is the start again and -2.5 is 7.5, and Reverse walks back, so that
    /// 15 is 5. Only passing the end under Stop calls back.
    /// </summary>
    [Theory]
    [InlineData(4, EndOfPathInstruction.Stop, 4, 0)]
    [InlineData(15, EndOfPathInstruction.Stop, 10, 1)]
    [InlineData(10, EndOfPathInstruction.Loop, 0, 0)]
    [InlineData(-2.5f, EndOfPathInstruction.Loop, 7.5f, 0)]
    [InlineData(15, EndOfPathInstruction.Reverse, 5, 0)]
    public void Paths_answer_by_distance(float distance, EndOfPathInstruction instruction, float y, int ends)
    {
        var path = BezierPath.Through([new(0, 0), new(0, 10)]).Vertices;
        var told = 0;
        Assert.Equal(10, path.length, 3);
        Assert.Equal(y, path.GetPointAtDistance(distance, instruction, () => told++).Y, 2);
        Assert.Equal(ends, told);
    }

    [Fact]
    public void Points_are_flown_at_the_speed_of_each_leg()
    {
        var enemy = field.Take(Dart);
        enemy.Get<Enemy_Movement>()!.listSpeeds = [4, 6];
        var points = new Vector2[] { new(0, -16), new(2, 3), new(2, -12) };
        enemy.Get<Enemy_Sub>()!.SetWaypoints(points);
        // SetWaypoints changes the caller's array: the first point is moved to one unit above the
        // second, so the flight starts straight over it.
        Assert.Equal(new Vector2(2, 4), points[0]);
        // The first unit takes 1 / 4.8 = 0.21 seconds. The other 0.29 at about 7.3 a second cover
        // 2.1 units, which ends near y = 0.9.
        field.Run(0.5f);
        Assert.Equal(2, enemy.Position.X);
        // One unit at 4 * 1.5 * 0.8, the rest at 6 * 1.5 * 0.81.
        Assert.InRange(enemy.Position.Y, 0.6f, 1.1f);
    }

    [Fact]
    public void A_post_breaks_at_any_hit_and_stands_again_when_the_barrier_is_reused()
    {
        var barrier = field.Take(95011);
        barrier.SetActive(true);
        var node = barrier.Child(0);
        // Goes through the collider to whatever takes its damage, as a shot does; a single point
        // of damage is enough to break the post.
        node.Get<Obj_Collider>()!.GetIDamageable()!.TakeDamage(new Damager(1), false);
        Assert.False(node.Get<Collider>()!.Enabled);
        PoolingManager.PoolObject(barrier);
        Assert.Same(barrier, field.Take(95011));
        barrier.SetActive(true);
        Assert.True(node.Get<Collider>()!.Enabled);
    }

    [Fact]
    public void A_barrier_comes_when_its_mark_has_come_down()
    {
        var caller = new SceneObject("caller").Add<Call_Barrier>();
        (caller.idSource, caller.posCheck) = (95011, new SceneObject("mark") { Position = new Vector3(0, 10, 0) });
        field.Frame();
        // The battlefield has no collider of its own, so the first one found below must belong to
        // the barrier.
        Assert.Null(Scenes.First<Collider>());
        caller.posCheck.Position = new Vector3(0, 9, 0);
        field.Frame();
        Assert.NotNull(Scenes.First<Collider>());
    }

    [Fact]
    public void An_explosion_may_draw_its_volume()
    {
        var dart = field.Take(Dart);
        dart.Get<Enemy_Sub>()!.SetPosition(new Vector3(0, 5, 8));
        var explosion = dart.Get<Enemy_EfxDestroyed>()!;
        (explosion.volumeSfx, explosion.useRandomeVolume, explosion.rdnVolumeSfx) = (0, true, new Vector2(0.4f, 0.8f));
        explosion.soundDestroy = [AllClipName.Sfx_Alarm1];
        dart.Get<Enemy_Destroy>()!.Destroy(DestroyType.WhenDie);
        field.Frame();
        var sound = AudioManager.GetAudioClip(AllClipName.Sfx_Alarm1);
        Assert.InRange(Assert.Single(field.Host.Voices.ToArray(), voice => voice.Sound == sound).Loudness, 0.1f, 0.8f);
    }

    [Fact]
    public void A_noisy_enemy_is_no_reason_for_a_warning_when_the_game_ends()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Shot1);
        new SceneObject("noisy").Add<Enemy_Noise>().sounds = [AllClipName.Sfx_Helicoper];
        field.Run(0.1f);
        // The log is read only after closing, because ending the game with a sound still playing
        // is the moment under test.
        field.Host.Close();
        Assert.Equal([], Log.Warnings);
    }

    [Fact]
    public void A_bulwark_opens_its_shield_only_to_fire()
    {
        var bulwark = field.Take(31007);
        bulwark.Get<Enemy_Sub>()!.SetPosition(new Vector3(0, 5, 8));
        // The shield is switched off at first, so inactive children have to be searched too.
        var shield = bulwark.GetInChildren<Shield_Sub>(true)!;
        field.Run(0.2f);
        Assert.False(shield.ActiveInTree);
        field.Run(2);
        Assert.True(shield.ActiveInTree);
        field.Run(3);
        Assert.False(shield.ActiveInTree);
    }
}
