using System.Linq;

namespace Quorvane.Core;

/// <summary>
/// A line to type or paste into, in its place on a screen. A press or <see cref="Focus"/> gives it the keyboard; Enter, Escape, another field
/// or hiding it take that away. What was typed stays.
/// </summary>
public sealed class TextField : ButtonEvents
{
    const int BlinkFrames = 30;

    public int maxLength = 60;

    /// <summary>Hears every change that the player makes.</summary>
    public Action<string>? onChange;

    /// <summary>Enter.</summary>
    public Action<string>? onSubmit;

    /// <summary>Escape, which the screen doesn't hear while the field has the keyboard.</summary>
    public Action? onEscape;

    internal Label line = null!, hint = null!;
    internal SceneObject caret = null!, frame = null!;
    internal float room;

    TextEntry? entry;
    string text = "";
    int caretAt, first, end;
    long changedAt;

    /// <summary>Setting it tells nobody.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = value.Length > maxLength ? value[..maxLength] : value;
            if (HasFocus)
                entry = Input.BeginText(text, maxLength);
            Show();
        }
    }

    public bool HasFocus => entry is { State: TextEntryState.Open };

    public void Focus()
    {
        if (!HasFocus)
            entry = Input.BeginText(text, maxLength);
        Show();
    }

    public void Blur()
    {
        entry?.Cancel();
        entry = null;
        Show();
    }

    public override void OnButtonDown(Vector3 pos)
    {
        base.OnButtonDown(pos);
        var x = (pos.X - line.Position.X) / Object.WorldScale.X;
        var nearest = Enumerable.Range(first, end - first + 1).Reverse().MinBy(place => Math.Abs(PlaceOf(place) - x));
        if (!HasFocus)
            entry = Input.BeginText(text, maxLength);
        entry!.MoveCaret(nearest);
        Show();
    }

    public override void OnFrame()
    {
        if (entry is not { } typing)
            return;
        var changed = typing.Text != text;
        text = typing.Text;
        if (changed || typing.Caret != caretAt)
            Show();
        caret.SetActive((Time.Frame - changedAt) / BlinkFrames % 2 == 0);
        if (changed)
            onChange?.Invoke(text);
        if (typing.State == TextEntryState.Open || typing != entry)
            return;
        Blur();
        if (typing.State == TextEntryState.Done)
            onSubmit?.Invoke(text);
        else if (Input.Entry == typing)
            onEscape?.Invoke();
    }

    public override void OnDisable()
    {
        base.OnDisable();
        Blur();
    }

    // Of a text that is too long, the part round the caret is seen.
    void Show()
    {
        caretAt = HasFocus ? entry!.Caret : 0;
        first = Math.Min(first, caretAt);
        while (WidthOf(first, caretAt) > room)
            first++;
        while (first > 0 && WidthOf(first - 1, text.Length) <= room)
            first--;
        end = text.Length;
        while (WidthOf(first, end) > room)
            end--;
        var runsLeft = ReadingOrder.RunsLeft(text);
        line.Text = Markup.Escape(text[first..end]);
        line.Align = runsLeft ? Align.Right : Align.Left;
        line.LocalPosition = new Vector3(runsLeft ? room / 2 : -room / 2, 0, 0);
        caret.LocalPosition = line.LocalPosition + new Vector3(PlaceOf(caretAt), 0, 0);
        hint.SetActive(text == "");
        frame.SetActive(HasFocus);
        caret.SetActive(HasFocus);
        changedAt = Time.Frame;
    }

    float PlaceOf(int index) => line.CaretAt(Markup.Escape(text[first..index]).Length).X;

    // A label doesn't count spaces at its end, so a mark follows them.
    float WidthOf(int from, int to)
    {
        line.Text = Markup.Escape(text[from..to]) + "|";
        var marked = line.PreferredWidth;
        line.Text = "|";
        return marked - line.PreferredWidth;
    }
}
