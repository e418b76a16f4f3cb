using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>
/// Keeps a ring of meteors circling around a centre, and throws fans of bolts that take aim before they fly,
/// or a single one as fast as lightning.
/// </summary>
public sealed class Boss8_Spawner : Component
{
    const int FanBullet = 80095, FlashBullet = 80101, Burst = 91003;
    const float FlySpeed = 8, FanSpeed = 15, FlashSpeed = 30, BulletLife = 5;
    const float AimTime = 1, LaunchGap = 0.2f, HalfTurn = 180;
    const float FanDamage = 3500, FlashDamage = 8000;

    /// <summary>Turns the ring while it is enabled.</summary>
    public Rotate? rotateScript;

    /// <summary>Whether the ring begins by itself.</summary>
    public bool auto = true;

    /// <summary>Centre of the ring and of the fan, and what carries the meteors that have taken their place.</summary>
    public SceneObject root = null!, parentRotate = null!;
    public int idMeteor = 90027;

    /// <summary>Meteors of the ring, bolts of a fan.</summary>
    public int number = 9;
    public float startAngle = 5, deltaAngle = 5, radiusMin = 4.5f, radiusMax = 6.8f;
    public Layer targetLayer;

    /// <summary>Warns of fans and of the lightning; a ring needs none.</summary>
    public LockOn? lockOn;

    /// <summary>The place in the ring that each meteor holds.</summary>
    public readonly Dictionary<SceneObject, int> allMeteors = [];

    // Bolts of all fans that have not been launched yet.
    readonly List<SceneObject> waiting = [];
    readonly Damager damager = new();

    public override void OnStart()
    {
        if (auto)
            StartRoutine(Spawn());
    }

    // Whoever takes aim for a boss that is gone would hang in the air for ever.
    public override void OnDisable()
    {
        foreach (var bolt in waiting)
            if (bolt.ActiveSelf)
                bolt.Get<IBullet>()!.Revoke();
        waiting.Clear();
    }

    /// <summary>The angle at which an object's upper side points from one place to the other.</summary>
    public static float GetRotation(Vector3 from, Vector3 to) => Maths.AngleOf((to - from).XY()) - 90;

    /// <summary>Ends the ring; its meteors burst.</summary>
    public void StopSpawn()
    {
        if (rotateScript != null)
            rotateScript.Enabled = false;
        StopRoutines();
        foreach (var meteor in allMeteors.Keys)
        {
            Effects.Show(Burst, meteor.Position);
            meteor.SetParent(null);
            PoolingManager.PoolObject(meteor);
        }
        allMeteors.Clear();
    }

    public void OnMeteorDestroyed(SceneObject meteor)
    {
        if (!allMeteors.Remove(meteor))
            return;
        meteor.Get<Enemy_Sub>()!.StopRoutines();
        meteor.SetParent(null);
    }

    /// <summary>Spreads bolts over half a circle; there they take aim, and fly at the ship one after another.</summary>
    public IEnumerable<Wait> MeteorAttack()
    {
        var (bolts, places) = (new SceneObject?[number], new Vector3[number]);
        var slots = new List<int>(number);
        for (var i = 0; i < number; i++)
            slots.Add(i);
        for (var i = 0; i < number; i++)
        {
            var slot = Chance.Range(0, slots.Count);
            places[i] = PlaceAt(slots[slot] * 180 / number + 360 / number);
            slots.RemoveAt(slot);
            bolts[i] = TakeBolt(places[i]);
        }

        for (var flying = true; flying;)
        {
            yield return Wait.Frame;
            flying = false;
            for (var i = 0; i < number; i++)
            {
                if (bolts[i] is not { ActiveSelf: true } bolt || bolt.Position == places[i])
                    continue;
                bolt.Position = Maths.MoveTowards(bolt.Position, places[i], FlySpeed * Time.Delta);
                if (bolt.Position == places[i])
                    bolt.Get<Enemy_LookAtPlayer>()!.Enabled = true;
                else
                    flying = true;
            }
        }
        yield return Wait.Seconds(AimTime);

        foreach (var bolt in bolts)
        {
            if (bolt is { ActiveSelf: true } && waiting.Remove(bolt))
            {
                bolt.Get<Enemy_LookAtPlayer>()!.Enabled = false;
                lockOn?.Release(bolt);
                Launch(bolt, FanSpeed, OnBulletNormalCollided);
            }
            yield return Wait.Seconds(LaunchGap);
        }
    }

