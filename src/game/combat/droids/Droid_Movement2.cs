/*
 * Runs the flight and the aim of the droids that shoot at enemies. Each frame it checks the
 * target, moves beside it or roams, searches again if it has none, and then turns the turrets.
 * Once the base class reports that time is out, it flies to the exit point and goes back to its
 * pool.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Flies above enemies and turns its turrets to the one it has chosen.</summary>
public sealed class Droid_Movement2 : Droid_Movement
{
    /// <summary>The turrets.</summary>
    public SceneObject[] parentRotates = [];
    public bool rotateToTarget = true;
    public float offsetAngle = -90;

    /// <summary>Share of the way that a turret turns in a second.</summary>
    public float lerpAngleSpeed = 15;

    float rotation;

    public Droid_Movement2() => targetLayer = Layer.Enemy;

    public override void OnFrame()
    {
        if (isTimeOut)
        {
            MoveTo(freePosition, speed);
            // Unlike the fetching droid, this one is pooled only when it reaches the exit point
            // itself.
            if (Maths.Same(Position, freePosition))
                PoolingManager.PoolObject(Object);
            return;
        }
        if (!IsSeen(target) || target == player)
            target = null;
        // A radius of 3 means 1.5 towards the middle and about 2.6 up, or down if the target is
        // above 8. A target at (2, 4) gives the place (0.5, 6.6).
        MoveTo(target != null ? GetBorderPosition(target.Position with { Z = Position.Z }, 3) : RoamingPlace(), speed);
        if (target == null)
        {
            Roam();
            GetTarget(targetLayer);
        }
        // Asked anew, because the search just above may have found a target in this same frame.
        if (IsSeen(target))
            RotateToTarget();
        else
            TurnTo(0);
    }

    protected override float ExitWidth => 10;
    protected override Vector3 Hover => new(0, 1.5f, 0);
    protected override float RoamRadius => 3;
    protected override float UpperHalf => 8;

    void RotateToTarget()
    {
        if (!rotateToTarget)
            return;
        for (var i = parentRotates.Length - 1; i >= 0; i--)
        {
            var angle = Maths.AngleOf((target!.Position - parentRotates[i].Position).XY()) + offsetAngle;
            rotation = Maths.LerpAngle(rotation, angle, lerpAngleSpeed * Time.Delta);
            parentRotates[i].Angle = rotation;
        }
    }

    void TurnTo(float angle)
    {
        // Uses the same rotation as the aiming, so the turrets swing back from where they last
        // pointed instead of jumping.
        rotation = Maths.LerpAngle(rotation, angle, lerpAngleSpeed * Time.Delta);
        foreach (var turret in parentRotates)
            turret.Angle = rotation;
    }
}
