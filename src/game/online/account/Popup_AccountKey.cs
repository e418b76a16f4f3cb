using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Takes the key of an account that was made elsewhere, and stays until the server has accepted one or the player gives up.</summary>
public sealed class Popup_AccountKey : Popup
{
    /// <summary>Runs when the player is signed in with the key and the popup has gone.</summary>
    public Action? onAccepted;

    TextField input = null!;
    Label textNotice = null!;
    WaitCover wait = null!;
    bool isAccepted;

    public override void OnEnable()
    {
        base.OnEnable();
        isAccepted = false;
        input.Text = "";
        input.Focus();
        Say(OnlineServer.IsLocal ? "txt_key_local" : "txt_key_remote", Palette.Caption);
    }

    // A sign-in can't be called off, and the screen below has to know who is signed in.
    public override void OnPressedButtonExit()
    {
        if (!wait.IsWaiting)
            Hide();
    }

    public override void OffBoard()
    {
        base.OffBoard();
        if (isAccepted)
            onAccepted?.Invoke();
    }

    void OnPressedButtonPaste()
    {
        input.Text = ForeignText.Line(App.Clipboard.Trim(), input.maxLength);
        input.Focus();
    }

    void OnPressedButtonConfirm()
    {
        if (wait.IsWaiting || IsLeaving)
            return;
        if (input.Text.Trim() == "")
        {
            input.Focus();
            return;
        }
        input.Blur();
        ServiceManager.SignInWithKey(input.Text, wait.For<bool>(OnSignIn));
    }

    void OnSignIn(bool isIn)
    {
        isAccepted = isIn;
        if (isIn)
        {
            Hide();
            return;
        }
        Say(ServiceManager.Failure switch
        {
            Refusal.Limited => "txt_key_limited",
            Refusal.Unavailable => "txt_offline_info",
            _ => "txt_key_wrong",
        }, Palette.Warning);
        input.Focus();
    }

    void Say(string key, Color color)
    {
        textNotice.SetText(key);
        textNotice.Style = TextStyles.Body with { Color = color };
    }

    protected override void Layout(SceneObject window)
    {
        window.CrestedPanel(9.6f, "menu/key", "txt_accountkey", 9.4f);
        window.SoftBody(0, 1.55f, "txt_key_enter_info", 4.4f, 8.4f, Align.Centre);
        input = window.TextField(0, 0.05f, 8.6f, 1.2f, "txt_key_hint", Lengths.Key, 3.9f);
        input.onSubmit = _ => OnPressedButtonConfirm();
        input.onEscape = OnPressedButtonExit;
        window.Button(0, -1.2f, 3.6f, 0.85f, Look.Blue, "txt_paste", OnPressedButtonPaste, "menu/copy");
        textNotice = window.Body(0, -2.35f, "", 3.4f, 8.4f, Align.Centre);
        window.Button(-2.2f, -3.7f, 4, 1.2f, Look.Blue, "txt_cancel", OnPressedButtonExit);
        window.Button(2.2f, -3.7f, 4, 1.2f, Look.Gold, "txt_signin", OnPressedButtonConfirm);
        wait = Object.Part<WaitCover>(0, 0);
    }
}
