using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Two to five barrels, and hearts that drift ahead and hurt what they meet.</summary>
public sealed class Player_Attack_9 : BarrelWeapon
{
    const int HeartBurst = 91014;
    const float HeartFactor = 3, HeartRate = 2, HeartTime = 0.5f, HeartPause = 1;

    public Particles heartSpawner = null!;
    public FlameParticles heartCollision = null!;

    /// <summary>Where the shots that follow the main cannon gather.</summary>
    public SceneObject[] mainCannonPoints = [];

    Routine spawnHeart;

    protected override Barrel[][] listAllBarrels => WideBarrels.sets;

    public override void OnCreate()
    {
        base.OnCreate();
        damager.killEvent = killed => Effects.Show(HeartBurst, killed.Position - Vector3.UnitZ);
        heartCollision.collisionCallback += OnHeartCollision;
    }

    public override void StartAttack(bool _isStart)
    {
        base.StartAttack(_isStart);
        if (IsVictory || playerIngameScript is { IsBusy: true })
            return;
        spawnHeart.Stop();
        spawnHeart = StartRoutine(IESpawnHeart());
    }

    protected override void SetupDatas() =>
        Setup(Player_Get_Datas.p9_idBltNormal, Player_Get_Datas.p9_idBltPowerUp, 80127, 80126, Player_Get_Datas.p9_startShotRate,
            Player_Get_Datas.p9_startBltSpeed, Player_Get_Datas.p9_speedMainCannonBlt);

    protected override void MainCannonAttack()
    {
        for (var i = 0; i < Math.Min(SeekerCount, mainCannonPoints.Length); i++)
        {
            var point = mainCannonPoints[i];
            LaunchSeeker(Maths.AngleOf((point.Position - Position).XY()) - 90, point);
        }
    }

    IEnumerable<Wait> IESpawnHeart()
    {
        while (true)
        {
            heartSpawner.Rate = HeartRate;
            yield return Wait.Seconds(HeartTime);
            heartSpawner.Rate = 0;
            yield return Wait.Seconds(HeartPause);
        }
    }

    void OnHeartCollision(SceneObject target)
    {
        damager.damage = GetWingCannonDamage * HeartFactor;
        Hits.Hurt(target, damager);
    }
}
