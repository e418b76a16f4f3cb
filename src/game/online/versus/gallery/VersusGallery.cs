/*
 * Registers a "versus" entry in the gallery that shows a seat, a face and the emoji row with
 * sample data. A press goes straight to Say instead of through PVPManager, so trying the parts
 * sends no message to a room.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The parts of versus that need no room: a seat that talks, the emoji, and the help.</summary>
sealed class VersusGallery : Widget
{
    const string Name = "Lone Kestrel";

    PlayerItem seat = null!;
    PlayerChatItemPVP face = null!;

    public override void OnStart()
    {
        // The seat's bubble hangs under a group that is hidden until a member is set, so this must
        // come before Say.
        seat.Setup(new Player("1", Name, false));
        Say("Good luck to all of you, and may the best one win!");
    }

    protected override void Layout()
    {
        Object.Add<SortGroup>();
        Object.World();
        face = Object.Part<PlayerChatItemPVP>(0, 5);
        seat = Object.Part<PlayerItem>(0, 0);
        seat.Ship = BoardRoomPVP.FirstRivalShip;
        Emoji.AddRow(Object, 0, -3.5f, 1.2f, emoji => Say(emoji.message));
        var help = Popup.Make<PopupTutorial>(Object);
        Object.Button(0, -6, 3.6f, 1.2f, Look.Blue, "txt_help", () => help.SetActive(true));
    }

    void Say(string message)
    {
        seat.ShowMessage(message);
        face.Setup(new PlayerChat("1", Name, $"{Chance.Range(0, Emoji.Count)}"));
    }

    [Registers]
    static void Register() => Gallery.Add("versus", () =>
    {
        SceneParts.Add();
        Make<VersusGallery>(null);
    });
}
