/*
 * Shows the overdrive stock and sells one charge at a time for coins. Before overdrive is
 * available, OnEnable swaps the button and the stock line for a note on what it needs. Refresh
 * reads all numbers afresh from the game data, on opening and on each GRUpdate event. The saved
 * flag firstTaken decides whether the next charge is free.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The overdrive charges: how many come along, how many there are, and one more for coins. The first is free.</summary>
public sealed class Panel_OverDrive : Widget
{
    internal static readonly SavedFlag firstTaken = new("FocusBuyItem");

    Label textOverDrive = null!, textStock = null!, textNeed = null!;
    CountBox powerCount = null!;
    Button btnBuy = null!;
    readonly Pointer pointer = new();

    static bool IsFree => !firstTaken.IsSet;
    static int Price => IsFree ? 0 : Stage_Datas.CostOverDrive;

    /// <summary>
    /// The buy handler doesn't redraw by itself; after a purchase the new stock and price appear
    /// through this event.
    /// </summary>
    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ => Refresh());

    public override void OnEnable()
    {
        var isSold = Tech_Datas.HasOverdrive;
        btnBuy.SetActive(isSold);
        textStock.SetActive(isSold);
        // Both lines stand at the same place, so exactly one of them may be visible.
        textNeed.SetActive(!isSold);
        pointer.PointAt(isSold && IsFree && GP_Tutorials.MainSkillDone.IsSet ? btnBuy.Object : null);
        Refresh();
    }

    public void OnPressedButtonBuyPowerUp()
    {
        // Price is read before the grant runs, so the first charge costs 0. The flag is set within
        // the grant, which keeps the free charge for the player if the purchase doesn't go
        // through.
        var result = Wallet.Buy(TypeResource.Coins, Price, () =>
        {
            GameDatas.OverDrive++;
            firstTaken.Set();
        });
        Shortage.Tell(result);
        if (result != Purchase.Done)
            return;
        pointer.Hide();
        powerCount.Get<Animator>()!.Trigger("Flick");
    }

    void Refresh()
    {
        var (stock, most) = (GameDatas.OverDrive, Stage_Datas.GetMaxCountOverDrive());
        // What comes along is capped: a stock of 5 with a limit of 3 gives 3, and a stock of 2
        // gives 2.
        var taken = Math.Min(stock, most);
        if (Tech_Datas.HasOverdrive)
            textOverDrive.SetText("txt_counted", "txt_overdrive", taken, most);
        else
            textOverDrive.SetText("txt_overdrive");
        textStock.SetText("txt_overdrive_stock", taken, stock);
        powerCount.Set(stock);
        // A free charge has price 0, so the button is green even without coins.
        btnBuy.Look = GameDatas.Coins >= Price ? Look.Green : Look.Grey;
        btnBuy.Text = IsFree ? "txt_free" : $"{Stage_Datas.CostOverDrive} <sprite=0>";
    }

    protected override void Layout()
    {
        Object.Panel(0, 0, 10.1f, 1.7f);
        Object.Icon(-4.25f, 0.02f, "menu/overdrive", 1.15f);
        powerCount = Object.Part<CountBox>(-3.62f, -0.5f);
        Rigs.Build("reward", powerCount.Object);
        textOverDrive = Object.Text(-3.35f, 0.45f, "", TextStyles.Number, 4.2f, 4.2f, Align.Left);
        Object.SoftBody(-3.35f, -0.02f, "txt_overdrive_desc", 3.1f, 4.9f);
        textStock = Object.SoftBody(-3.35f, -0.42f, "", 3.1f, 4.9f);
        textNeed = Object.SoftBody(-3.35f, -0.42f, "txt_overdrive_needs", 3.1f, 8);
        textNeed.Color = Palette.Gold;
        btnBuy = Object.Button(3.2f, 0, 2.9f, 1.1f, Look.Green, "txt_free", OnPressedButtonBuyPowerUp, "menu/plus", 4);
    }
}
