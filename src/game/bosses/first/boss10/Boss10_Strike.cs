/*
 * Moves one part of the knight's body through a whole charge, as a routine that Boss10_Director
 * walks step by step. Run fixes its target, shows the warning, falls with growing speed, rests,
 * climbs back to where it began and turns upright. If the caller stops walking it halfway, Clear
 * must be called to hide the warning and the edge.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bosses.First;

/// <summary>The knight's charge: it marks its way, falls on the place below which the ship is, and climbs back.</summary>
public sealed class Boss10_Strike : Component
{
    const float WarningTime = 1, Rest = 0.2f;
    const float Low = -6, Side = 3.5f, Middle = 1;
    const float Gain = 60, Fastest = 25, ReturnSpeed = 18, TurnSpeed = 8;

    /// <summary>The part of the body that charges.</summary>
    public SceneObject moveObject = null!;

    public WarningLine way = null!;
    public SceneObject mark = null!;

    /// <summary>What cuts on the way down.</summary>
    public SceneObject edge = null!;

    /// <summary>Hides what a broken-off charge would leave behind.</summary>
    public void Clear()
    {
        way.strength = 0;
        mark.SetActive(false);
        edge.SetActive(false);
    }

    public IEnumerable<Wait> Run()
    {
        var start = moveObject.Position;
        // The ship's place is read once, before the warning: x above 1 aims at 3.5, below -1 at
        // -3.5, the rest at 0. A ship at x = 2 thus has the one second of warning to leave that
        // side.
        var target = new Vector3(GP_Datas.Instance.player.Position.X switch { > Middle => Side, < -Middle => -Side, _ => 0 }, Low, start.Z);
        var direction = Maths.AngleOf((target - start).XY());

        mark.Position = target;
        mark.SetActive(true);
        way.length = (target - start).XY().Length();
        way.Position = start;
        way.Angle = direction;
        for (var age = 0f; age < WarningTime; age += Time.Delta)
        {
            way.strength = WarningLine.Pulse(age);
            yield return Wait.Frame;
        }
        way.strength = 0;
        edge.SetActive(true);

        // Its lower side goes first.
        var speed = 0f;
        var at = start;
        while (at != target)
        {
            moveObject.Position = at = Maths.MoveTowards(at, target, speed * Time.Delta);
            // Grows from 0 by 60 a second and reaches the limit of 25 after about 0.42 seconds.
            speed = MathF.Min(speed + Gain * Time.Delta, Fastest);
            TurnTo(direction + 90);
            yield return Wait.Frame;
        }
        mark.SetActive(false);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        yield return Wait.Seconds(Rest);
        edge.SetActive(false);
        while (at != start)
        {
            moveObject.Position = at = Maths.MoveTowards(at, start, ReturnSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        while (!TurnTo(0))
            yield return Wait.Frame;
    }

    /// <summary>
    /// Each step covers a share of the angle that is left, which alone would only creep closer.
    /// Within one degree it therefore snaps to the goal and returns true, which the last loop of
    /// Run waits for.
    /// </summary>
    bool TurnTo(float angle)
    {
        moveObject.Angle = Maths.LerpAngle(moveObject.Angle, angle, TurnSpeed * Time.Delta);
        if (MathF.Abs(Maths.Turn(moveObject.Angle, angle)) > 1)
            return false;
        moveObject.Angle = angle;
        return true;
    }
}
