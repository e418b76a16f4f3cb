/*
 * Sells the battle item given to SetPopup, singly or as a pack of three, and stays open for
 * further purchases. A buy button pays through Wallet, which gets the stock change as a callback,
 * and Shortage hears the result. GRUpdate events redraw the stock and both buttons. Leaving hands
 * the item's index to the exit callback, where the items panel marks it if there is any in stock.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>Sells a battle item, one by one or three at once, until the player has enough.</summary>
public sealed class Popup_BuyItem : Popup
{
    const int Pack = 3;

    IconCell cell = null!;
    CountBox count = null!;
    Label textInfo = null!;
    Button buyOne = null!, buyPack = null!;
    Action<int>? exit;
    int itemIndex;

    /// <param name="exit">Hears the item when the player leaves the popup, which may have been to the shop meanwhile.</param>
    public void SetPopup(int itemIndex, Action<int> exit)
    {
        (this.itemIndex, this.exit) = (itemIndex, exit);
        cell.Set("icons/menu/item-" + itemIndex, itemIndex);
        textInfo.SetText("txt_item_desc_" + itemIndex);
        // The popup is reused for different items, so the stock is drawn here without waiting for
        // an event; the payload is ignored.
        Refresh(null);
        SetActive(true);
    }

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, Refresh);

    /// <summary>Buys one item, or a pack for any other number.</summary>
    public void OnPressedButtonBuyItems(int number)
    {
        if (IsLeaving)
            return;
        var (amount, price) = number == 1 ? (1, Stage_Datas.CostItems[0]) : (Pack, Stage_Datas.CostItems[1]);
        // The stock is read inside the callback, at the moment of the grant: 2 items and a pack
        // make 5.
        var result = Wallet.Buy(TypeResource.Coins, price, () => Stage_Datas.SetItemCount(itemIndex, Stage_Datas.GetItemCount(itemIndex) + amount));
        Shortage.Tell(result);
        if (result == Purchase.Done)
            count.Get<Animator>()!.Trigger("Flick");
    }

    public override void OnPressedButtonExit()
    {
        if (IsLeaving)
            return;
        // Told before hiding, so the panel behind gets its new state without waiting for the popup
        // to go.
        exit?.Invoke(itemIndex);
        Hide();
    }

    void Refresh(object? payload)
    {
        count.Set(Stage_Datas.GetItemCount(itemIndex));
        Show(buyOne, 1, Stage_Datas.CostItems[0]);
        Show(buyPack, Pack, Stage_Datas.CostItems[1]);
    }

    static void Show(Button button, int amount, int price)
    {
        // Too few coins only grey the button; a press still reaches Wallet.Buy, and the result
        // goes to Shortage.Tell.
        var enough = GameDatas.Coins >= price;
        button.Look = enough ? Look.Gold : Look.Grey;
        button.Text = $"+{amount} <sprite=0> {price}";
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 6.6f);
        window.Heading(0, 2.65f, "txt_buyitems", 4.6f, 6, Align.Centre);
        window.IconButton(3.65f, 2.65f, 0.6f, "menu/close", OnPressedButtonExit);
        cell = window.Cell(0, 0.95f, 2.1f);
        count = cell.Object.Part<CountBox>(0.86f, -0.66f);
        Rigs.Build("reward", count.Object);
        textInfo = window.Body(0, -0.75f, "", 3.8f, 7.4f, Align.Centre);
        buyOne = window.Button(-1.95f, -2.2f, 3.7f, 1.25f, Look.Gold, "+1", () => OnPressedButtonBuyItems(1), size: 4.2f);
        buyPack = window.Button(1.95f, -2.2f, 3.7f, 1.25f, Look.Gold, "+3", () => OnPressedButtonBuyItems(Pack), size: 4.2f);
    }
}
