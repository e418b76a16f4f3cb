/*
 * Lets the player look through the devices, choose one and put it on a ship or take it off. Two
 * choices make up the state: the ship, as an index into listIdPlayers, and the device in current.
 * Select and Browse change them, DeviceRules changes what is worn, and Refresh then brings list,
 * frame, buttons and slots up to date. Other boards can set the static fields before opening this
 * one to ask for a ship, a slot and a way back.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>The inventory of devices, and the ships that wear them.</summary>
[Board(BoardID.BoardDevices)]
public sealed partial class Board_Devices : DeviceBoard
{
    internal static readonly SavedFlag wasInstalled = new("FIRST_INSTALL_DEVICES");

    /// <summary>Where the back button leads; and the ship and its slot that the next opening shows.</summary>
    public static BoardID backBoard = BoardID.BoardHome;
    /// <summary>
    /// An idPlayer that is not among the owned ships asks for none. OpenBoard sets it back to 0
    /// after use, so a request counts for one opening.
    /// </summary>
    public static int idPlayer, indexDeviceUse;

    readonly List<int> listIdPlayers = [];
    readonly Pointer pointer = new();
    int currentIndexPlayer;

    /// <summary>The chosen device.</summary>
    Device? current;

    /// <summary>
    /// Needs at least one owned ship and an index within the list; OpenBoard sees to the index.
    /// </summary>
    int Ship => listIdPlayers[currentIndexPlayer];

    // The shop has the last cell.
    protected override int ExtraCells => 1;

    public override void OpenBoard()
    {
        base.OpenBoard();
        popupEquipScript.SetActive(false);
        listIdPlayers.Clear();
        foreach (var info in Data_Players.Ships)
            if (Fleet.Ships.IsOwned(info.id))
                listIdPlayers.Add(info.id);
        var asked = listIdPlayers.IndexOf(idPlayer);
        // The asked ship comes first, then the one shown last if its index still fits, then the
        // first. With 3 ships and nothing asked, index 2 stays; with only 2 ships it falls back to
        // 0.
        currentIndexPlayer = asked >= 0 ? asked : currentIndexPlayer < listIdPlayers.Count ? currentIndexPlayer : 0;
        idPlayer = 0;

        var worn = Player_Device_Saved_Datas.GetPlayerDevices(Ship)[indexDeviceUse];
        var device = Device_Saved_Data.GetDevice(worn);
        // The slot request is dropped only once a device was found in it; for an empty slot it
        // stays.
        if (device != null)
            indexDeviceUse = 0;
        // What is chosen is not new any more, so nothing may be chosen in between.
        filter.SetFilter(0);
        // The base is called on purpose: this board's own override would also select the first
        // device and take away its new mark.
        base.OnPressedButtonFilter(0);
        Select(device ?? FirstListed);
        covers.Clear();
        // Fills the panel directly, so that on opening it doesn't depend on the swap that Select
        // has just handed to the covers.
        SwapPanel();
        ShowShip();
        slots.Show(Ship);
        Device_Get_Data.IsNewDevice = false;
    }

    protected override void OnPressedButtonBack()
    {
        // Copied first, because the field goes back to the home board before the next one opens.
        var back = backBoard;
        backBoard = BoardID.BoardHome;
        Open(back);
    }

    void OnPressedButtonBlackBox() => Open(BoardID.BoardFusion);

    protected override void OnPressedButtonFilter(int entry)
    {
        base.OnPressedButtonFilter(entry);
        Select(FirstListed);
    }

    Device? FirstListed => listDevices.Count > 0 ? listDevices[0] : null;

    /// <summary>Chooses a device; one that is chosen already changes between the ship and the store.</summary>
    protected override void OnPressedButtonCell(Device_Cell cell)
    {
        // The order decides: a cell without a device is the shop, an unchosen device is only
        // selected, and a second press takes it off this ship. If no ship wears it, it goes
        // straight into a free slot; with none free, or when another ship wears it,
        // OnPressedButtonEquip asks.
        if (cell.Device == null)
            OpenShop();
        else if (cell.Device != current)
            Select(cell.Device);
        else if (Device_Saved_Data.GetPlayerUse(current.instanceId) == Ship)
            OnPressedButtonUnequip();
        else if (!Device_Saved_Data.IsInUse(current.instanceId) && DeviceRules.FreeSlot(Ship) is >= 0 and var slot)
            PutOn(slot);
        else
            OnPressedButtonEquip();
    }

    void OpenShop()
    {
        (Board_Shop.tab, Board_Shop.backBoard) = (ShopTab.Sale, BoardID.BoardDevices);
        Open(BoardID.BoardShopBig);
    }

    /// <summary>Asks for a slot, and before that whether another ship may lose the device.</summary>
    void OnPressedButtonEquip()
    {
        // The var pattern always matches and just keeps the wearer, -1 for nobody. Nothing is left
        // to do when this ship already wears the device.
        if (current == null || Device_Saved_Data.GetPlayerUse(current.instanceId) is var wearer && wearer == Ship)
            return;
        if (wearer == -1)
            SetPopupEquip();
        else
            Popup_Notices.Shared.SetPopup(Device_Get_Data.GetStringName(current.id),
                LanguageManager.GetText("txt_unequipdevicequestion", DeviceRules.NameOf(wearer), DeviceRules.NameOf(Ship)), SetPopupEquip);
    }

    void SetPopupEquip()
    {
        pointer.Hide();
        popupEquipScript.SetPopup(Ship, IsFirstInstall, OnSlotEquip);
    }

    void OnSlotEquip(int slot)
    {
        // Set before PutOn, whose Refresh leads to CheckButtons, which reads the flag to decide on
        // the pointer.
        wasInstalled.Set();
        PutOn(slot);
    }

    void PutOn(int slot)
    {
        // When the rules refuse, there is no sound and the screen stays as it is.
        if (current == null || !DeviceRules.PutOn(current, Ship, slot))
            return;
        AudioManager.PlayOneShot(AllClipName.Sfx_CollectPower);
        Refresh();
    }

    void OnPressedButtonUnequip()
    {
        if (current == null)
            return;
        DeviceRules.TakeOff(current);
        Refresh();
    }

    /// <summary>Shows the device in one of the ship's slots.</summary>
    void OnPressedButtonSlotDevice(int slot) => Select(Device_Saved_Data.GetDevice(Player_Device_Saved_Datas.GetPlayerDevices(Ship)[slot]));

    void OnPressedButtonNextPlayer() => Browse(1);
    void OnPressedButtonPrevPlayer() => Browse(-1);

    void Browse(int way)
    {
        // The count is added so that the remainder can't be negative: with 3 ships, going back
        // from 0 gives (0 - 1 + 3) % 3 = 2.
        currentIndexPlayer = (currentIndexPlayer + way + listIdPlayers.Count) % listIdPlayers.Count;
        slots.Swap(Ship);
        ShowShip();
        // The chosen device stays, but whether it is worn depends on the ship, so the buttons are
        // checked again.
        CheckButtons();
    }

    void Refresh()
    {
        // The list comes first, as MarkCell looks for the device's cell in it.
        RefreshListDevices();
        MarkCell();
        CheckButtons();
        slots.Swap(Ship);
    }

    void Select(Device? device)
    {
        // Has to be set before the rest, since MarkCell, CheckButtons and SwapPanel all read it.
        // Null leaves nothing chosen.
        current = device;
        if (device != null && Device_Get_Data.IsDeviceNew(device.instanceId))
            Device_Get_Data.SetDeviceNew(device.instanceId, false);
        // Only this cell loses its mark, without filling the whole list again.
        CellOf(device)?.focus.SetActive(false);
        MarkCell();
        CheckButtons();
        textDeviceName.Type(device == null ? "" : Device_Get_Data.GetStringName(device.id));
        covers.Swap(SwapPanel);
    }

    void MarkCell()
    {
        // The chosen device may have no cell, for instance when it comes from a ship's slot while
        // the filter leaves it out; then the frame is hidden.
        var cell = CellOf(current);
        cellSelected.SetActive(cell != null);
        if (cell != null)
            cellSelected.MoveTo(cell.Object);
    }

    void CheckButtons()
    {
        // A device on another ship doesn't count as worn here, so it still offers the equip
        // button.
        var isWorn = current != null && Device_Saved_Data.GetPlayerUse(current.instanceId) == Ship;
        btnEquip.SetActive(current != null && !isWorn);
        btnUnequip.SetActive(isWorn);
        pointer.PointAt(IsFirstInstall && btnEquip.ActiveSelf ? btnEquip.Object : null);
    }

    static bool IsFirstInstall => !wasInstalled.IsSet;

    protected override void FillCell(Device_Cell cell, Device? device)
    {
        cell.SetCell(device, showsWearer: true, empty: "icons/menu/plus");
        cell.focus.SetActive(device != null && Device_Get_Data.IsDeviceNew(device.instanceId));
    }

    void SwapPanel()
    {
        deviceIcon.SetCell(current);
        textDeviceRank.SetText(current == null ? "" : Device_Get_Data.GetStringRank(current.rank));
        // The clamp keeps the index within the palette, and no device takes the colour of rank 0.
        textDeviceRank.Color = Palette.Ranks[Math.Clamp(current?.rank ?? 0, 0, Palette.Ranks.Length - 1)];
        textDeviceLevel.SetText(current == null ? "" : $"Lvl. {Device_Get_Data.GetStringLv(current.lv)}");
        stats.SetDeviceStats(current);
    }

    void ShowShip()
    {
        // Goes backwards, so that the indices still to come hold even if a destroyed child leaves
        // the list at once.
        for (var i = playerParent.ChildCount - 1; i >= 0; i--)
            playerParent.Child(i).Destroy();
        // Each ship id needs a template of this name with an Animator in it; a missing one fails
        // here.
        var skeleton = Templates.Make("Prefabs/HomePlayers/Player_" + Ship, playerParent)!.GetInChildren<Animator>()!;
        skeleton.Set(0, "Show");
        skeleton.Queue(0, "Idle2", true);
        textSelect.SetText("txt_selectdeviceforplane", $"{Fleet.Ships.GetName(Ship)} [{DeviceRules.NameOf(Ship)}]");
    }

    /// <summary>
    /// Static fields outlive the board, so they are put back to their starting values here.
    /// </summary>
    [ProcessReset]
    static void ResetStatics() => (backBoard, idPlayer, indexDeviceUse) = (BoardID.BoardHome, 0, 0);
}
