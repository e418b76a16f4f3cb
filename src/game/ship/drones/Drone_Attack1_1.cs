using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>As the first drone, with a pause after each turn and shots that fly on for longer.</summary>
public sealed class Drone_Attack1_1 : GunDrone
{
    public override void OnEnable()
    {
        base.OnEnable();
        (shotRate, shotSpeed, idBlt) = (Drone_Get_Datas.d1_shotRate / Haste, Drone_Get_Datas.d1_shotSpeed, Drone_Get_Datas.d1_idBlt);
        (turnRate, turnNumber, lifetime) = (Drone_Get_Datas.d1_turnRate / Haste, Drone_Get_Datas.d1_turnNumber, 8);
    }
}
