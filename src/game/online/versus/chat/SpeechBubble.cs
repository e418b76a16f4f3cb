using System.Text.RegularExpressions;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>What a member says, for a few seconds. It stands on its tip.</summary>
public sealed partial class SpeechBubble : Widget
{
    const float Narrowest = 0.5f, Widest = 2.36f, WidestSideways = 6, Air = 0.5f, Height = 0.73f, TipLength = 0.13f, WordSize = 3, EmojiSize = 5.6f;

    /// <summary>One line, cut before it leaves the screen, to the left of the tip, instead of several lines above it.</summary>
    public bool sideways;

    [Plays("show")] Animator messageAnim = null!;
    Sprite bgMessage = null!, tip = null!;
    Label messageText = null!;

    public void ShowMessage(string message)
    {
        messageText.Size = OneEmoji().IsMatch(message) ? EmojiSize : WordSize;
        messageText.WrapWidth = sideways ? 0 : Widest;
        messageText.ShowCut(message, Lengths.Chat, sideways ? WidestSideways : float.MaxValue);
        var width = Math.Clamp(messageText.PreferredWidth, Narrowest, sideways ? WidestSideways : Widest) + Air;
        var height = sideways || messageText.Size == EmojiSize ? Height : Math.Max(Height, messageText.PreferredHeight + Air / 2);
        var away = sideways ? -Vector2.UnitX : Vector2.UnitY;
        bgMessage.Size = new Vector2(width, height);
        bgMessage.LocalPosition = (away * (TipLength + (sideways ? width : height) / 2)).WithZ();
        (tip.LocalPosition, tip.LocalAngle) = ((away * TipLength).WithZ(), sideways ? 0 : -90);
        messageAnim.Play("show");
    }

    protected override void Layout()
    {
        var body = Rigs.Build("speech", Object).Node("body");
        messageAnim = Get<Animator>()!;
        messageAnim.RealTime = true;
        bgMessage = body.Sliced(0, 0, 1, Height, "ui/speech");
        tip = body.Picture(0, 0, "ui/speech-tip");
        messageText = bgMessage.Object.Body(0, 0, "", WordSize, align: Align.Centre);
        // Over the cells beside its own.
        bgMessage.Order = tip.Order = messageText.Order = 1;
    }

    [GeneratedRegex(@"^<sprite=1[0-5]>$")]
    private static partial Regex OneEmoji();
}
