/*
 * Rests until the ship is within radius, then closes in a little faster each frame. Contact hurts
 * the ship and breaks the mine; leaving the border removes it without harm. Either way isChecking
 * ends the watch until the next enable.
 */
namespace Quorvane.Enemies;

/// <summary>Sleeps until the ship comes near, then homes in and blows up.</summary>
public sealed class Mine : ShipHunter
{
    const float Touch = 1;

    public float spdStart = 12, spdMax = 20, spdPlus = 0.05f;
    public float dmg = 500;

    float spd;
    bool isChecking;

    public override void OnEnable()
    {
        isChecking = true;
        spd = spdStart;
    }

    public override void OnFrame()
    {
        if (!isChecking || Time.Scale == 0)
            return;
        if (IsOutside)
        {
            isChecking = false;
            Leave();
        }
        else if (HasTarget)
            Watch();
    }

    void Watch()
    {
        var distance = Distance;
        if (distance >= radius)
        {
            // A ship that escapes resets the speed, so the next chase starts slow again.
            spd = spdStart;
            return;
        }
        var at = parentMove.Position;
        parentMove.Position = Maths.MoveTowards(at.XY(), Target!.Position.XY(), spd * Time.Delta).WithZ(at.Z);
        if (spd < spdMax)
            spd += spdPlus;
        if (distance >= Touch)
            return;
        isChecking = false;
        HurtShip(dmg);
        BreakItself();
    }
}
