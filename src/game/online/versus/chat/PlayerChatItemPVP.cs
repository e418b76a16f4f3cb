/*
 * Shows a name beside one face in a speech frame: Layout builds the parts, then Setup fills them
 * from a PlayerChat and replays the animation.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>A name with the face that its message gives by number.</summary>
public sealed class PlayerChatItemPVP : Widget
{
    public string? id;
    public Art?[] iconSprs = [.. Enumerable.Range(Emoji.First, Emoji.Count).Select(number => Assets.Get<Art>("icons/text/" + number))];

    [Plays("show")] Animator animator = null!;
    Label playerNameText = null!;
    Sprite icon = null!;

    public void Setup(PlayerChat playerChat)
    {
        id = playerChat.playerId;
        playerNameText.Text = ForeignText.Safe(playerChat.playerName, Lengths.Name);
        // The message is a place in iconSprs counted from 0, not a sprite number: "0" gives icon
        // 10. Text that is no number, or a place out of range, leaves the face empty.
        icon.Art = int.TryParse(playerChat.message, out var number) ? iconSprs.ElementAtOrDefault(number) : null;
        Pop();
    }

    public void Pop() => animator.Play("show");

    protected override void Layout()
    {
        var body = Rigs.Build("speech", Object).Node("body");
        animator = Get<Animator>()!;
        animator.RealTime = true;
        body.Sliced(0, 0, 4.6f, 1, "ui/speech");
        playerNameText = body.Body(-2, 0, "", 3.2f, 3.1f);
        icon = body.Icon(1.7f, 0, "", 0.75f);
    }
}
