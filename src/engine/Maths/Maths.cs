using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>Places, angles in degrees, and blends that never overshoot.</summary>
public static class Maths
{
    internal const float Radians = MathF.PI / 180;

    /// <summary>Whether two places are closer than a hundred-thousandth of a unit.</summary>
    public static bool Same(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 1e-10f;

    public static float MoveTowards(float from, float to, float step) =>
        MathF.Abs(to - from) <= step ? to : from + MathF.Sign(to - from) * step;

    public static Vector2 MoveTowards(Vector2 from, Vector2 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        return length <= step || length == 0 ? to : from + way / length * step;
    }

    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float step)
    {
        var way = to - from;
        var length = way.Length();
        return length <= step || length == 0 ? to : from + way / length * step;
    }

    public static float Lerp(float a, float b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);
    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);
    public static Vector3 Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Math.Clamp(t, 0, 1);

    public static float MoveTowardsAngle(float from, float to, float step)
    {
        var way = Turn(from, to);
        return MathF.Abs(way) <= step ? to : from + MathF.Sign(way) * step;
    }

    public static float LerpAngle(float a, float b, float t) => a + Turn(a, b) * Math.Clamp(t, 0, 1);

    /// <summary>The shorter way from one angle to another, -180 to 180.</summary>
    public static float Turn(float from, float to)
    {
        var way = (to - from) % 360;
        if (way > 180)
            way -= 360;
        else if (way < -180)
            way += 360;
        return way;
    }

    public static float AngleBetween(Vector2 a, Vector2 b)
    {
        var lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
        return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector2.Dot(a, b) / lengths, -1, 1)) / Radians;
    }

    /// <summary>From the x axis, -180 to 180.</summary>
    public static float AngleOf(Vector2 direction) => MathF.Atan2(direction.Y, direction.X) / Radians;

    /// <summary>Where something points whose angle 0 is up, such as a bullet.</summary>
    public static Vector2 Up(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Radians);
        return new Vector2(-sin, cos);
    }

    /// <summary>Where something points whose angle 0 is to the right, such as a beam.</summary>
    public static Vector2 Right(float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Radians);
        return new Vector2(cos, sin);
    }

    /// <summary>Sine and cosine of degrees, to a millionth and much faster than the exact ones; right angles are exact.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static (float Sin, float Cos) Turned(float degrees)
    {
        var quarter = MathF.Round(degrees * (1 / 90f));
        var x = (degrees - quarter * 90) * Radians;
        var square = x * x;
        var sin = x * (1 - square * (1 / 6f - square * (1 / 120f - square * (1 / 5040f))));
        var cos = 1 - square * (0.5f - square * (1 / 24f - square * (1 / 720f - square * (1 / 40320f))));
        // Without branches: which way things point is not to be guessed.
        var turns = (int)quarter;
        var swap = -(turns & 1);
        var (s, c) = (BitConverter.SingleToInt32Bits(sin), BitConverter.SingleToInt32Bits(cos));
        var mix = (s ^ c) & swap;
        return (BitConverter.Int32BitsToSingle(s ^ mix ^ (turns & 2) << 30), BitConverter.Int32BitsToSingle(c ^ mix ^ (turns + 1 & 2) << 30));
    }

    /// <summary>To the nearest whole number, halves to the even one.</summary>
    public static float Round(float value) => MathF.Round(value, MidpointRounding.ToEven);

    public static Vector2 XY(this Vector3 v) => new(v.X, v.Y);
    public static Vector3 WithZ(this Vector2 v, float z = 0) => new(v.X, v.Y, z);
}
