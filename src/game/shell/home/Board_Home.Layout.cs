/*
 * Builds the objects of the home board and keeps those that the rest of the class later fills,
 * marks or points at. Layout sets the extras along the top edge, then the ship and drone slots,
 * the feature and mode buttons, and the tutorial panel. AddSlot, AddFeature and AddExtra hold the
 * repeated patterns. Figures and names stay empty here, until SetupPlayerAndDroneSlots fills them
 * when the board opens. In the paired arrays index 0 is the left slot and 1 the right.
 */
using Quorvane.Core;
using Quorvane.Hangar;
using Quorvane.Online;
using Quorvane.Rewards;

namespace Quorvane.Shell;

public sealed partial class Board_Home
{
    /// <summary>
    /// ShowHint uses the same height to aim its hand at a drone slot.
    /// </summary>
    const float PlusY = 0.75f;

    readonly SceneObject[] parentPlayers = new SceneObject[2], parentDrones = new SceneObject[2], noDrone = new SceneObject[2];
    readonly Label[] textPlayers = new Label[2], textDrones = new Label[2];
    readonly ButtonEvents[] playerSlots = new ButtonEvents[2], droneSlots = new ButtonEvents[2];
    SceneObject dotGifts = null!, dotDevices = null!, dotTechLab = null!, dotDrones = null!, dotVip = null!, panelTutorial = null!;
    /// <summary>
    /// Stays null when no group link is set, which ShowMarks allows for.
    /// </summary>
    SceneObject? focusFeedback;
    GiftLights giftLights = null!;
    Button btnGifts = null!, btnPlay = null!, btnTechLab = null!, btnDevices = null!, btnVip = null!, btnGift = null!;

    protected override void Layout()
    {
        var top = Object.Edge(Anchor.Top);
        btnVip = AddExtra(top, -4.4f, "vip", "txt_vip", () => Open(BoardID.BoardVip, LoadBoardMode.PopUp));
        btnVip.Add<AutoSetVipIcon>();
        btnGifts = AddExtra(top, -2.75f, "calendar", "txt_gifts", () => Open(BoardID.BoardLogIn, LoadBoardMode.Additive));
        // Has no icon of its own, because GiftLights is laid over the button.
        btnGift = AddExtra(top, 2.75f, "", "txt_free", OnPressedButtonShopGifts);
        giftLights = btnGift.Object.Part<GiftLights>(0, 0);
        AddExtra(top, 4.4f, "settings", "txt_settings", () => Open(BoardID.BoardSettings));
        dotGifts = btnGifts.Object.Dot(0.45f, 0.45f);
        dotVip = btnVip.Object.Dot(0.45f, 0.45f);
        if (AdsView.HasBanners)
            top.Part<AdsView>(0, 7.3f);
        // Decided once, while the board is built. The group lies 1.75 lower, so the button stands
        // at 5.6, right under the settings at 7.35.
        if (GameHyperlinks.LinkFacebookGroupApp != "")
            focusFeedback = AddExtra(top.Group(0, -1.75f), 4.4f, "community", "txt_community", OnPressedButtonFacebook).Object.Dot(0.45f, 0.45f);

        for (var slot = 0; slot < 2; slot++)
        {
            // Mirrors the pair about the middle: ships at -2.55 and 2.55, drones at -3.7 and 3.7.
            var side = slot == 0 ? -1 : 1;
            playerSlots[slot] = AddSlot(side * 2.55f, 2.3f, 4.9f, 1.75f, 2.8f, Fleet.Ships, parentPlayers, textPlayers, slot, BoardID.BoardPlayers);
            droneSlots[slot] = AddSlot(side * 3.7f, -1.9f, 3, 1.7f, 2, Fleet.Drones, parentDrones, textDrones, slot, BoardID.BoardDrones);
            noDrone[slot] = droneSlots[slot].Object.Icon(0, PlusY, "menu/plus", 0.7f).Object;
        }
        // Only the left slot gets a dot, which speaks for the drones as a whole.
        dotDrones = droneSlots[0].Object.Dot(0.6f, 1.5f);

        btnTechLab = AddFeature(-1.05f, -1.35f, "techlab", "txt_techlab", OnPressedButtonTechLab);
        btnDevices = AddFeature(1.05f, -1.35f, "devices", "txt_devices", OnPressedButtonDevices);
        dotTechLab = btnTechLab.Object.Dot(0.6f, 0.6f);
        dotDevices = btnDevices.Object.Dot(0.6f, 0.6f);

        Object.Button(-2.6f, -4.4f, 4.9f, 1.2f, Look.Blue, "txt_survival", () => Open(BoardID.BoardEndless), "menu/survival");
        btnPVP = Object.Button(2.6f, -4.4f, 4.9f, 1.2f, Look.Blue, "txt_pvp", OnPressedButtonPlayPVP, "menu/versus");
        lockPVP = btnPVP.Object.Picture(2.23f, 0.38f, "ui/lock", 0.52f).Object;
        signingIn = Object.Part<WaitCover>(0, 0);
        btnPlay = Object.Button(0, -6.25f, 5.6f, 1.7f, Look.Gold, "txt_play", OnPressedButtonPlay);

        panelTutorial = Object.Sliced(0, 0, 7, 1.15f, "ui/toast").Object;
        panelTutorial.LocalPosition = new Vector3(0, 5.72f, -1.5f);
        // Among the parts of the board, the guns of a tall ship would lie on the text.
        panelTutorial.Add<SortGroup>();
        panelTutorial.Body(0, 0, "txt_home_tutorial", 3.6f, 6.4f, Align.Centre);
        panelTutorial.Pressable(7, 1.15f, () => panelTutorial.SetActive(false));
    }

