/*
 * Runs the home board: fills the slots, sends presses on to other boards and keeps hint and marks
 * current. OpenBoard fills the slots and frees the play button; OnEnable sets the hint and the
 * versus gate, picks what to show by itself and starts FollowClock. ShowMarks runs at both of
 * these and at each GRUpdate, while the marks that depend on time are also polled. Handlers write
 * the next board's static fields, such as backBoard, before they open it.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Online;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>The hub: the chosen ships and drones, and the ways to everything else.</summary>
[Board(BoardID.BoardHome)]
public sealed partial class Board_Home : Board
{
    const float QuitSpeed = 4, ClockMarksEvery = 0.2f;

    /// <summary>
    /// The ids now on display. Zero means an empty slot and is also the starting value, so a first
    /// id of zero builds nothing.
    /// </summary>
    readonly int[] shownPlayers = new int[2], shownDrones = new int[2];
    readonly Pointer pointer = new();
    /// <summary>
    /// Set by the first press on play and cleared in OpenBoard, so that a second press in between
    /// does nothing.
    /// </summary>
    bool isQuiting;

    public override void OpenBoard()
    {
        isQuiting = false;
        SetupPlayerAndDroneSlots();
        base.OpenBoard();
        ShowMarks();
    }

    public override void Escape() => AskToQuit();

    internal static void AskToQuit() =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_quit"), LanguageManager.GetText("txt_quitquestion"),
            () => FadeScreen.Hide(App.Quit, QuitSpeed));

    public override void OnCreate()
    {
        this.RegisterListener(EventID.GRUpdate, _ => ShowMarks());
        this.RegisterListener(EventID.OpenBoard, payload =>
        {
            // Leaving home ends the wait of AskForRating, which would otherwise bring its popup up
            // over another board.
            if (((BoardEvent)payload!).id != BoardID.BoardHome)
                autoPopup.Stop();
        });
    }

    public override void OnEnable()
    {
        ShowHint();
        // Has to come before ShowAutomaticPopup, which may show the panel again through
        // ShowTutorial; in the other order it would vanish at once.
        panelTutorial.SetActive(false);
        ShowVersusGate();
        // A wanted search replaces the automatic popup, so that the two do not open on top of each
        // other.
        if (wantedVersus != null)
            StartRoutine(SearchWantedVersus());
        else
            ShowAutomaticPopup();
        // Precedes ShowMarks, which reads Shop_Gifts.IsOnOffer, so that the gift lights go by the
        // new day.
        Shop_Gifts.CheckNewDay();
        ShowMarks();
        StartRoutine(FollowClock());
    }

    void OnPressedButtonPlay()
    {
        if (isQuiting)
            return;
        isQuiting = true;
        FBLogEvents.LogClickPlay();
        Open(BoardID.BoardMaps);
    }

    void OnPressedButtonDevices()
    {
        Board_Devices.backBoard = BoardID.BoardHome;
        Open(BoardID.BoardDevices);
    }

    void OnPressedButtonTechLab()
    {
        Board_TechLab.backBoard = BoardID.BoardHome;
        Open(BoardID.BoardUpgrades);
    }

    void OnPressedButtonShopGifts()
    {
        (Board_Shop.backBoard, Board_Shop.tab) = (BoardID.BoardHome, ShopTab.Gift);
        Open(BoardID.BoardShopBig);
    }

    void OnPressedButtonFacebook() => App.OpenLink(GameHyperlinks.LinkFacebookGroupApp);

    /// <summary>Opens the hangar at the ship or drone of that slot.</summary>
    void OpenSlot(BoardID board, int slot)
    {
        if (board == BoardID.BoardDrones)
            (Board_Drones.backBoard, Board_Drones.slotDefault) = (BoardID.BoardHome, slot);
        else
            (Board_Players.backBoard, Board_Players.slotDefault) = (BoardID.BoardHome, slot);
        Open(board);
    }

    /// <summary>A hand points at the next step: the tech lab, then the first drone, then the second.</summary>
    void ShowHint()
    {
        // Runs before Task is read, so that the hand shows the step reached by now and not the one
        // before.
        GP_Tutorials.Advance();
        // Other tasks give null, and the pointer then gets no target. The play and tech lab
        // buttons are not found among droneSlots, so their offset stays zero.
        var button = GP_Tutorials.Task switch
        {
            LessonTask.Fly => btnPlay,
            LessonTask.BuyPoint => btnTechLab,
            LessonTask.TakeFirstDrone or LessonTask.TrainDrone => droneSlots[0],
            LessonTask.OpenSecondDrone or LessonTask.TakeSecondDrone => droneSlots[1],
            _ => null,
        };
        // Above a drone's stand the hand leaves the words below it readable.
        pointer.PointAt(button?.Object, Array.IndexOf(droneSlots, button) >= 0 ? new Vector2(0, PlusY) : default);
    }

    void ShowMarks()
    {
        // GRUpdate can arrive while the board is hidden; nothing is lost by leaving then, since
        // OnEnable brings the marks up to date.
        if (!ActiveInTree)
            return;
        ShowClockMarks();
        dotDrones.SetActive(Focus_System.IsHasFocusDroneUnlock());
        dotDevices.SetActive(Focus_System.IsHasFocusNewDevices());
        dotTechLab.SetActive(Focus_System.IsHasFocusUpgrade() || LabRules.CanUpgradeLab);
        focusFeedback?.SetActive(Popup_Community.HasBonus);
        giftLights.SetOnOffer(Shop_Gifts.IsOnOffer);
    }

    // Midnight brings these while nobody presses anything.
    void ShowClockMarks()
    {
        dotVip.SetActive(Board_Vip.HasFreeBundle);
        dotGifts.SetActive(Board_GiftLogin.IsCanCollectLogin());
    }

    IEnumerable<Wait> FollowClock()
    {
        while (true)
        {
            yield return Wait.Seconds(ClockMarksEvery);
            ShowClockMarks();
        }
    }

    void SetupPlayerAndDroneSlots()
    {
        for (var slot = 0; slot < 2; slot++)
        {
            // Fill stores the new ids in the shown arrays by reference, and the lines after these
            // two read them there, so it must run first.
            Fill(parentPlayers[slot], "Prefabs/HomePlayers/Player_", Player_Saved_Datas.GetPlayerUsed(slot), ref shownPlayers[slot]);
            Fill(parentDrones[slot], "Prefabs/Drones/Drone_", Drone_Saved_Datas.GetDroneUsed(slot), ref shownDrones[slot]);
            noDrone[slot].SetActive(shownDrones[slot] == 0);
            var ship = Fleet.Ships.GetName(shownPlayers[slot]);
            // A ship on display that the player does not own has its name set into the text for
            // lent ones.
            textPlayers[slot].Text = Fleet.Ships.IsOwned(shownPlayers[slot]) ? ship : LanguageManager.GetText("txt_lent_name", ship);
            textDrones[slot].SetText(shownDrones[slot] == 0 ? "txt_emptyslot" : Fleet.Drones.GetName(shownDrones[slot]));
        }
    }

    static void Fill(SceneObject parent, string path, int id, ref int shown)
    {
        // An unchanged id keeps its figure, so coming back to home does not build it anew.
        if (id == shown)
            return;
        // Stored before the figure is made: an id without a template leaves the slot bare and is
        // not tried again until the id changes.
        shown = id;
        // Going backwards keeps the remaining indices valid, whether or not Destroy takes the
        // child out at once.
        for (var i = parent.ChildCount - 1; i >= 0; i--)
            parent.Child(i).Destroy();
        // An id of zero stops here: going from 3 to 0 removes the old figure and makes no new one.
        if (id > 0 && Templates.Make(path + id, parent) is { } figure)
            figure.LocalPosition = Vector3.Zero;
    }
}
