using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The spotter. It follows the ship with its long lens, and, whatever else it does, sends off rockets that come back
/// across the whole picture at the height where it has seen the ship.
/// </summary>
public sealed class MB8_Director : HunterDirector
{
    const int FanBullet = 80112, StrikeRocket = 80113, Strike = 90043;
    const int AimedShots = 5, Fans = 3, FanBullets = 20, FanSteps = 10, Volleys = 5, Strikes = 5;
    const float FanStep = 5, FanDamage = 300, FanLife = 5, RocketSpeed = 10, RocketLife = 1;
    const float ReturnSpeed = 120, GunTime = 6, Beat = 0.5f;
    const float FirstVolley = 5, VolleyTime = 0.35f, VolleyPause = 10, StrikeDelay = 1, StrikeTime = 1.5f;
    const float FakeHeight = 4, SightStrength = 0.4f;

    public SceneObject[] allGunAttacks1 = [];

    /// <summary>The lens; an aimer on the same object turns it.</summary>
    public Gun_Attack centreGun = null!;

    /// <summary>Its first barrel is where the fans come from.</summary>
    public Gun_RandomAngle_Attack randomCentreGun = null!;

    /// <summary>Looks at the lower middle of the picture, wherever the ship is.</summary>
    public Enemy_LookAtPlayer lookAtPlayer = null!;

    /// <summary>The rocket tubes; each fires along its own angle.</summary>
    public SceneObject[] bltPoints = [];

    /// <summary>What the bullets of the director hit.</summary>
    public Layer targetLayer;

    /// <summary>Shows where the lens looks while it fires, and that fans are about to come.</summary>
    public WarningLine sight = null!;
    public SceneObject charge = null!;

    readonly Damager fanDamager = new();
    Enemy_LookAtPlayer lensAimer = null!;
    Action<SceneObject, Vector3>? collided;

    public override void OnCreate()
    {
        lensAimer = centreGun.Get<Enemy_LookAtPlayer>()!;
        collided = OnBulletNormalCollided;
        lookAtPlayer.target = new SceneObject("TagetFake") { Position = new Vector3(0, Field.Bottom + FakeHeight, GameLayer.layerPlayer) };
    }

    public override void Appear(Action appeared)
    {
        fanDamager.damage = Enemy_Get_Datas.GetDamagePowered(FanDamage);
        animEvents.onAttackStartEvent = OnAttackStartEvent;
        base.Appear(appeared);
    }

    public void OnAttackStartEvent() => centreGun.ShootDefault();

    public void OnBulletNormalCollided(SceneObject target, Vector3 place) => Hits.Hurt(target, fanDamager);

    protected override void OnAppeared()
    {
        RestLens();
        base.OnAppeared();
        StartRoutine(BossAttack2());
    }

    protected override void StartFight() => StartRoutine(BossAttack1());

    protected override void StopGuns()
    {
        Switch(allGunAttacks1, false);
        RestLens();
        charge.SetActive(false);
    }

    IEnumerable<Wait> BossAttack1()
    {
        yield return Wait.Seconds(1);
        while (true)
        {
            Switch(allGunAttacks1, true);
            yield return Wait.Seconds(GunTime);
            Switch(allGunAttacks1, false);
            lensAimer.StartTarget();
            sight.strength = SightStrength;
            yield return Wait.Seconds(Beat);
            for (var i = 0; i < AimedShots; i++)
            {
                OnAttackStartEvent();
                yield return Wait.Seconds(Beat);
            }
            RestLens();
            charge.SetActive(true);
            yield return Wait.Seconds(Beat);
            for (var i = 0; i < Fans; i++)
            {
                ShootFan();
                yield return Wait.Seconds(Beat);
            }
            charge.SetActive(false);
            yield return Wait.Seconds(1);
        }
    }

    void RestLens()
    {
        sight.strength = 0;
        lensAimer.StopTarget();
        lensAimer.LerpToDefault(false, ReturnSpeed, null);
    }

    void ShootFan()
    {
        var from = randomCentreGun.parentBarrels.Child(0).Position with { Z = GameLayer.layerBullet };
        Shots.Play(randomCentreGun.shootAudioClipName);
        for (var i = 0; i < FanBullets; i++)
        {
            var angle = FanStep * Chance.Range(-FanSteps, FanSteps + 1) - 180;
            Shots.Launch(FanBullet, from, angle, null, BulletForceType.Enemy, null, targetLayer, Chance.Range(12f, 14f), FanLife, collided, null, false);
        }
    }

    // It keeps its own time, from the warning on.
    IEnumerable<Wait> BossAttack2()
    {
        yield return Wait.Seconds(FirstVolley);
        while (true)
        {
            StartRoutine(AttackCall());
            for (var i = 0; i < Volleys; i++)
            {
                AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot19);
                // They only leave. What they do comes with the strikes.
                foreach (var point in bltPoints)
                    Shots.Launch(StrikeRocket, point.Position with { Z = GameLayer.layerBullet }, point.Angle, null, BulletForceType.Enemy, null, targetLayer,
                        RocketSpeed, RocketLife, null, null, false);
                yield return Wait.Seconds(VolleyTime);
            }
            yield return Wait.Seconds(VolleyPause);
        }
    }

    IEnumerable<Wait> AttackCall()
    {
        yield return Wait.Seconds(StrikeDelay);
        for (var i = 0; i < Strikes; i++)
        {
            if (GP_Datas.Instance.player is { } ship)
                Effects.Show(Strike, new Vector3(0, ship.Position.Y, Position.Z));
            yield return Wait.Seconds(StrikeTime);
        }
    }
}
