/*
 * Builds the waiting room's window and fits its seats to the size of the room. Layout makes the
 * player's own seat and enough rival seats for the largest room, all at the centre. UISetup then
 * calls Arrange for each room it shows, which moves, scales and hides seats without making new
 * ones. Enter decides which of the foot and chat controls are visible at each step.
 */
using Quorvane.Core;

namespace Quorvane.Online;

public sealed partial class BoardRoomPVP
{
    /// <summary>Rooms don't tell what the others fly: each of their places has a ship of its own.</summary>
    public const int FirstRivalShip = 10002;

    const int PerRow = 3;
    const float Middle = 0.5f, Gap = 0.15f, Divider = 1.2f, ChatY = -6.15f, FootY = -7.75f;

    readonly PlayerItem[] opponents = new PlayerItem[Room.Largest - 1];
    PlayerItem mine = null!;
    SceneObject loadingObj = null!, buttonCancel = null!, divider = null!, chat = null!, getReady = null!;
    Label timeText = null!, statusText = null!;

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 10.1f, 17.8f);
        window.Title(0, 7.85f, "txt_versus_room", 7, 8.8f);
        statusText = window.SoftBody(-4.5f, 6.85f, "", 3.6f, 6);
        loadingObj = window.BusyMark(2.1f, 6.85f, 0.62f);
        window.Icon(2.95f, 6.85f, "menu/clock", 0.55f);
        timeText = window.Number(3.35f, 6.85f, "", 4.6f, align: Align.Left);

        divider = window.Group(0, 0, "Divider");
        divider.Text(0, 0, "txt_versus_vs", TextStyles.Title with { LowerColor = Palette.Gold, GlowColor = Color.Hex("FF8A1E8C") }, 8, 2.4f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var line = divider.Picture(side * 2.95f, 0, "ui/white");
            (line.Size, line.Color) = (new Vector2(3.2f, 0.03f), Palette.Gold.WithAlpha(0.45f));
        }
        mine = window.Part<PlayerItem>(0, 0);
        mine.Object.Sliced(0, 0, PlayerItem.Width + 0.28f, PlayerItem.Height + 0.28f, "ui/select").Color = Palette.Cyan;
        // The ship belongs to the seat, not to the member: it is set once here, and
        // PlayerItem.Setup leaves it alone when people come and go.
        for (var i = 0; i < opponents.Length; i++)
            (opponents[i] = window.Part<PlayerItem>(0, 0)).Ship = FirstRivalShip + i;

        chat = window.Group(0, ChatY, "Chat");
        Emoji.AddRow(chat, -1.1f, 0, 1.2f, emoji => PVPManager.UpdateMessage(emoji.message));
        chat.Button(3.65f, 0, 2, 1.1f, Look.Blue, "", UpdateMessage, "menu/chat");
        buttonCancel = window.Button(0, FootY, 4.2f, 1.2f, Look.Red, "txt_cancel", OnCancel).Object;
        // Shares its spot with the cancel button. Enter shows that one while searching or waiting
        // and this one when starting, so the two are not seen together.
        getReady = window.Title(0, FootY, "txt_versus_ready", 7, 8).Object;
        getReady.Add<Pulse>();
    }

    /// <summary>The player above, the rivals below in rows; the fewer they are, the larger.</summary>
    void Arrange(int max)
    {
        var rivals = max - 1;
        // Rounds up: 3 rivals need one row, 5 need two.
        var rows = (rivals + PerRow - 1) / PerRow;
        var (ownScale, rivalScale) = (rows > 1 ? 1 : 1.45f, rivals > 1 ? 1 : 1.45f);
        var (ownHeight, rowHeight) = (PlayerItem.Height * ownScale, PlayerItem.Height * rivalScale + Gap);
        // Centres the whole block on Middle; the last row has no gap below it, hence the minus.
        // For 6 players: 3.3 + 1.2 + 2 * 3.45 - 0.15 = 11.25, so the top is at 0.5 + 5.625 =
        // 6.125.
        var top = Middle + (ownHeight + Divider + rows * rowHeight - Gap) / 2;
        Put(mine, 0, top - ownHeight / 2, ownScale);
        divider.LocalPosition = new Vector3(0, top - ownHeight - Divider / 2, 0);
        top -= ownHeight + Divider;
        for (var i = 0; i < opponents.Length; i++)
        {
            var (row, column) = Math.DivRem(i, PerRow);
            // A short last row is centred by its own count: with 5 rivals the second row holds 2,
            // at -1.575 and 1.575.
            var inRow = Math.Min(PerRow, rivals - row * PerRow);
            opponents[i].SetActive(i < rivals);
            Put(opponents[i], (column - (inRow - 1) / 2f) * (PlayerItem.Width + Gap), top - (row + 0.5f) * rowHeight + Gap / 2, rivalScale);
        }

        static void Put(PlayerItem cell, float x, float y, float scale) => (cell.LocalPosition, cell.Scale) = (new Vector3(x, y, 0), new Vector2(scale));
    }
}
