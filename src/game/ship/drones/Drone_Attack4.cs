using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>Sweeps a beam from side to side, then rests and looks for the next target.</summary>
public sealed class Drone_Attack4 : Drone_Attack
{
    const float SweepSpeed = 20, Side = 16;

    /// <summary>Holds the beam; off between sweeps.</summary>
    public SceneObject parentWeapon = null!;

    // The beam comes on at the first of these angles and goes off at the last.
    static readonly float[] stops = [0, -Side, Side, 0];

    float shotRate, timeToShot;
    bool isScanning;
    int countScan;

    public override void OnEnable()
    {
        base.OnEnable();
        shotRate = Drone_Get_Datas.d4_shotRate / Haste;
    }

    public override void OnStart()
    {
        base.OnStart();
        if (parentWeapon.GetInChildren<Beam>(true) is { } beam)
            beam.impactCallback = Hit;
    }

    public override void OnFrame()
    {
        if (!isAttack)
            return;
        foreach (var _ in Time.Beats)
            if (Time.Reached(timeToShot))
                Sweep();
        if (isScanning)
            // The light turns on between two beats.
            parentRotate.LocalAngle = Maths.MoveTowardsAngle(rotation, stops[countScan], SweepSpeed * Time.SinceBeat);
        else
            Aim();
    }

    public override void StopAttack()
    {
        base.StopAttack();
        isScanning = false;
        parentWeapon.SetActive(false);
    }

    void Sweep()
    {
        if (!isScanning)
        {
            isScanning = true;
            countScan = 0;
        }
        Turn(Maths.MoveTowardsAngle(rotation, stops[countScan], SweepSpeed * Time.Delta));
        if (rotation != stops[countScan])
            return;
        if (countScan == 0)
            parentWeapon.SetActive(true);
        if (++countScan < stops.Length)
            return;
        isScanning = false;
        timeToShot = Time.Now + shotRate;
        parentWeapon.SetActive(false);
    }
}
