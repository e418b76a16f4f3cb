/*
 * Loads the shot values at each enabling, with the rate divided by Haste to shorten the pauses.
 */
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Single shots at an even pace.</summary>
public sealed class Drone_Attack1 : GunDrone
{
    public override void OnEnable()
    {
        base.OnEnable();
        (shotRate, shotSpeed, idBlt) = (Drone_Get_Datas.d1_shotRate / Haste, Drone_Get_Datas.d1_shotSpeed, Drone_Get_Datas.d1_idBlt);
    }
}
