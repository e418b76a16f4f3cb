using Quorvane.Ship;

namespace Quorvane.Stage;

/// <summary>Turns enemies that run into the escort ship into damage.</summary>
public sealed class Ship_Physics : RammedShip
{
    public Action<float>? onHit;

    public override void OnTriggerBegin(Collider other)
    {
        if (other.Object.Tag != Tag.Enemy)
            return;
        Log.Message("HIT");
        Ram(other.Object, onHit);
    }
}
