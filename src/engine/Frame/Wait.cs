/*
 * Says what a suspended routine waits for: a kind, plus the one field that kind needs, a length, a
 * condition or another routine. The constructor is private, so filled-in waits come from the
 * static members, which keep kind and detail in agreement.
 */
namespace Quorvane.Engine;

/// <summary>
/// Frame has to stay first: its value is 0, so a default Wait equals Wait.Frame.
/// </summary>
enum WaitKind : byte { Frame, FrameEnd, Seconds, RealSeconds, Condition, Routine }

/// <summary>What a routine waits for before its next step.</summary>
public readonly struct Wait
{
    internal readonly WaitKind What;
    internal readonly float Length;
    internal readonly Func<bool>? Condition;
    internal readonly Routine Other;

    Wait(WaitKind what, float length = 0, Func<bool>? condition = null, Routine other = default)
    {
        What = what;
        Length = length;
        Condition = condition;
        Other = other;
    }

    public static Wait Frame => new(WaitKind.Frame);
    public static Wait FrameEnd => new(WaitKind.FrameEnd);
    public static Wait Seconds(float seconds) => new(WaitKind.Seconds, seconds);
    public static Wait RealSeconds(float seconds) => new(WaitKind.RealSeconds, seconds);
    public static Wait Until(Func<bool> condition) => new(WaitKind.Condition, condition: condition);
    public static Wait For(Routine routine) => new(WaitKind.Routine, other: routine);
}
