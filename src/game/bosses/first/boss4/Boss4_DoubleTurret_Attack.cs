/*
 * Swings two turrets through a fixed table of moves for as long as it is enabled. RotateAttack
 * takes the rows in order, switches the guns and turns both pivots until each has arrived.
 * Enabling it again starts at the first row.
 */
using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>Two turrets sweep the field side by side, then against each other. One that is gone is passed over.</summary>
public sealed class Boss4_DoubleTurret_Attack : Component
{
    enum Guns { Keep, On, Off }

    const float Arc = 40, TurnSpeed = 30, Pause = 2;

    /// <summary>
    /// The guns change before the turn of their row. Row four silences them while the left turret
    /// crosses alone to face the other way; a full swing of 80 degrees takes about 2.7 seconds.
    /// </summary>
    static readonly (float Left, float Right, Guns Guns)[] moves =
    [
        (-Arc, -Arc, Guns.Keep), (Arc, Arc, Guns.On), (-Arc, -Arc, Guns.Keep),
        (Arc, -Arc, Guns.Off), (-Arc, Arc, Guns.On), (Arc, -Arc, Guns.Keep),
    ];

    public SceneObject parentRotateL = null!, parentRotateR = null!;
    public Gun_Attack[] attackScripts = [];

    Routine attack;

    public override void OnEnable() => attack = StartRoutine(RotateAttack());
    public override void OnDisable() => attack.Stop();

    IEnumerable<Wait> RotateAttack()
    {
        while (true)
        {
            foreach (var (left, right, guns) in moves)
            {
                Switch(guns);
                // The single & turns both in the same frame; && would hold the right one back
                // until the left arrived.
                while (!(Rotate(parentRotateL, left) & Rotate(parentRotateR, right)))
                    yield return Wait.Frame;
            }
            Switch(Guns.Off);
            yield return Wait.Seconds(Pause);
        }
    }

    void Switch(Guns guns)
    {
        foreach (var gun in attackScripts)
        {
            if (guns == Guns.Keep || !gun.ActiveInTree)
                continue;
            if (guns == Guns.On)
                gun.StartSyncAttack(true);
            else
                gun.StopSyncAttack();
        }
    }

    /// <summary>One frame's turn; true once it has arrived.</summary>
    static bool Rotate(SceneObject pivot, float angle)
    {
        // Counts as arrived, so that the other turret isn't held up.
        if (!Exists(pivot) || !pivot.ActiveInTree)
            return true;
        pivot.Angle = Maths.MoveTowardsAngle(pivot.Angle, angle, TurnSpeed * Time.Delta);
        return pivot.Angle == angle;
    }
}
