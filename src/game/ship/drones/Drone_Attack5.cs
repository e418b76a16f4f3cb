/*
 * Loads this drone's fire values on each enabling, dividing both rates by Haste: a Haste of 2
 * would halve the waits.
 */
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Short bursts.</summary>
public sealed class Drone_Attack5 : GunDrone
{
    public override void OnEnable()
    {
        base.OnEnable();
        (shotRate, shotSpeed, idBlt) = (Drone_Get_Datas.d5_shotRate / Haste, Drone_Get_Datas.d5_shotSpeed, Drone_Get_Datas.d5_idBlt);
        (turnRate, turnNumber, lifetime) = (Drone_Get_Datas.d5_turnRate / Haste, Drone_Get_Datas.d5_turnNumber, 8);
    }
}
