/*
 * Lets the player choose a match size and opens the waiting room for it. Layout makes one button
 * per size, and each leads to JoinOrCreateRandomRoom with the total number of players. The waiting
 * room and the help are made on first use and kept for later.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The way into versus: how many shall fly.</summary>
public sealed class PopupPVP : Popup
{
    const float Width = 8.6f, Height = 1.5f, Pitch = 1.75f;

    /// <summary>
    /// In the order of Room.Sizes, which ButtonOf relies on.
    /// </summary>
    readonly List<Button> buttons = [];
    BoardRoomPVP? boardRoom;
    PopupTutorial? help;

    public void Play1Vs1() => JoinOrCreateRandomRoom(2);
    public void Play1Vs3() => JoinOrCreateRandomRoom(4);
    public void Play1Vs5() => JoinOrCreateRandomRoom(6);

    /// <summary>
    /// Takes the total of players, the user included, and it must be one of Room.Sizes: for another
    /// number the index is -1 and the list throws.
    /// </summary>
    public Button ButtonOf(int max) => buttons[Array.IndexOf(Room.Sizes, max)];

    public void JoinOrCreateRandomRoom(int max)
    {
        if (IsLeaving)
            return;
        Suggest(max);
        boardRoom ??= Make<BoardRoomPVP>(Object.Parent);
        // Must be active before it searches, because BoardRoomPVP.Setup ignores rooms while the
        // board is hidden.
        boardRoom.SetActive(true);
        boardRoom.JoinOrCreateRandomRoom(max);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 10.1f, 15);
        window.Title(0, 6.35f, "txt_pvp", 8, 6.8f);
        window.IconButton(4.1f, 6.4f, 1, "menu/info", () => (help ??= Make<PopupTutorial>(Object.Parent)).SetActive(true));
        window.Picture(0, 3.35f, "modes/versus");
        window.SoftBody(0, 0.6f, "txt_versus_info", 3.8f, 8.8f, Align.Centre);
        Action[] plays = [Play1Vs1, Play1Vs3, Play1Vs5];
        // The actions and Room.Sizes must run in the same order, or a button's label and portraits
        // would promise another size than it starts.
        for (var i = 0; i < plays.Length; i++)
            buttons.Add(AddSize(window, -0.9f - i * Pitch, Room.Sizes[i] - 1, plays[i]));
        Suggest(Room.Sizes[0]);
        window.Button(0, -6.35f, 3.6f, 1.15f, Look.Blue, "txt_close", OnPressedButtonExit);
    }

    /// <summary>The size chosen last is the main button.</summary>
    void Suggest(int max)
    {
        foreach (var button in buttons)
            button.Look = button == ButtonOf(max) ? Look.Gold : Look.Blue;
    }

    static Button AddSize(SceneObject window, float y, int rivals, Action play)
    {
        var button = window.Button(0, y, Width, Height, Look.Blue, "", play);
        button.label = button.Object.Text(-2.35f, 0.03f, "txt_versus_size_" + rivals, TextStyles.ButtonBlue, 7, 3.2f);
        var strip = button.Object.Inset(1.7f, 0.02f, 4.7f, 1.1f);
        // Shows the same ships as the rival seats of the waiting room, centred: 3 rivals stand at
        // -0.86, 0 and 0.86.
        for (var i = 0; i < rivals; i++)
            strip.Picture((i - (rivals - 1) / 2f) * 0.86f, 0, $"ships/{BoardRoomPVP.FirstRivalShip + i}/portrait", 0.92f);
        return button;
    }
}
