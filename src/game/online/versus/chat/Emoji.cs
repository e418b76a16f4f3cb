/*
 * Lays out a centred row of face buttons; a press hands the Emoji itself to the caller, which
 * takes the message from it.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>A button that says one face.</summary>
public sealed class Emoji : Component
{
    /// <summary>
    /// Sprite numbers 10 to 15. The pattern by which SpeechBubble knows a lone face accepts just
    /// these, so the two must change together.
    /// </summary>
    public const int First = 10, Count = 6;

    const float Size = 1.05f;

    public Label text = null!;
    public string message = "";

    /// <summary>All faces side by side, so far apart.</summary>
    public static void AddRow(SceneObject parent, float x, float y, float pitch, Action<Emoji> send)
    {
        for (var i = 0; i < Count; i++)
        {
            var emoji = parent.Inset(x + (i - (Count - 1) / 2f) * pitch, y, Size, Size).Add<Emoji>();
            emoji.message = $"<sprite={First + i}>";
            emoji.text = emoji.Object.Body(0, 0, "", 7, align: Align.Centre);
            emoji.Object.Pressable(Size, Size, () => send(emoji));
        }
    }

    public override void OnStart() => text.Text = message;
}
