/*
 * Lets the player type one line in a popup. Open starts a text entry, and OnFrame copies its text
 * and caret to the screen while it stays open. Once the entry is finished or cancelled, OnFrame
 * hides the popup; OffBoard then destroys it and passes on the text unless the entry was
 * cancelled.
 */
namespace Quorvane.Core;

/// <summary>A line to type on, with two buttons. Whoever opened it hears the text once, or nothing when it is called off.</summary>
public sealed class KeyBoard : Popup
{
    const int BlinkFrames = 30;
    const float Room = 8, LineY = 3.4f;

    Label heading = null!, line = null!;
    SceneObject caret = null!;
    TextEntry? entry;
    Action<string>? callBack;
    string shown = "";
    /// <summary>
    /// No caret stands at -1, so the first frame places line and caret even when the text is empty.
    /// </summary>
    int shownCaret = -1;

    /// <param name="title">Says what is to be typed.</param>
    public static void Open(string title, string text, Action<string>? callBack, int maxLength = 60)
    {
        var keyboard = Make<KeyBoard>(null);
        keyboard.heading.SetText(title);
        keyboard.callBack = callBack;
        keyboard.entry = Input.BeginText(text, maxLength);
        keyboard.SetActive(true);
    }

    public override void OnFrame()
    {
        if (entry == null || IsLeaving)
            return;
        if (entry.State != TextEntryState.Open)
        {
            Hide();
            return;
        }
        caret.SetActive(Time.Frame / BlinkFrames % 2 == 0);
        if (entry.Text == shown && entry.Caret == shownCaret)
            return;
        (shown, shownCaret) = (entry.Text, entry.Caret);
        var runsLeft = ReadingOrder.RunsLeft(shown);
        line.Text = Shown(shown);
        line.Align = runsLeft ? Align.Right : Align.Left;
        line.LocalPosition = new Vector3(runsLeft ? Room / 2 : -Room / 2, LineY, 0);
        // The text before the caret goes through Shown as well, because escaping can change its
        // length and CaretAt counts in the text as displayed.
        caret.LocalPosition = line.LocalPosition + line.CaretAt(Shown(shown[..shownCaret]).Length).WithZ();
    }

    static string Shown(string typed) => Markup.Escape(ForeignText.Line(typed, typed.Length));

    public override void OnPressedButtonExit()
    {
        // Cancelled before hiding, since OffBoard reads this state to decide whether the callback
        // is called.
        entry?.Cancel();
        Hide();
    }

    // Until its end the game would hear no key.
    public override void OnDestroy() => entry?.Cancel();

    public override void OffBoard()
    {
        base.OffBoard();
        Object.Destroy();
        if (entry is { State: not TextEntryState.Cancelled })
            callBack?.Invoke(entry.Text);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 3.05f, 9.4f, 5.1f);
        heading = window.Heading(0, 4.8f, "", 5, Room, Align.Centre);
        window.Inset(0, LineY, 8.6f, 1.3f);
        line = window.Body(-Room / 2, LineY, "");
        line.WrapWidth = Room;
        caret = window.Caret(line.Size);
        window.Button(-1.95f, 1.5f, 3.6f, 1.2f, Look.Blue, "txt_cancel", OnPressedButtonExit);
        // Only finishes the entry; OnFrame notices and hides the popup. The field is read at the
        // press, as Layout runs before Open has set it.
        window.Button(1.95f, 1.5f, 3.6f, 1.2f, Look.Gold, "txt_ok", () => entry?.Finish());
    }
}
