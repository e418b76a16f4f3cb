/*
 * Loads the volley values at each enabling, with the rate divided by Haste.
 */
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Fast volleys straight at the target.</summary>
public sealed class Drone_Attack3 : GunDrone
{
    public override void OnEnable()
    {
        base.OnEnable();
        (shotRate, shotSpeed, idBlt) = (Drone_Get_Datas.d3_shotRate / Haste, Drone_Get_Datas.d3_shotSpeed, Drone_Get_Datas.d3_idBlt);
        turnNumber = Drone_Get_Datas.d3_turnNumber;
    }

    /// <summary>
    /// The full aim that Aim last worked out for a target; the turning part may still lag behind
    /// it.
    /// </summary>
    protected override float AngleOf(SceneObject barrel) => angle;
}
