using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A fan of three to five quick shots.</summary>
public sealed class Player_Attack_2 : StraightWeapon
{
    const int HeavyShot = 80156;
    const float Spread = 10;

    protected override void SetupDatas() =>
        Setup(Player_Get_Datas.p2_idBltNormal, Player_Get_Datas.p2_idBltPowerUp, HeavyShot, Player_Get_Datas.p2_startShotRate,
            Player_Get_Datas.p2_startBltSpeed, Player_Get_Datas.p2_speedMainCannonBlt, 1);

    protected override void Shoot(int idBlt) => Fan(idBlt, Math.Clamp(Level + 3, 3, 5), Spread);
}
