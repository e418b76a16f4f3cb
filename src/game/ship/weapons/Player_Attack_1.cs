using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Heavy bolts, up to three at once on one line; the main cannon throws three blades that come back.</summary>
public sealed class Player_Attack_1 : StraightWeapon
{
    const int Boomerang = 80160;

    protected override SceneObject MainCannonTarget => Object;

    protected override void SetupDatas() =>
        Setup(Player_Get_Datas.p1_idBltNormal, Player_Get_Datas.p1_idBltPowerUp, Boomerang, Player_Get_Datas.p1_startShotRate,
            Player_Get_Datas.p1_startBltSpeed, Player_Get_Datas.p1_speedMainCannonBlt, 3);

    protected override void Shoot(int idBlt) => Fan(idBlt, Math.Clamp(Level, 1, 3), 0);

    protected override void Launched(SceneObject? shot, int index, int count) => shot?.Get<RailBolt>()?.SetPlace(index, count);
}
