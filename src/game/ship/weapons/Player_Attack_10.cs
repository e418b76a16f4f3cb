using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Two to five barrels, and missiles that burst round their targets.</summary>
public sealed class Player_Attack_10 : BarrelWeapon
{
    const int MainCannon = 80128, Missile = 82006;
    const float MissileSpeed = 10;

    MissileLauncher launcher = null!;

    protected override Barrel[][] listAllBarrels => WideBarrels.sets;

    protected override void SetupDatas()
    {
        launcher = new MissileLauncher(this, () => GetMainCannonDamage);
        Setup(Player_Get_Datas.p10_idBltNormal, Player_Get_Datas.p10_idBltPowerUp, MainCannon, MainCannon, Player_Get_Datas.p10_startShotRate,
            Player_Get_Datas.p10_startBltSpeed, Player_Get_Datas.p10_speedMainCannonBlt);
    }

    protected override void MainCannonAttack() => launcher.LaunchFan(Missile, rank switch { 3 => 5, 4 => 7, _ => 3 }, MissileSpeed, true);
}
