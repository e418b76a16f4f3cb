/*
 * Fits the ships into the shared hangar screen: the base board handles the list, the slots and the
 * levels, and the overrides here add previews, ratings, devices and unlocking. Ships are known by
 * id, but the tables and previews count from 0, so FleetIds.FirstShip is subtracted before each
 * lookup. The chosen ship is cellIndexCurrent, and a refresh of the buttons also swaps the device
 * slots to it. slotDefault and backBoard are static and so outlast one board.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Hangar;

/// <summary>The ships: which two fly, how they fire, what they wear, and how they grow.</summary>
[Board(BoardID.BoardPlayers)]
public sealed partial class Board_Players : FleetBoard
{
    /// <summary>How good each ship is, of five stars; 0: nobody has judged it yet.</summary>
    static readonly float[] stars = [2, 3, 3.5f, 4.5f, 4.5f, 0, 4.5f, 4.5f, 5, 5, 0, 0, 0];

    /// <summary>What each ship fires, as a picture for its skills.</summary>
    static readonly string[] weapons = ["cannon", "guns", "guns", "rocket", "rocket", "blade", "rocket", "blade", "target", "power"];

    public static int slotDefault;
    public static BoardID backBoard = BoardID.BoardHome;

    readonly ShipFleet ships = (ShipFleet)Fleet.Ships;
    /// <summary>
    /// One place for each ship in list order, null until that ship is first shown. Previews are
    /// then kept and only switched on and off.
    /// </summary>
    readonly PlanePreviewMove?[] previews = new PlanePreviewMove?[Data_Players.Ships.Length];

    protected override Fleet Fleet => ships;
    protected override ref int SlotDefault => ref slotDefault;
    protected override ref BoardID BackBoard => ref backBoard;

    public override void OpenBoard()
    {
        base.OpenBoard();
        // Comes after the base has opened the board, so the slots show the ship that is current by
        // then.
        slots.Show(cellIndexCurrent);
    }

    void OnPressedButtonBuyNow() => Unlock(ships.UnlockByGems(cellIndexCurrent));
    void OnPressedButtonUnlockNow() => Unlock(ships.UnlockNow(cellIndexCurrent));

    void OnPressedButtonBuySkin()
    {
        FBLogEvents.LogEventUseFutures(TestFeature.BuySkin);
        CommingSoon("txt_skins");
    }

    void OnPressedButtonTryPlayer() => CommingSoon("txt_testflight");

    static void CommingSoon(string what) =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText(what), LanguageManager.GetText("txt_hangar_closed"), null);

    void OnPressedButtonDeviceSlot(int slot)
    {
        // Devices can be put only on a ship that is owned; for others the press does nothing.
        if (!ships.IsOwned(cellIndexCurrent))
            return;
        (Board_Devices.backBoard, Board_Devices.indexDeviceUse, Board_Devices.idPlayer) = (BoardID.BoardPlayers, slot, cellIndexCurrent);
        // The devices board takes the slot, the ship and the way back from its static fields, so
        // they have to be set before it opens.
        Open(BoardID.BoardDevices);
    }

    /// <summary>Lets the ship fire as it does at that rank.</summary>
    protected override void OnPressedButtonAbility(int index)
    {
        base.OnPressedButtonAbility(index);
        var rank = Fleet.FirstRank + index;
        textAbiName.SetText("txt_atrank", $"<color=#F7E257>{ships.GetName(cellIndexCurrent)}</color>", Popup_DroneCraft.Colored(rank));
        textAbiTip.SetText("");
        // The ship has to be made and active before it can show a rank, so SetPlayerDemo hands
        // back its preview.
        SetPlayerDemo().ShowRank(rank);
    }

    protected override string AbilityIcon(int index) => "icons/menu/" + weapons[cellIndexCurrent - FleetIds.FirstShip];

    /// <summary>Brings the chosen ship onto the stand.</summary>
    PlanePreviewMove SetPlayerDemo()
    {
        var chosen = cellIndexCurrent - FleetIds.FirstShip;
        // Switches off every other preview, so that just one ship is on the stand; ships never
        // shown are null and are skipped.
        for (var i = 0; i < previews.Length; i++)
            if (i != chosen)
                previews[i]?.SetActive(false);
        // Makes the preview on the first visit only; later visits find it in the array.
        var preview = previews[chosen] ??= MakePreview(cellIndexCurrent);
        preview.SetActive(true);
        return preview;
    }

    protected override void SetActiveButtons()
    {
        base.SetActiveButtons();
        var (id, owned) = (cellIndexCurrent, ships.IsOwned(cellIndexCurrent));
        btnSelect.SetActive(owned);
        textLent.SetActive(ships.IsLent(id));
        btnBuyNow.SetActive(!owned && ShipFleet.OpensByGems(id));
        btnUnlockNow.SetActive(!owned && ShipFleet.OpensNow(id));
        // Alone it stands at 2.45, on the right. If the ship can also be opened at once, it goes
        // to -2.45 and leaves the right to btnUnlockNow. The place is set on each refresh, because
        // the same button serves all ships.
        btnBuyNow.LocalPosition = btnBuyNow.LocalPosition with { X = ShipFleet.OpensNow(id) ? -UnlockX : UnlockX };
        var price = Player_Get_Datas.GetCostUnlockPlayer(id);
        // The price turns red when the gems fall short. That is only a hint: the button stays
        // active, and the purchase itself gives the answer.
        btnBuyNow.Text = $"{LanguageManager.GetText("txt_unlock")} <sprite=1> {(GameDatas.Gems >= price ? $"{price}" : $"<color=#FFB4A4>{price}</color>")}";
        ShowStars(stars[id - FleetIds.FirstShip]);
        slots.Swap(id);
    }

    protected override void SwapPanel()
    {
        base.SwapPanel();
        textPlayerDesc.SetText("txt_plane_desc_" + cellIndexCurrent);
        textPlayerPower.SetText(GetPlayerPower(cellIndexCurrent));
    }

    /// <summary>The damage of a hit, and what the ship itself, its levels and the lab add to it.</summary>
    static string GetPlayerPower(int id)
    {
        var i = id - FleetIds.FirstShip;
        var own = Player_Get_Datas.GetWingCannonDamageByBase(i);
        var (levels, lab) = (Player_Get_Datas.GetWingCannonDamageByLevel(i), Player_Get_Datas.GetWingCannonDamageByTech(i));
        var total = Player_Get_Datas.GetWingCannonDamage(i);
        // The shares are stored for a pair of hits.
        var share = total / (own + levels + lab);
        // The share scales the three parts so that they add up to the total. With parts of 60, 30
        // and 10 and a total of 50 it is 0.5, which shows 50 (30 + 15 + 5). Each part is rounded
        // by itself, so the shown figures can miss the total slightly.
        return $"ATK: {Maths.Round(total)} ({Maths.Round(own * share)} + <color=#B7EAFB>{Maths.Round(levels * share)}</color> "
            + $"+ <color=#79CD55>{Maths.Round(lab * share)}</color>)";
    }

    protected override string FullName => $"[{DeviceRules.NameOf(cellIndexCurrent)}] {ships.GetName(cellIndexCurrent)}";
    /// <summary>
    /// True for a ship that is in neither slot, since SlotOf then gives -1.
    /// </summary>
    protected override bool WantsPlace => ships.SlotOf(cellIndexCurrent) < 0;
    /// <summary>
    /// The order matters: a lent ship says so even when it is in slot 0. A ship in slot 1 gets its
    /// status from the base.
    /// </summary>
    protected override string GetStatus(int id) => ships.IsLent(id) ? "txt_lent" : ships.SlotOf(id) == 0 ? "Selected" : base.GetStatus(id);

    [ProcessReset]
    static void ResetStatics() => (slotDefault, backBoard) = (0, BoardID.BoardHome);
}
