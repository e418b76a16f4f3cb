using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Brings a drone from below to its slot beside the ship, where it starts to fire.</summary>
public sealed class Drone_LerpStart : Component
{
    const float StartSpeed = 48, EndSpeed = 6, StartStep = 0.1f;

    bool hasArrived;

    // A death of the ship hides its drones; one that was still on its way then comes again.
    public override void OnEnable()
    {
        if (!hasArrived)
            StartRoutine(FlyIn());
    }

    // A step a frame, whatever the clock does: a lesson may wait for the drone with the clock frozen.
    IEnumerable<Wait> FlyIn()
    {
        var speed = StartSpeed;
        var step = StartStep;
        while (!Maths.Same(LocalPosition, Vector3.Zero))
        {
            yield return Wait.Frame;
            LocalPosition = Maths.MoveTowards(LocalPosition, Vector3.Zero, speed * Time.Step);
            if (speed <= EndSpeed)
                continue;
            speed -= step;
            step += Time.Step;
        }
        hasArrived = true;
        Get<Drone_Attack>()?.StartAttack();
        this.PostEvent(EventID.OnDroneAppear);
    }
}
