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
    const int FirstDrone = 20001, SecondDrone = 20002;
    const string SecondDroneHint = "TUT_DRONE2";
    const float QuitSpeed = 4;

    readonly int[] shownPlayers = new int[2], shownDrones = new int[2];
    readonly Pointer pointer = new();
    Popup_PremiumDailyRewards? popupPremium;
    Popup_SpecialGift? popupSpecialGift;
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
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_quit"), LanguageManager.GetText("txt_quitquestion"), () => FadeScreen.Hide(App.Quit, QuitSpeed));

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ => ShowMarks());

    public override void OnEnable()
    {
        ShowHint();
        // The daily gift waits while the hand leads somewhere.
        if (!GameDatas.IsCollectPremiumDailyGift && !pointer.IsPointing)
            (popupPremium ??= Popup.Make<Popup_PremiumDailyRewards>(Object)).SetActive(true);
        else if (Popup_SpecialGift.IsDue)
            (popupSpecialGift ??= Popup.Make<Popup_SpecialGift>(Object)).SetActive(true);
        else if (Board_GiftLogin.IsMaxTime() && !pointer.IsPointing)
            StartRoutine(OfferIdleGift());
        Shop_Gifts.CheckNewDay();
        ShowMarks();
    }

    // The board is still being opened when it is enabled.
    IEnumerable<Wait> OfferIdleGift()
    {
        yield return Wait.Frame;
        if (BoardManager.currentBoard != BoardID.BoardHome)
            yield break;
        Board_GiftLogin.defaultTab = 1;
        Open(BoardID.BoardLogIn, LoadBoardMode.Additive);
    }

    void OnPressedButtonPlay()
    {
        if (isQuiting)
            return;
        isQuiting = true;
        FBLogEvents.LogClickPlay();
        if (GP_Tutorials.IndexTutorial == 4 && Drone_Saved_Datas.GetDroneLevel(FirstDrone) > 1)
            GP_Tutorials.IndexTutorial++;
        Open(BoardID.BoardMaps);
    }

    void OnPressedButtonDevices()
    {
        Board_Devices.backBoard = BoardID.BoardHome;
        Open(BoardID.BoardDevices);
    }

    void OnPressedButtonShopGifts()
    {
        (Board_Shop.backBoard, Board_Shop.tab) = (BoardID.BoardHome, ShopTab.Gift);
        Open(BoardID.BoardShopBig);
    }

    /// <summary>Opens the hangar at the ship or drone of that slot.</summary>
    void OpenSlot(BoardID board, int slot)
    {
        if (board == BoardID.BoardDrones)
            Board_Drones.slotDefault = slot;
        else
            Board_Players.slotDefault = slot;
        Open(board);
    }

    /// <summary>A hand points at the next step: the tech lab, then the first drone, then the second.</summary>
    void ShowHint()
    {
        var button = GP_Tutorials.IndexTutorial switch
        {
            1 => Drone_Saved_Datas.GetDroneUsed(0) == 0 && Drone_Saved_Datas.GetDroneUsed(1) == 0 ? droneSlots[0] : btnPlay,
            3 => btnTechLab,
            4 => Drone_Saved_Datas.GetDroneLevel(FirstDrone) > 1 ? null : droneSlots[0],
            _ => IsSecondDroneDue() ? droneSlots[1] : null,
        };
        // A hand that points at a closed way would lead nowhere.
        pointer.PointAt(button?.IsLocked() == false ? button.Object : null);
    }

    static bool IsSecondDroneDue()
    {
        var (left, right) = (Drone_Saved_Datas.GetDroneUsed(0), Drone_Saved_Datas.GetDroneUsed(1));
        if (Store.GetInt(SecondDroneHint) == 0 && (left != 0 && right != 0 || left == SecondDrone || right == SecondDrone))
        {
            Store.Set(SecondDroneHint, 1);
            if (GP_Tutorials.IndexTutorial == 5)
                GP_Tutorials.IndexTutorial++;
        }
        return Drone_Saved_Datas.IsDroneUnlocked(SecondDrone)
            ? Store.GetInt(SecondDroneHint) == 0
            : GameDatas.StarCount >= Drone_Get_Datas.GetUnlockStarCost(SecondDrone);
    }

    void ShowMarks()
    {
        if (!ActiveInTree)
            return;
        Mark(dotGifts, btnGifts, Board_GiftLogin.IsCanCollectLogin());
        Mark(dotDrones, droneSlots[0], Focus_System.IsHasFocusDroneUnlock());
        Mark(dotDevices, btnDevices, Focus_System.IsHasFocusNewDevices());
        Mark(dotVip, btnVip, Board_Vip.HasFreeBundle);
        Mark(dotShopGifts, btnShopGifts, Shop_Gifts.IsOnOffer);
        Mark(dotTechLab, btnTechLab, Focus_System.IsHasFocusUpgrade() || LabRules.CanUpgradeLab);

        static void Mark(SceneObject dot, ButtonEvents button, bool on) => dot.SetActive(on && !button.IsLocked());
    }

    void SetupPlayerAndDroneSlots()
    {
        for (var slot = 0; slot < 2; slot++)
        {
            Fill(parentPlayers[slot], "Prefabs/HomePlayers/Player_", Player_Saved_Datas.GetPlayerUsed(slot), ref shownPlayers[slot]);
            Fill(parentDrones[slot], "Prefabs/Drones/Drone_", Drone_Saved_Datas.GetDroneUsed(slot), ref shownDrones[slot]);
            noDrone[slot].SetActive(shownDrones[slot] == 0);
        }
    }

    static void Fill(SceneObject parent, string path, int id, ref int shown)
    {
        if (id == shown)
            return;
        shown = id;
        for (var i = parent.ChildCount - 1; i >= 0; i--)
            parent.Child(i).Destroy();
        if (id > 0 && Templates.Make(path + id, parent) is { } figure)
            figure.LocalPosition = Vector3.Zero;
    }
}
