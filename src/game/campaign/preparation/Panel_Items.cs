/*
 * Lets the player mark battle items for the run and opens the shop popup for those out of stock.
 * Stock and marks live in Stage_Datas; the panel keeps only widgets and redraws a slot after
 * changing its data. A click goes to OnPressedButtonItem, which either flips the mark or opens the
 * popup, and the popup reports back through OnEndBuyItems.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The four battle items. The player marks what comes along and buys what is missing.</summary>
public sealed class Panel_Items : Widget
{
    const int Items = 4, LessonItem = 2;
    const float Pitch = 2.4f;

    readonly Item_Slot[] listSlots = new Item_Slot[Items];
    Label textInfo = null!;
    SceneObject itemSelected = null!;
    readonly Pointer pointer = new();
    Popup_BuyItem? popupScript;

    /// <summary>The lesson in which the player takes the shield along, and nothing else.</summary>
    internal static bool IsLesson => GP_Tutorials.IndexTutorial == LessonStep.TakeItem && Stage_Datas.StageCurrent == 2;
    internal static bool IsLessonDone => Stage_Datas.IsItemSelected(LessonItem);
    internal static void ShowLesson() => FloatingText.Show("txt_tut_takeitem", Palette.Gold);

    public override void OnEnable()
    {
        for (var i = 0; i < Items; i++)
        {
            // Drops a mark whose stock is used up, so that a marked item has at least one in
            // stock.
            if (Stage_Datas.GetItemCount(i) == 0 && Stage_Datas.IsItemSelected(i))
                Stage_Datas.SetItemSelected(i, false);
            Redraw(i);
        }
        Describe(IsLesson ? LessonItem : 0);
        // The hand leaves the description readable.
        pointer.PointAt(IsLesson && !IsLessonDone ? listSlots[LessonItem].Button : null, new Vector2(-0.05f, 0.2f));
    }

    void OnPressedButtonItem(int item)
    {
        // During the lesson the other slots only repeat the hint, and so does the lesson's item
        // once it is marked, so the player can't unmark it again.
        if (IsLesson && (item != LessonItem || IsLessonDone))
        {
            ShowLesson();
            return;
        }
        if (Stage_Datas.GetItemCount(item) > 0)
        {
            Stage_Datas.SetItemSelected(item, !Stage_Datas.IsItemSelected(item));
            Redraw(item);
            pointer.Hide();
        }
        else
            (popupScript ??= Popup.Make<Popup_BuyItem>(Object.Parent)).SetPopup(item, OnEndBuyItems);
        Describe(item);
    }

    /// <summary>What was just bought comes along at once.</summary>
    void OnEndBuyItems(int item)
    {
        // The popup also calls this when nothing was bought; the stock is then still 0 and the
        // item stays unmarked.
        Stage_Datas.SetItemSelected(item, Stage_Datas.GetItemCount(item) > 0);
        Redraw(item);
        Describe(item);
    }

    void Redraw(int item) => listSlots[item].SetInfo(Stage_Datas.GetItemCount(item), Stage_Datas.IsItemSelected(item));

    void Describe(int item)
    {
        textInfo.Text = $"<color=#FFD86A>{RewardNames.Of(Granting.Items + item)}:</color> {RewardNames.Info(Granting.Items + item)}";
        itemSelected.LocalPosition = itemSelected.LocalPosition with { X = listSlots[item].LocalPosition.X };
    }

    protected override void Layout()
    {
        Object.Heading(-4.6f, 1.45f, "txt_battleitems");
        Object.SoftBody(4.6f, 1.45f, "txt_battleitems_hint", 3.1f, 5.4f, Align.Right);
        for (var i = 0; i < Items; i++)
        {
            // Each click handler needs its own copy. The loop variable is shared and would be 4 by
            // the time of a click, past the last slot.
            var item = i;
            // Centres the row: the slots stand at -3.6, -1.2, 1.2 and 3.6.
            listSlots[i] = Object.Part<Item_Slot>((i - (Items - 1) / 2f) * Pitch, 0.15f);
            listSlots[i].SetItem(i);
            listSlots[i].Click = () => OnPressedButtonItem(item);
        }
        itemSelected = Object.Picture(0, -0.98f, "ui/tip", 0.4f).Object;
        textInfo = Object.SoftBody(0, -1.35f, "", 3.5f, 9.4f, Align.Centre);
    }
}
