/*
 * Edits one line of text from the device state of each frame. While the entry is open, Input hands
 * Read the devices and the keys of the frame before, which tell new presses from held ones. Read
 * applies typed letters first, then pasting, erasing and caret moves, and ending last, so that
 * letters typed in the same frame as Enter still count. Insert and Erase keep the caret within the
 * text.
 */
using System.Globalization;

namespace Quorvane.Engine;

/// <summary>
/// Open must stay first, since a new entry starts with the value 0.
/// </summary>
public enum TextEntryState { Open, Done, Cancelled }

/// <summary>A line of text being typed; while it is open, keys go to it and not to the game.</summary>
public sealed class TextEntry
{
    /// <summary>
    /// In frames. The first repeat comes when heldFor is 27, the first multiple of 3 above 24, and
    /// then every third frame.
    /// </summary>
    const int RepeatAfter = 24, RepeatEvery = 3;

    readonly int maxLength;
    int heldFor;

    internal TextEntry(string text, int maxLength)
    {
        this.maxLength = Math.Max(1, maxLength);
        Text = text.Length > this.maxLength ? text[..this.maxLength] : text;
        Caret = Text.Length;
    }

    public string Text { get; private set; }
    public int Caret { get; private set; }
    public TextEntryState State { get; private set; }

    /// <summary>As Enter and Escape do. An entry that has ended stays as it is.</summary>
    public void Finish() => End(TextEntryState.Done);
    public void Cancel() => End(TextEntryState.Cancelled);

    public void MoveCaret(int to) => Caret = Math.Clamp(to, 0, Text.Length);

    internal void Read(in Devices devices, KeySet before)
    {
        foreach (var letter in devices.Typed ?? "")
            if (letter == '\b')
                Erase();
            else
                Insert(letter);
        if (devices.Keys.Has(Key.Control) && New(devices, before, Key.V))
            foreach (var letter in App.Clipboard)
                Insert(letter);
        if (Pressed(devices, before, Key.Backspace))
            Erase();
        if (Pressed(devices, before, Key.Delete) && Caret < Text.Length)
            Text = Text.Remove(Caret, 1);
        if (Pressed(devices, before, Key.Left))
            Step(-1);
        if (Pressed(devices, before, Key.Right))
            Step(1);
        if (New(devices, before, Key.Home))
            Caret = 0;
        if (New(devices, before, Key.End))
            Caret = Text.Length;
        // Enter is looked at before Escape, and End ignores a second ending, so both in one frame
        // give Done.
        if (New(devices, before, Key.Enter))
            Finish();
        if (New(devices, before, Key.Escape))
            Cancel();
    }

    // The caret goes where the arrow points, and past a letter with all its marks.
    void Step(int toRight)
    {
        // In text that runs left, the right arrow has to lower the index.
        var step = ReadingOrder.RunsLeft(Text) ? -toRight : toRight;
        do
            MoveCaret(Caret + step);
        while (Caret > 0 && Caret < Text.Length && char.GetUnicodeCategory(Text[Caret]) == UnicodeCategory.NonSpacingMark);
    }

    void End(TextEntryState how)
    {
        if (State == TextEntryState.Open)
            State = how;
    }

    void Insert(char letter)
    {
        // Letters that do not fit or cannot be shown are dropped silently: pasting "a", a line
        // break and "b" gives "ab", if the font has both.
        if (Text.Length < maxLength && !char.IsControl(letter) && !char.IsSurrogate(letter) && Fonts.Has(letter))
            Text = Text.Insert(Caret++, letter.ToString());
    }

    void Erase()
    {
        if (Caret > 0)
            Text = Text.Remove(--Caret, 1);
    }

    bool Pressed(in Devices devices, KeySet before, Key key)
    {
        if (!devices.Keys.Has(key))
            return false;
        if (!before.Has(key))
        {
            // One counter serves the repeating keys, so a new press of one restarts the delay for
            // the others.
            heldFor = 0;
            return true;
        }
        return ++heldFor > RepeatAfter && heldFor % RepeatEvery == 0;
    }

    static bool New(in Devices devices, KeySet before, Key key) => devices.Keys.Has(key) && !before.Has(key);
}
