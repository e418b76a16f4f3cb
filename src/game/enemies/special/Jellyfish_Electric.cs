/*
 * The Pulse routine does the moving: a push of two units, a turn if the ship is near and below, a
 * second of rest, and again. OnFrame separately checks for a touch. Both end once isChecking is
 * cleared, which happens when the enemy leaves the field after having been inside it.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Drifts in pulses, turns towards a ship that is near below it, and silences its weapons by a touch.</summary>
public sealed class Jellyfish_Electric : ShipHunter
{
    const float Touch = 0.5f, PulseLength = 2, PulseSpeed = 4, SlowestPulse = 0.2f, Rise = 0.2f, Fall = 0.1f;
    const float TurnRate = 10, IdleTime = 1;

    [Plays("Move"), Plays("Idle")] public Animator anim = null!;

    /// <summary>Its collider answers for the enemy; without one a touch does nothing.</summary>
    public Collider? col;

    readonly Damager touch = new();
    bool isChecking, isInScreen;

    public override void OnEnable()
    {
        isChecking = true;
        isInScreen = false;
        StartRoutine(Pulse());
    }

    public override void OnDisable() => StopRoutines();

    public override void OnFrame()
    {
        if (isChecking && Time.Scale > 0 && HasTarget && Distance < Touch)
            OnCollided();
    }

    IEnumerable<Wait> Pulse()
    {
        // It is put in its place right after it was switched on.
        yield return Wait.Frame;
        while (isChecking)
        {
            // Without a ship it stands still, and looks again each frame.
            if (!HasTarget)
            {
                yield return Wait.Frame;
                continue;
            }
            var start = parentMove.Position with { Z = GameLayer.layerEnemy };
            parentMove.Position = start;
            anim.Trigger("Move");
            var (v, rising) = (0f, true);
            // A pulse ends by distance from its start, not by time.
            while (Vector2.Distance(start.XY(), parentMove.Position.XY()) < PulseLength)
            {
                if (Time.Scale > 0)
                {
                    // Speed climbs by 0.2 a frame until it passes 4, is cut to 4, then sinks by
                    // 0.1 a frame. The floor of 0.2 keeps it moving, or the two units might never
                    // be reached.
                    v = rising ? v + Rise : MathF.Max(SlowestPulse, v - Fall);
                    if (v > PulseSpeed)
                        (v, rising) = (PulseSpeed, false);
                    // It travels against its own up direction, so at angle 0 it sinks.
                    parentMove.Position -= (Maths.Up(parentMove.Angle) * v * Time.Delta).WithZ();
                    // It may start outside the border, so being outside counts as leaving only
                    // after it has once been inside.
                    if (!IsOutside)
                        isInScreen = true;
                    else if (isInScreen)
                    {
                        isChecking = false;
                        Leave();
                        yield break;
                    }
                }
                yield return Wait.Frame;
            }

            if (HasTarget && Distance < radius && Target!.Position.Y < parentMove.Position.Y - Touch)
            {
                // The 90 fits the movement against up: a ship straight below lies at -90, which
                // gives 0. The angle is fixed here, so a ship that moves during the turn isn't
                // followed.
                var wanted = Maths.AngleOf((Target.Position - parentMove.Position).XY()) + 90;
                while (MathF.Abs(Maths.Turn(parentMove.Angle, wanted)) >= 0.1f)
                {
                    parentMove.Angle = Maths.LerpAngle(parentMove.Angle, wanted, TurnRate * Time.Delta);
                    yield return Wait.Frame;
                }
            }
            anim.Trigger("Idle");
            yield return Wait.Seconds(IdleTime);
        }
    }

    void OnCollided()
    {
        // The touch goes to the jellyfish's own damageable; the ship's side is told by the event.
        if (col?.Get<Obj_Collider>()?.GetIDamageable() is not { } own)
            return;
        own.TakeDamage(touch, false);
        this.PostEvent(EventID.EMPAttack);
    }
}
