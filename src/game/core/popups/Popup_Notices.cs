namespace Quorvane.Core;

/// <summary>The notice with a header, a text and two buttons that all screens share.</summary>
public sealed class Popup_Notices : Popup
{
    const float ButtonX = 1.95f;

    static Popup_Notices? shared;

    Label textHeader = null!, textInfo = null!;
    Button confirm = null!, exit = null!;
    Action? confirmAction, exitAction;
    bool exitAfterConfirm = true;

    /// <summary>The one of the current scene.</summary>
    public static Popup_Notices Shared => Exists(shared) ? shared! : shared = Make<Popup_Notices>(null);

    /// <param name="strInfo">A backslash and an n in it break the line.</param>
    /// <param name="confirmAction">Without one the notice has a single button.</param>
    /// <param name="exitAfterConfirm">Whether the first button closes the notice, which then acts once it is gone.</param>
    public void SetPopup(string strHeader, string strInfo, Action? confirmAction, Action? exitAction = null, bool exitAfterConfirm = true)
    {
        SetPopup(confirmAction, exitAction, exitAfterConfirm);
        textInfo.Text = strInfo.Replace("\\n", "\n");
        textHeader.Text = strHeader;
    }

    /// <summary>As the other, with the texts it already shows.</summary>
    public void SetPopup(Action? confirmAction, Action? exitAction = null, bool exitAfterConfirm = true)
    {
        // The notice before has had its answer and acts on it first.
        if (IsLeaving)
            OffBoard();
        this.confirmAction = confirmAction;
        this.exitAction = exitAction;
        this.exitAfterConfirm = exitAfterConfirm;
        confirm.SetActive(confirmAction != null);
        exit.Text = confirmAction != null ? "txt_cancel" : "txt_close";
        exit.LocalPosition = exit.LocalPosition with { X = confirmAction != null ? -ButtonX : 0 };
        SetActive(true);
    }

    public void OnPressedButtonConfirm()
    {
        if (exitAfterConfirm)
            Hide();
        else
            confirmAction?.Invoke();
    }

    public override void OnPressedButtonExit()
    {
        if (!IsLeaving)
            confirmAction = null;
        Hide();
    }

    // What the actions open may be this same notice, so it is closed and empty before they run.
    public override void OffBoard()
    {
        var (first, second) = (confirmAction, exitAction);
        confirmAction = exitAction = null;
        base.OffBoard();
        first?.Invoke();
        second?.Invoke();
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 5.6f);
        textHeader = window.Heading(0, 1.95f, "", 5, 7.6f, Align.Centre);
        textInfo = window.Body(0, 0.35f, "", 4.2f, 7.4f, align: Align.Centre);
        exit = window.Button(-ButtonX, -1.75f, 3.6f, 1.2f, Look.Blue, "txt_close", OnPressedButtonExit);
        confirm = window.Button(ButtonX, -1.75f, 3.6f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonConfirm);
    }

    [ProcessReset]
    static void ResetStatics() => shared = null;
}
