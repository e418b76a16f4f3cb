using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Slow volleys of plasma that appears ahead of the ship, from the middle outwards.</summary>
public sealed class Player_Attack_11 : CannonWeapon
{
    const float MissileSpeed = 30;

    static readonly int[] countBulletWithLevel = [3, 5, 7];
    static readonly (Vector2 Place, float Delay)[] offsetBullet =
    [
        (new(0, 6.5f), 0), (new(-2, 5), 0.1f), (new(2, 5), 0.1f), (new(-4, 3.5f), 0.2f), (new(4, 3.5f), 0.2f), (new(-6, 2), 0.3f), (new(6, 2), 0.3f),
    ];

    MissileLauncher launcher = null!;

    // A change of ships must not bring the next volley forward: it would more than double the fire.
    public override void StartAttack(bool _isStart)
    {
        var next = timeToShot;
        base.StartAttack(_isStart);
        timeToShot = next;
    }

    protected override void SetupDatas()
    {
        launcher = new MissileLauncher(this, () => GetMainCannonDamage);
        (idBltNormal, idBltPowerUp, idCannon) = (Player_Get_Datas.p11_idBltNormal, Player_Get_Datas.p11_idBltPowerUp, Player_Get_Datas.p11_idBltMainCannon);
        idMainCannonBlt = idMainCannonBltAuto = idCannon;
        btlSpeed = Player_Get_Datas.p11_startBltSpeed;
        shotRate = MathF.Max(0.08f, Player_Get_Datas.p11_startShotRate * (1 - addRateByDevice));
        timeRateMainCannon = Player_Get_Datas.GetMainCannonRate(10);
    }

    protected override void Shoot(int idBlt)
    {
        var count = countBulletWithLevel[Math.Clamp(Level - 1, 0, 2)];
        for (var i = 0; i < count; i++)
            LaunchWing(idBlt, offsetBullet[i].Place, 0, btlSpeed, throughShield && isSuper)?.Get<Bullet_Plasma>()?.SetDelay(offsetBullet[i].Delay);
    }

    protected override void MainCannonShoot() => launcher.LaunchFan(idCannon, rank switch { 3 => 10, 4 => 15, _ => 5 }, MissileSpeed);
}
