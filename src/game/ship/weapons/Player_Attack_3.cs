using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>One to three barrels side by side.</summary>
public sealed class Player_Attack_3 : BarrelWeapon
{
    const float SeekerAngle = 90;

    static readonly Barrel[][] sets =
    [
        [new(0, 0.9f)],
        [new(-0.7f, 0.9f), new(0.7f, 0.9f)],
        [new(0, 0.9f), new(-0.7f, 0.9f), new(0.7f, 0.9f)],
    ];

    protected override Barrel[][] listAllBarrels => sets;

    protected override void SetupDatas() =>
        Setup(Player_Get_Datas.p3_idBltNormal, Player_Get_Datas.p3_idBltPowerUp, 80009, 80123, Player_Get_Datas.p3_startShotRate,
            Player_Get_Datas.p3_startBltSpeed, Player_Get_Datas.p3_speedMainCannonBlt);

    protected override void MainCannonAttack()
    {
        for (var i = 0; i < SeekerCount; i++)
            LaunchSeeker(SeekerAngle, null);
    }
}
