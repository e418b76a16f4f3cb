/*
 * Shows one seat of the waiting room, either free with a busy mark or taken by a member. Layout
 * builds both looks as separate groups, and Setup switches between them on each report of the
 * room. The seat remembers its member's id, by which BoardRoomPVP finds the seat that a chat
 * message belongs to.
 */
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>A place in the waiting room.</summary>
public sealed class PlayerItem : Widget
{
    public const float Width = 3, Height = 3.3f;

    /// <summary>The member in it; null while it is free.</summary>
    public string? id;

    [Plays("Enter")] Animator animator = null!;
    SceneObject loadingObj = null!, activeObj = null!;
    Label playerNameText = null!, scoreText = null!;
    Sprite ship = null!;
    SpeechBubble bubble = null!;

    /// <summary>The ship that stands for whoever takes this place.</summary>
    public int Ship { set => ship.Show($"ships/{value}/portrait"); }

    public void Setup(Player? player)
    {
        // What the one before has said goes with them.
        var isNew = player?.playerId != id;
        // Hidden and shown again only for a change of member. A repeated report of the same one
        // keeps the bubble and doesn't replay the entrance.
        if (isNew)
            activeObj.SetActive(false);
        id = player?.playerId;
        loadingObj.SetActive(player == null);
        activeObj.SetActive(player != null);
        if (player == null)
            return;
        playerNameText.Text = ForeignText.Safe(player.playerName, Lengths.Name);
        scoreText.Text = $"Elo points: {player.points}";
        // Comes after activeObj is shown, since the animator sits on that group.
        if (isNew)
            animator.Trigger("Enter");
    }

    public void ShowMessage(string message) => bubble.ShowMessage(message);

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        Object.Picture(0, -0.12f, "ui/stand", 2.5f);

        loadingObj = Object.Group(0, 0, "Free");
        loadingObj.BusyMark(0, 0.45f, 0.9f).SetActive(true);
        loadingObj.Caption(0, -1.15f, "txt_versus_freeplace", 2.7f, Width - 0.4f);

        activeObj = Object.Group(0, 0, "Taken");
        var body = Rigs.Build("standing", activeObj).Node("body");
        animator = activeObj.Get<Animator>()!;
        animator.RealTime = true;
        ship = body.Picture(0, 0.52f, "", 1.85f);
        playerNameText = body.Number(0, -0.9f, "", 3.3f, Width - 0.3f);
        scoreText = body.SoftBody(0, -1.35f, "", 2.4f, Width - 0.4f, Align.Centre);
        // Placed under activeObj so that it vanishes with the member.
        bubble = activeObj.Part<SpeechBubble>(0, 0.95f);
        activeObj.SetActive(false);
    }
}
