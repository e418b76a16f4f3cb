/*
 * Fits the drones into the shared hangar screen: the base board drives the presses and refreshes,
 * and the overrides here add what depends on drones. Whatever is shown or bought concerns
 * cellIndexCurrent, the drone chosen in the list, while ownership, slots and prices are asked from
 * the drone fleet each time. Opening runs the base first and then the guiding routine of the
 * lessons. slotDefault and backBoard are static, so they outlast one board, and other boards can
 * set them; the base reaches them by reference.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;

namespace Quorvane.Hangar;

/// <summary>The drones: which two fly along, what their skills do, and how they grow.</summary>
[Board(BoardID.BoardDrones)]
public sealed partial class Board_Drones : FleetBoard
{
    public static int slotDefault;
    public static BoardID backBoard = BoardID.BoardHome;

    readonly DroneFleet drones = (DroneFleet)Fleet.Drones;
    SceneObject? parentDrone;
    int shown;

    protected override Fleet Fleet => drones;
    protected override ref int SlotDefault => ref slotDefault;
    protected override ref BoardID BackBoard => ref backBoard;

    public override void OnCreate()
    {
        base.OnCreate();
        this.RegisterListener(EventID.GRUpdate, _ => CheckButtonLabel());
    }

    /// <summary>
    /// The popup is closed before anything else, because NextButton points at nothing while it is
    /// active. The lessons start last, when the base has opened the board.
    /// </summary>
    public override void OpenBoard()
    {
        popupTryNow.SetActive(false);
        base.OpenBoard();
        BeginLessons();
    }

    /// <summary>An owned drone that is pressed again takes the first free slot by itself.</summary>
    protected override void OnPressedButtonCell(Cell cell)
    {
        // The pattern tests the slot and names it in one go. With slot 0 taken and slot 1 empty,
        // FreeSlot is 1 and the drone goes there; with both taken it is -1 and the press falls
        // through to the base.
        if (cell.id == cellIndexCurrent && drones.IsOwned(cell.id) && drones.SlotOf(cell.id) < 0 && drones.FreeSlot is >= 0 and var slot)
            SetPlayerUsed(slot, cell.id);
        else
            base.OnPressedButtonCell(cell);
    }

    void OnPressedButtonRemove()
    {
        if (drones.SlotOf(cellIndexCurrent) is >= 0 and var slot)
            SetPlayerUsed(slot, Nobody);
    }

    void OnPressedButtonUnlock() => Unlock(drones.UnlockByStars(cellIndexCurrent));
    void OnPressedButtonUnlockNow() => Unlock(drones.UnlockNow(cellIndexCurrent));
    void OnPressedButtonTry() => popupTryNow.SetPopup(cellIndexCurrent);

    protected override void ShowNoExp() => _textExpAnim.Trigger("Pop");

    protected override void OnPressedButtonAbility(int index)
    {
        base.OnPressedButtonAbility(index);
        var id = cellIndexCurrent;
        textAbiName.SetText("txt_droneability_name_" + id);
        // Rows count from 0 and ranks from FirstRank, so the top row shows rank 2.
        SetPlayerDemo(id, Fleet.FirstRank + index);
    }

    protected override string AbilityIcon(int index) => "icons/drone-skills/" + cellIndexCurrent;

    /// <summary>Lets the drone hover and the ship beside it use its skill.</summary>
    void SetPlayerDemo(int id, int rank)
    {
        // The model is replaced only when another drone is shown; a new rank of the same drone
        // just runs its skill again. The old group is destroyed first, or two drones would hover
        // together.
        if (shown != id)
        {
            shown = id;
            parentDrone?.Destroy();
            parentDrone = parentDroneDemo.Group();
            Templates.Make("Prefabs/Drones/Drone_" + id, parentDrone);
        }
        playerAbiAttack ??= parentPlayerDemo.GetInChildren<Player_Ability>()!;
        playerAbiAttack.DemoDroneSkill(id, rank);
    }

    protected override void SetActiveButtons()
    {
        base.SetActiveButtons();
        var (id, owned) = (cellIndexCurrent, drones.IsOwned(cellIndexCurrent));
        btnRemove.SetActive(drones.SlotOf(id) >= 0);
        btnTry.SetActive(!owned);
        btnUnlock.SetActive(!owned && DroneFleet.OpensByStars(id));
        btnUnlockNow.SetActive(!owned);
        focusUnlock.SetActive(DroneFleet.IsReady(id));
        CheckButtonLabel();
    }

    /// <summary>
    /// Runs with each refresh of the buttons and on GRUpdate too, so the label follows the stars
    /// while the board stays open. With 12 of 30 stars it reads 12/30 in grey; from 30 on it is
    /// plain and gold.
    /// </summary>
    void CheckButtonLabel()
    {
        var (stars, need) = (GameDatas.StarCount, Drone_Get_Datas.GetUnlockStarCost(cellIndexCurrent));
        var unlock = LanguageManager.GetText("txt_unlock");
        btnUnlock.Text = stars < need ? $"{unlock} <sprite=3> {stars}/{need}" : unlock;
        btnUnlock.Look = stars < need ? Look.Grey : Look.Gold;
        btnUnlockNow.SetText("txt_buyfor", $"<sprite=1> {Drone_Get_Datas.GetUnlockNowCost(cellIndexCurrent)}");
    }

    protected override void SetUpgradeCost()
    {
        base.SetUpgradeCost();
        var (have, need) = (drones.Exp, drones.GetLevelExp(cellIndexCurrent));
        // A free level needs 0 experience, so the bar is simply full and nothing is divided by
        // zero. Otherwise 150 of 200 gives 0.75; without the cast the whole-number division would
        // give 0.
        expProgress.Value = need == 0 ? 1 : have / (float)need;
        expProgress.Text = need == 0 ? $"{have}" : $"{have}/{need}";
    }

    protected override void SwapPanel()
    {
        base.SwapPanel();
        var (id, owned) = (cellIndexCurrent, drones.IsOwned(cellIndexCurrent));
        text_Description.SetText(owned ? "" : "txt_drone_desc_" + id);
        parentStats.SetActive(owned);
        textDispLevel.SetActive(owned);
        textDispDamage.SetText($"ATK: {Maths.Round(Drone_Get_Datas.GetBaseDamage(id, -1))}");
        textDispAbiInfo.SetText(drones.GetAbilityInfo(id, drones.GetRank(id)));
        iconSkillRenderer.Show("icons/drone-skills/" + id);
    }

    protected override bool HasMark(int id) => DroneFleet.IsReady(id);

    [ProcessReset]
    static void ResetStatics() => (slotDefault, backBoard) = (0, BoardID.BoardHome);
}
