/*
 * Tests the bosses as they are built from their data. The long test fights each of them to its end
 * and then looks for anything left behind; the others check values that depend on the run, the
 * damage of meteors and the report on a faulty rig. Open, Shots and All gather what is in the
 * scene or on the boss at that moment. Mode, stage, log and scene are static, so the class belongs
 * to the Host collection, whose tests don't run at the same time.
 */
using System.IO;
using System.Linq;
using Quorvane.Bosses;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Stage;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class BossTests
{
    /// <summary>Nothing of it can be hit, and it pays nothing.</summary>
    const int LightFortress = 39013;

    /// <summary>These must stay, and it is known how many parts they have.</summary>
    static readonly int[] known = [.. Enumerable.Range(39001, 15), .. Enumerable.Range(37001, 11)];

    /// <summary>
    /// The union drops duplicates. A boss added to BossKinds is tested without a change here, and a
    /// known one is still tested if it goes missing there.
    /// </summary>
    public static TheoryData<int> Ids => [.. known.Union(BossKinds.All.Select(boss => boss.Id))];

    [Theory]
    [MemberData(nameof(Ids))]
    public void A_boss_is_worn_down_part_by_part_pays_once_and_leaves_nothing_that_hurts(int id)
    {
        var field = new Battlefield();
        var boss = field.Take(id);
        Assert.Equal(id, boss.Get<IPooling>()!.GetID());
        var told = new List<EventID>();
        field.Record.RegisterListener(EventID.BusrtItems, payload => Tell(EventID.BusrtItems, ((SceneObject[])payload!)[0]));
        field.Record.RegisterListener(EventID.OnEnemyDie, payload => Tell(EventID.OnEnemyDie, (SceneObject)payload!));
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);

        field.Run(3);
        // Three seconds after its release no part may be open to hits yet.
        Assert.Empty(Open());
        var parts = new HashSet<IAlive>();
        // Some have one life for the whole body.
        var pace = id switch { LightFortress => 0, 37007 or 37008 or 37009 or 37010 or 39014 => 1, 37006 => 2, _ => 3 };
        var least = known.Contains(id) ? pace : 1;
        var shots = 0;
        // Gives up after two minutes at 60 frames a second; the missing event then fails the test
        // below.
        for (var i = 0; i < 120 * 60 && !told.Contains(EventID.OnEnemyDie); i++)
        {
            field.Frame();
            if (i % 60 == 0)
                shots = Math.Max(shots, Shots());
            // Some seconds for each part, so that its guns get to fire.
            if (i % 20 != 0 || Open().OrderBy(proxy => proxy.GetIHealth()!.GetStartHealth()).FirstOrDefault() is not { } open)
                continue;
            parts.Add(open.GetIAlive()!);
            // The last hit also stuns it and sets it on fire, which must end with it.
            var hit = new Damager(open.GetIHealth()!.GetStartHealth() * pace / 36);
            if (open.GetIHealth()!.GetCurrentHealth() <= hit.damage)
            {
                open.GetIStun()?.Stun(9);
                open.GetIBurn()?.Burn(hit, 0, 9);
            }
            open.GetIDamageable()!.TakeDamage(hit, false);
        }

        Assert.Equal([], Log.Errors);
        Assert.Equal([], Log.Warnings);
        // The events are sorted, so their order in time isn't tested, but a second payment or a
        // second death before the loop ends would make the list too long.
        Assert.Equal(id == LightFortress ? [EventID.OnEnemyDie] : [EventID.BusrtItems, EventID.OnEnemyDie], told.Order());
        Assert.True(parts.Count >= least && (shots > 3 || id == LightFortress), $"{parts.Count} parts, {shots} shots");

        // A tenth of a second is all the time the boss gets to switch off its guns, colliders,
        // beams and sprites.
        field.Run(0.1f);
        Assert.Empty(Open());
        Assert.DoesNotContain(All<Gun_Attack>(boss), gun => gun.Enabled && gun.gunType == GunType.Auto);
        Assert.DoesNotContain(All<Collider>(boss), collider => collider.Enabled && collider.Object.Layer == Layer.Default);
        Assert.Empty(BeamLine.Lit);
        Assert.DoesNotContain(All<Sprite>(boss), sprite => sprite is { Enabled: true, Art: not null } && AlphaOf(sprite) > 0.01f);

        // Other enemies raise the same events, for instance those that the boss has called, so
        // only its own are noted.
        void Tell(EventID what, SceneObject who)
        {
            if (who == boss)
                told.Add(what);
        }
    }

    [Theory]
    [InlineData(PlayMode.Normal, 58)]
    [InlineData(PlayMode.FightBoss, 0)]
    public void A_boss_that_comes_again_takes_the_values_for_that_run(PlayMode mode, int stage)
    {
        var field = new Battlefield();
        var first = HitPoints();
        (GameMode.playMode, Stage_Datas.StageCurrent) = (mode, stage);

        // The first value was read before mode and stage changed. The same boss taken afterwards
        // must have fewer hit points, though at least 1, so values kept from the first time would
        // fail.
        Assert.InRange(HitPoints(), 1, first - 1);
        foreach (var (id, _) in BossKinds.All)
            field.Take(id);
        Assert.Equal([], Log.Errors);

        float HitPoints() => field.Take(37001).Get<Enemy_Datas>()!.StartHealthPoint;
    }

    [Theory]
    [InlineData(80134)]
    [InlineData(90027)]
    public void A_meteor_hurts_by_its_hazard_and_not_by_its_hit_points(int id)
    {
        var meteor = new Battlefield().Take(id);
        Assert.Equal(Tag.Boss, meteor.GetInChildren<Obj_Collider>(true)!.Object.Tag);
        // No frame runs here; the damage is read straight from the part that deals it.
        Assert.InRange(meteor.GetInChildren<Boss6_Sword>(true)!.enterDamage, 100, 300);
    }

    [Fact]
    public void All_faults_of_a_rig_are_told_at_once()
    {
        var folder = Directory.CreateTempSubdirectory("boss").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "rigs"));
        // Each entry breaks one thing: the only nodes are body, left and hp1, so right doesn't
        // exist; Sink has no clip; many and 1,x are no numbers; brl1Rotate lists one node where
        // two are needed. parentDestroy is left out altogether.
        File.WriteAllText(Path.Combine(folder, "rigs", "bad.json"), """
            { "nodes": [ { "n": "body", "kit": "gun popgun" }, { "n": "left", "kit": "add Nobody" }, { "n": "hp1", "kit": "health 1" } ],
              "machines": { "body": {} }, "clips": { "body": { "Appear": { "len": 1 } } },
              "bind": { "skeleton": "body", "gun1Head": "right", "brl1Rotate": ["left"], "gunX": "left", "allObjColliders": ["left"] },
              "values": { "id": 39001, "director": "Boss1_Director", "hp": 100,
                "stateAppear": "Appear", "stateDie": "Sink", "countTurn": "many", "path way": "1,x" } }
            """);
        _ = new Host(new HostOptions { ContentFolder = folder });
        Templates.Add("bad", () => BossBuilder.Build("bad"));
        Templates.Make("bad", active: false);
        // One message has to hold all the faults, so the builder must go on after the first and
        // report at the end.
        var message = Assert.Single(Log.Errors);
        foreach (var fault in new[] { "popgun", "Nobody", "right", "gunX", "Obj_Collider", "countTurn", "path way", "Sink", "brl1Rotate needs 2" })
            Assert.Contains(fault, message);
        Assert.Contains("parentDestroy is missing", message);
    }

    // Also what has left the boss, but neither shields nor what it has called from the pool.
    static List<Obj_Collider> Open()
    {
        var proxies = new List<Obj_Collider>();
        Scenes.All(proxies);
        // An id of 0 marks a part without an id of its own. Any other must be that of a boss or
        // mini boss, which leaves out the lesser enemies it has called.
        return proxies.FindAll(proxy => proxy.Get<Collider>() is { Enabled: true } && proxy.GetIAlive()?.IsAlive() == true
            && proxy.Object.Tag != Tag.Shield && (proxy.GetId() == 0 || EnemyIds.IsBossOrMiniBoss(proxy.GetId())));
    }

    static int Shots()
    {
        var bullets = new List<Bullet_Object>();
        Scenes.All(bullets);
        return bullets.Count;
    }

    static List<T> All<T>(SceneObject boss) where T : Component
    {
        var found = new List<T>();
        boss.GetAll(found);
        return found.FindAll(component => component.ActiveInTree);
    }

    /// <summary>
    /// Multiplies the sprite's own alpha by the fade of its object and of each one above it. An
    /// alpha of 0.5 under fades of 0.5 and 0.02 gives 0.005, which counts as invisible, so a boss
    /// may vanish by fading its root alone.
    /// </summary>
    static float AlphaOf(Sprite sprite)
    {
        var alpha = sprite.Color.A;
        for (var at = sprite.Object; at != null; at = at.Parent)
            alpha *= at.Fade;
        return alpha;
    }
}
