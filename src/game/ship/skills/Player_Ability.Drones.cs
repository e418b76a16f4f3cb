/*
 * Turns a drone's id and rank into a timed routine that fires bullets, raises a dome or sends out
 * a row of lasers. AttackDroneSkill takes the id from a saved slot, while DemoDroneSkill repeats a
 * chosen one; both stop the running skill and then use StartSkill, which keeps the new routine in
 * skillRoutine. Each skill raises the shield first and drops it last. Bullets leave through Fire
 * with a callback from MakeHit; dome and squad are pooled objects, held in fields until they are
 * hidden.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

// The skills that drones lend the ship. Drones share them in pairs, and the first of a pair decides the damage.
public sealed partial class Player_Ability
{
    const int Dome = 99001, Squad = 99004;
    const float DemoTime = 3, DemoRepeat = 5, DemoScale = 0.68f;

    static readonly Barrel[] streamBarrels = [new(-0.2f, 0.2f), new(0, 0.6f), new(0.2f, 0.2f)];

    // By rank: the bullet, its spread in degrees, the seconds between two volleys, the speed.
    static readonly (int Id, int Spread, float Rate, float Speed)[] streams = [(80053, 10, 0.08f, 38), (80086, 13, 0.06f, 40), (80087, 16, 0.04f, 42)];
    static readonly (int Id, float Rate)[] rising = [(80017, 0.06f), (80018, 0.055f), (80019, 0.05f)];
    static readonly (int Id, int Count)[] fans = [(86002, 2), (86003, 4), (86004, 5)];
    /// <summary>
    /// Step 0 of the dome has no heavy shot; its 0 only keeps the other two at their index.
    /// </summary>
    static readonly int[] domeShots = [0, 80016, 80107], revokeEfxIds = [91001, 91002, 91003];

    /// <summary>
    /// Indexed by the skill number given to Fire, so place 0 stays empty. Each callback is made at
    /// the first shot and then shared by later bullets.
    /// </summary>
    readonly Action<SceneObject, Vector3>[] onSkillHit = new Action<SceneObject, Vector3>[5];
    Drone_Skill2_Lv1? shieldDrone2;
    Drone_Childs? droneChilds;
    Routine runDemo;

    /// <summary>Starts the skill of the drone in a slot.</summary>
    public void AttackDroneSkill(int indexSlot)
    {
        if (IsLocked)
            return;
        var id = Drone_Saved_Datas.GetDroneUsed(indexSlot);
        // Ends before StopSkill, so choosing an empty slot neither breaks off a running skill nor
        // heals.
        if (id < 1)
            return;
        StopSkill();
        Heal(Player_Get_Datas.abi5GainHp * GP_Datas.GetNumberAbility(RunAbility.HealingSkill));
        StartSkill(id, Drone_Saved_Datas.GetDroneRank(id));
    }

    /// <summary>Shows the skill of a drone at a rank again and again, until another one is chosen or the preview ends.</summary>
    public void DemoDroneSkill(int droneIndex, int rank)
    {
        runDemo.Stop();
        runDemo = StartRoutine(RunDemo(droneIndex, rank));
    }

    public override void OnDisable()
    {
        if (!demo)
            return;
        // Goes backwards, because a pooled child may leave the parent and shift those behind it.
        for (var i = parentDronesSkills.ChildCount - 1; i >= 0; i--)
            PoolingManager.PoolObject(parentDronesSkills.Child(i));
        shieldDrone2 = null;
        droneChilds = null;
    }

    IEnumerable<Wait> RunDemo(int droneIndex, int rank)
    {
        while (true)
        {
            // Needed although a demo lasts 3 seconds and repeats after 5: DroneSkill3 gets its
            // full attack duration even here and may still be firing.
            StopSkill();
            StartSkill(droneIndex, rank);
            yield return Wait.Seconds(DemoRepeat);
        }
    }

    void StartSkill(int id, int rank)
    {
        // Ranks up to 2 give row 0 of the tables, 3 gives row 1, and 4 or more row 2. DroneSkill4
        // takes the rank itself, since Drone_Childs counts by it.
        var step = Math.Clamp(rank - 2, 0, 2);
        var time = demo ? DemoTime : Drone_Get_Datas.GetDroneSkillAttackDuration(id);
        skillRoutine = StartRoutine(id switch
        {
            20001 or 20006 => DroneSkill1(step, time),
            20002 => DroneSkill2(step, time),
            20003 or 20007 => DroneSkill3(step, Drone_Get_Datas.GetDroneSkillAttackDuration(id)),
            20004 or 20008 => DroneSkill4(rank, time),
            _ => DroneSkill5(step, time),
        });
    }

    /// <summary>A stream from three barrels.</summary>
    IEnumerable<Wait> DroneSkill1(int step, float time)
    {
        var (id, spread, rate, speed) = streams[step];
        ActiveShield(true);
        SilenceWeapon(true);
        for (var end = Time.Now + time; !Time.Reached(end);)
        {
            // The offsets shrink and grow with the ship, so the stream still leaves from the same
            // places on it.
            foreach (var barrel in streamBarrels)
                Fire(1, id, Position.XY() + barrel.position * Scale.X, Chance.Range(-spread, spread), speed, 8);
            yield return Wait.Seconds(rate);
        }
        SilenceWeapon(false);
        ActiveShield(false);
    }

    /// <summary>A dome round the ship; from the second rank on heavy shots rise up the middle, which also end bullets.</summary>
    IEnumerable<Wait> DroneSkill2(int step, float time)
    {
        ActiveShield(true);
        if (PoolingManager.GetObject(Dome) is { } dome)
        {
            dome.SetParent(parentDronesSkills);
            dome.LocalPosition = Vector3.Zero;
            dome.SetActive(true);
            shieldDrone2 = dome.Get<Drone_Skill2_Lv1>();
        }
        const float pause = 2;
        // Fixed before the shots, so that the last wait covers just the rest: a time of 5 gives
        // (int)(5 / 2) = 2 shots, at 0 and 2 seconds, and about 1 second is left after the second
        // pause.
        var end = Time.Now + time;
        for (var left = step > 0 ? (int)(time / pause) : 0; left > 0; left--)
        {
            // Layer.Bullet joins the targets here, which is how these shots reach bullets that
            // MakeHit can revoke.
            Fire(2, domeShots[step], demo ? Position.XY() - Vector2.UnitY : new Vector2(0, -13), 0, 25, 5, Layer.Bullet);
            yield return Wait.Seconds(pause);
        }
        yield return Wait.Seconds(end - Time.Now);
        HideDome();
        ActiveShield(false);
    }

    /// <summary>Shots that rise all along the bottom edge.</summary>
    IEnumerable<Wait> DroneSkill3(int step, float time)
    {
        var (id, rate) = rising[step];
        ActiveShield(true);
        // Counts shots instead of watching the clock: 3 seconds at 0.055 make 54. Slow frames
        // stretch the skill but drop no shot.
        for (var left = (int)(time / rate); left > 0; left--)
        {
            var from = demo
                ? new Vector2(Position.X + Chance.Range(-2f, 2f), Position.Y - 0.25f)
                : new Vector2(Chance.Range(-16, 16) * 0.5f, -12);
            Fire(3, id, from, 0, 19, 5);
            yield return Wait.Seconds(rate);
        }
        ActiveShield(false);
    }

    /// <summary>A row of laser drones.</summary>
    IEnumerable<Wait> DroneSkill4(int rank, float time)
    {
        ActiveShield(true);
        if (PoolingManager.GetObject(Squad) is { } squad)
        {
            // In play the row has no parent, so it stays at the bottom edge when the ship moves.
            // In a demo it hangs under the preview, where OnDisable finds it.
            squad.SetParent(demo ? parentDronesSkills : null);
            squad.Position = demo
                ? Position + new Vector3(0, -1, -0.1f)
                : new Vector3(0, Field.Bottom + 0.72f, GameLayer.layerPlayer);
            squad.Scale = new Vector2(demo ? DemoScale : 1);
            droneChilds = squad.Get<Drone_Childs>();
            droneChilds!.SetAttack(demo, rank);
        }
        yield return Wait.Seconds(time);
        HideSquad();
        ActiveShield(false);
    }

    /// <summary>Fans that open to both sides.</summary>
    IEnumerable<Wait> DroneSkill5(int step, float time)
    {
        var (id, count) = fans[step];
        ActiveShield(true);
        SilenceWeapon(true);
        for (var end = Time.Now + time; !Time.Reached(end);)
        {
            for (var i = 0; i < count; i++)
            {
                // Even shots take the negative side and odd ones the positive, so a fan of five is
                // split three to two.
                var angle = Chance.Range(0, 60) * (i % 2 == 1 ? 1 : -1);
                // The start shifts with the angle: 40 degrees gives 40 / -80 = -0.5 sideways, 0
                // leaves from the middle.
                var side = new Vector2(angle / -80f, 0.5f) * (demo ? DemoScale : 1);
                Fire(4, id, Position.XY() + side, angle, 16, 8);
            }
            yield return Wait.Seconds(0.056f);
        }
        SilenceWeapon(false);
        ActiveShield(false);
    }

    /// <param name="skill">1 to 4: which drone's damage a hit deals.</param>
    /// <param name="besides">What it hits besides enemies.</param>
    void Fire(int skill, int id, Vector2 from, float angle, float speed, float life, Layer besides = 0)
    {
        // Skill 4 is the fan and uses 20005; the lasers of 20004 do not come through here, as
        // Drone_Childs deals their damage.
        var onHit = onSkillHit[skill] ??= MakeHit(skill switch { 1 => 20001, 2 => 20002, 3 => 20003, _ => 20005 });
        var place = from.WithZ(demo ? Position.Z : GameLayer.layerBullet);
        // The first child never leans with the ship.
        var bullet = Shots.Launch(id, place, angle + Object.Child(0).Angle, null, BulletForceType.Ally, null, targetLayer | besides,
            speed, life, onHit, null, !demo);
        // Launch can return null, and only a demo shrinks its bullets to fit the preview.
        if (demo && bullet != null)
            bullet.Scale = new Vector2(DemoScale);
    }

    Action<SceneObject, Vector3> MakeHit(int drone) => (hit, _) =>
    {
        // Read before Revoke, since a revoked object may no longer be in its place when the effect
        // is shown.
        var place = hit.Position;
        if (Hits.Revoke(hit))
        {
            Effects.Show(revokeEfxIds[Chance.Range(0, revokeEfxIds.Length)], place);
            return;
        }
        // Set at each hit, because the callbacks of different drones share one damager; this also
        // keeps the cached callbacks up to date.
        damager.damage = Drone_Get_Datas.GetDroneSkillDamage(drone);
        // When Hurt reports false, the parent of what was hit gets the damage, if it can take any.
        if (!Hits.Hurt(hit, damager))
            hit.Parent?.Get<IDamageable>()?.TakeDamage(damager, false);
    };

    void HideDome()
    {
        shieldDrone2?.Hide();
        // Dropped at once: the dome pools itself after closing, and a kept reference could later
        // hide one in new use.
        shieldDrone2 = null;
    }

    void HideSquad()
    {
        droneChilds?.StopAttack();
        droneChilds = null;
    }
}