    public void AimFlash() => lockOn?.Aim(Object);

    /// <summary>One bolt at the ship, faster than any other.</summary>
    public void FlashAttack()
    {
        lockOn?.Release(Object);
        if (PoolingManager.GetObject(FlashBullet, Position with { Z = GameLayer.layerBullet }) is not { } bolt)
            return;
        Launch(bolt, FlashSpeed, OnFlashCollided);
        bolt.SetActive(true);
    }

    public void OnBulletNormalCollided(SceneObject target, Vector3 place) => Hurt(target, FanDamage);
    public void OnFlashCollided(SceneObject target, Vector3 place) => Hurt(target, FlashDamage);

    IEnumerable<Wait> Spawn()
    {
        while (true)
        {
            if (allMeteors.Count < number)
                AddMeteor();
            yield return Wait.Frame;
        }
    }

    void AddMeteor()
    {
        if (PoolingManager.GetObject(idMeteor, root.Position) is not { } meteor)
            return;
        int slot;
        do slot = Chance.Range(0, number);
        while (allMeteors.ContainsValue(slot));
        allMeteors.Add(meteor, slot);

        var place = PlaceAt(parentRotate.Angle + startAngle + Chance.Range(-deltaAngle, deltaAngle) + slot * (360 / number));
        var body = meteor.GetInChildren<Collider>(true)!;
        body.Enabled = false;
        meteor.SetActive(true);
        meteor.Get<IAlive>()!.SetDieCallback(OnMeteorDestroyed);
        meteor.Get<Enemy_Sub>()!.StartRoutine(MoveObject(meteor, place, body));
    }

    // Only a meteor that has reached its place can be hit.
    IEnumerable<Wait> MoveObject(SceneObject meteor, Vector3 place, Collider body)
    {
        while (meteor.Position != place)
        {
            meteor.Position = Maths.MoveTowards(meteor.Position, place, FlySpeed * Time.Delta);
            yield return Wait.Frame;
        }
        meteor.SetParent(parentRotate);
        body.Enabled = true;
    }

    Vector3 PlaceAt(float angle) => root.Position + (Maths.Right(angle) * Chance.Range(radiusMin, radiusMax)).WithZ();

    SceneObject? TakeBolt(Vector3 place)
    {
        if (PoolingManager.GetObject(FanBullet, root.Position, GetRotation(root.Position, place)) is not { } bolt)
            return null;
        bolt.Get<Enemy_LookAtPlayer>()!.Enabled = false;
        var bullet = bolt.Get<IBullet>()!;
        // It waits for its real launch, but is known as the enemy's already.
        bullet.SetBullet(BulletForceType.Enemy, null, default, 0, BulletLife, bolt.Angle, null, null, false);
        bullet.SetStaticBullet();
        bolt.SetActive(true);
        waiting.Add(bolt);
        lockOn?.Aim(bolt);
        return bolt;
    }

    void Launch(SceneObject bolt, float speed, Action<SceneObject, Vector3> collided)
    {
        bolt.Angle = Exists(GP_Datas.Instance.player) ? GetRotation(bolt.Position, GP_Datas.Instance.player!.Position) : HalfTurn;
        bolt.Get<IBullet>()!.SetBullet(BulletForceType.Enemy, null, targetLayer, speed, BulletLife, bolt.Angle, collided, null, false);
    }

    void Hurt(SceneObject target, float damage)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        Hits.Hurt(target, damager);
    }
}