    /// <param name="top">How far up the figure reaches.</param>
    ButtonEvents AddSlot(float x, float y, float stand, float figure, float top, Fleet fleet, SceneObject[] figures, Label[] names, int slot, BoardID board)
    {
        // Everything hangs under this group, so the offsets below count from the slot's own
        // origin. Most of them grow with stand, the width of the base, or with figure, the scale
        // of the ship or drone.
        var place = Object.Group(x, y, fleet.SlotNames[slot]);
        place.Picture(0, -0.2f * figure, "ui/stand", stand);
        var hover = place.Group(0, 0.75f * figure, "Hover");
        // A group inside hover keeps the figure's scale apart from the animated object, and lets
        // Fill clear out the figure without touching hover.
        figures[slot] = hover.Group();
        figures[slot].Scale = new Vector2(figure);
        Rigs.Build("hover", hover);
        // Rigs.Build has to come first, as the Animator is expected on hover by now. The second
        // slot runs at 0.87 of the speed, so the pair does not move in step.
        hover.Get<Animator>()!.Speed = slot == 0 ? 1 : 0.87f;
        // For a ship, with stand 4.9, the name lies at -1.42, the caption at -1.79 and the bottom
        // at -1.97.
        var below = -0.29f * stand;
        names[slot] = place.Heading(0, below, "", 3.6f, stand, Align.Centre);
        place.Caption(0, below - 0.37f, $"txt_home_{fleet.Key}slot_{slot}", 2.6f, stand);
        var bottom = below - 0.55f;
        var button = place.Pressable(stand * 0.9f, top - bottom, () => OpenSlot(board, slot));
        // The touch area reaches from bottom to top, which is not even about the origin, so its
        // box is moved to the midpoint. For a ship that is (2.8 - 1.97) / 2, about 0.41.
        place.Get<BoxCollider>()!.Offset = new Vector2(0, (top + bottom) / 2);
        return button;
    }

    Button AddFeature(float x, float y, string icon, string text, Action click)
    {
        var button = Object.RoundButton(x, y, 1.7f, "menu/" + icon, click);
        button.Object.Caption(0, -1.15f, text, 3, 1.9f);
        return button;
    }

    static Button AddExtra(SceneObject top, float x, string icon, string text, Action click)
    {
        // An empty name is passed on as it is, because the prefix alone would name no picture.
        var button = top.IconButton(x, 7.35f, 1, icon == "" ? "" : "menu/" + icon, click);
        button.Object.Caption(0, -0.78f, text, 2.7f, 1.35f);
        return button;
    }
}
