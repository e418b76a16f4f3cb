/*
 * Plays back a written list of input events by overwriting the device state of a frame. The
 * constructor parses and sorts the lines, so a bad one fails at once and not in mid-game.
 * Input.Read then calls Drive once a frame while the script is in charge; Drive passes the events
 * that have fallen due to Apply, which changes the fingers and key sets, and then copies that
 * lasting state into the devices. Over tells Input when a driver, if one is set, may take control.
 */
using System.Globalization;
using System.Linq;

namespace Quorvane.Engine;

/// <summary>
/// Scripted devices: one event a line, with its frame, and places in units of the portrait frame.
/// <code>
/// 120 down 0 -6        # touch 0; "down2", "move2", "up2" for the second finger
/// 130 move 2.5 -4 40   # there within 40 frames, in a straight line
/// 180 up
/// 200 tap 3.1 -7.2     # down for 4 frames
/// 260 key Escape       # "hold Q" and "release Q" for long presses
/// 300 type Nova
/// 320 wheel -3         # three notches down, where the pointer is
/// </code>
/// </summary>
public sealed class InputScript
{
    const int TapFrames = 4;

    readonly record struct Line(long Frame, string What, string Rest, float X, float Y, int Length);

    sealed class Finger
    {
        public bool Down;
        public Vector2 From, To;
        /// <summary>
        /// For UpAt, long.MaxValue means that no release is planned.
        /// </summary>
        public long Start, UpAt = long.MaxValue;
        public int Length;

        /// <summary>
        /// A length of 0 or less puts the finger at its goal at once and avoids a division by zero.
        /// Going from (0, -6) to (2.5, -4) in 40 frames from frame 130, it is at (1.25, -5) in
        /// frame 150.
        /// </summary>
        public Vector2 At(long frame) => Length <= 0 ? To : Vector2.Lerp(From, To, Math.Clamp((frame - Start) / (float)Length, 0, 1));

        public void Go(Vector2 to, long frame, int length)
        {
            // Must come first: At still needs the old goal, start and length, so that a move which
            // interrupts another sets out from where the finger is.
            From = At(frame);
            To = to;
            Start = frame;
            Length = length;
        }
    }

    readonly List<Line> lines = [];
    readonly Finger first = new(), second = new();
    readonly List<(Key Key, long Until)> tapped = [];
    KeySet held;
    int next;
    long lastFrame;

    public InputScript(IReadOnlyList<string> text)
    {
        for (var i = 0; i < text.Count; i++)
        {
            var line = text[i].Split('#')[0].Trim();
            if (line == "")
                continue;
            lines.Add(Parse(line) ?? throw new FormatException($"line {i + 1}: \"{line}\" is no input event"));
        }
        // OrderBy is stable, so events of the same frame keep their written order.
        lines = [.. lines.OrderBy(line => line.Frame)];
    }

    /// <summary>Whether the last event has been carried out to its end.</summary>
    internal bool Over => next >= lines.Count && Time.Frame >= lastFrame;

    internal void Drive(ref Devices devices)
    {
        var frame = Time.Frame;
        (devices.Typed, devices.Wheel) = (null, 0);
        // Events whose frame has already passed are still carried out, with their durations
        // counted from the current frame.
        for (; next < lines.Count && lines[next].Frame <= frame; next++)
            Apply(lines[next], frame, ref devices);
        // Runs after the events: a down in the very frame of a tap's release resets UpAt, and the
        // finger stays down.
        if (frame >= first.UpAt)
            (first.Down, first.UpAt) = (false, long.MaxValue);
        devices.Pointer = ToScreen(first.At(frame));
        devices.Left = first.Down;
        devices.Right = second.Down;
        devices.SecondFinger = ToScreen(second.At(frame));
        devices.Keys = held;
        // Backwards, so that a removal does not shift entries still to be checked.
        for (var i = tapped.Count - 1; i >= 0; i--)
            if (tapped[i].Until <= frame)
                tapped.RemoveAt(i);
        foreach (var (key, _) in tapped)
            devices.Keys.Set(key, true);
    }

    void Apply(Line line, long frame, ref Devices devices)
    {
        var place = new Vector2(line.X, line.Y);
        var finger = line.What.EndsWith('2') ? second : first;
        lastFrame = Math.Max(lastFrame, frame + 1);
        switch (line.What.TrimEnd('2'))
        {
            case "down":
                finger.Go(place, frame, 0);
                finger.Down = true;
                finger.UpAt = long.MaxValue;
                break;
            case "move":
                finger.Go(place, frame, line.Length);
                lastFrame = Math.Max(lastFrame, frame + line.Length);
                break;
            case "up":
                finger.Down = false;
                break;
            case "tap":
                finger.Go(place, frame, 0);
                finger.Down = true;
                // A tap at frame 200 is down from 200 to 203 and up in 204. The end is set to 205,
                // so that the script still delivers the release itself.
                finger.UpAt = frame + TapFrames;
                lastFrame = Math.Max(lastFrame, frame + TapFrames + 1);
                break;
            case "key":
                // Until is the first frame without the key: pressed at 260, it is down in 260 and
                // 261.
                tapped.Add((Enum.Parse<Key>(line.Rest), frame + 2));
                lastFrame = Math.Max(lastFrame, frame + 3);
                break;
            case "hold":
                held.Set(Enum.Parse<Key>(line.Rest), true);
                break;
            case "release":
                held.Set(Enum.Parse<Key>(line.Rest), false);
                break;
            case "type":
                devices.Typed += line.Rest;
                break;
            case "wheel":
                devices.Wheel += line.X;
                break;
        }
    }

    static Line? Parse(string line)
    {
        var parts = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < 2 || !long.TryParse(parts[0], out var frame))
            return null;
        var what = parts[1];
        switch (what)
        {
            case "up" or "up2": return new Line(frame, what, "", 0, 0, 0);
            case "down" or "down2" or "tap" or "move" or "move2":
                var length = 0;
                if (parts.Length < 4 || !Number(parts[2], out var x) || !Number(parts[3], out var y))
                    return null;
                if (parts.Length > 4 && !int.TryParse(parts[4], out length))
                    return null;
                return new Line(frame, what, "", x, y, length);
            case "key" or "hold" or "release":
                // A bare digit would be read as a place in the list of keys.
                var name = char.IsAsciiDigit(parts[^1][0]) ? "D" + parts[^1] : parts[^1];
                // Case is ignored here, but the enum's own spelling is stored, because Enum.Parse
                // in Apply is case-sensitive.
                return parts.Length == 3 && Enum.TryParse<Key>(name, true, out var key) ? new Line(frame, what, key.ToString(), 0, 0, 0) : null;
            case "type":
                // Cut from the whole line and not from the parts, which would lose repeated spaces
                // within the text.
                return new Line(frame, what, line[(line.IndexOf("type", StringComparison.Ordinal) + 4)..].Trim(), 0, 0, 0);
            case "wheel":
                return parts.Length == 3 && Number(parts[2], out var notches) ? new Line(frame, what, "", notches, 0, 0) : null;
            default: return null;
        }
    }

    /// <summary>
    /// The invariant culture keeps the point as decimal sign whatever the machine's settings.
    /// </summary>
    static bool Number(string text, out float value) => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Place (0, 0) is the middle of the screen, whose height spans 19.2 units: at 1920 pixels a
    /// unit is 100, so y = -6 lands at 960 - 600 = 360.
    /// </summary>
    static Vector2 ToScreen(Vector2 place) => new Vector2(Screen.Width, Screen.Height) / 2 + place * (Screen.Height / 19.2f);
}
