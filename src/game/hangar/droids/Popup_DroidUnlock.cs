/*
 * Shows the price and star condition of one droid and reports a press on unlock through onUnlock.
 * SetPopup fills the window from the droid's data before opening it. The popup neither buys nor
 * closes itself after a press; its owner does that, and plays animStarConditionTex when stars are
 * missing.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>Says what a droid asks for. The screen below does the unlocking.</summary>
public sealed class Popup_DroidUnlock : Popup
{
    public Action onUnlock = null!;
    [Plays("Pop")] public Animator animStarConditionTex = null!;

    Sprite popupUnlockIconRenderer = null!;
    Label textPopupUnlockCondition = null!;
    Button btnUnlock = null!;

    public void SetPopup(int id)
    {
        var (gems, stars) = (Droid_Data_Balance.GetUnlockCost(id), Droid_Data_Balance.GetUnlockStarCost(id));
        popupUnlockIconRenderer.Show($"droids/{id}/portrait");
        textPopupUnlockCondition.SetText("txt_pair", "txt_fortification_condition", $"<sprite=3> {GameDatas.StarCount}/{stars}");
        btnUnlock.Text = gems == 0 ? "txt_unlock" : $"{LanguageManager.GetText("txt_unlock")} <sprite=1> {gems}";
        // Grey is only a look: the button still reports the press, so the player can learn what is
        // missing.
        btnUnlock.Look = DroidRules.CanUnlock(id) ? Look.Gold : Look.Grey;
        SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 8);
        window.Heading(0, 3.25f, "txt_droid_unlock_header", 5, 7.6f, Align.Centre);
        popupUnlockIconRenderer = window.Picture(0, 1.3f, "", 2.7f);
        window.Body(0, -0.6f, "txt_droid_unlock_effect", 3.8f, 7.4f, Align.Centre);
        // The star line has a group of its own, so the animation moves it and not the whole
        // window.
        animStarConditionTex = window.Group(0, -1.5f, "Condition").Animate();
        textPopupUnlockCondition = animStarConditionTex.Object.Number(0, 0, "", 4.4f, 7.4f);
        window.Button(-1.95f, -2.9f, 3.6f, 1.2f, Look.Blue, "txt_close", OnPressedButtonExit);
        // The field is read at the press, because the board assigns onUnlock only after Popup.Make
        // has returned.
        btnUnlock = window.Button(1.95f, -2.9f, 3.6f, 1.2f, Look.Gold, "txt_unlock", () => onUnlock());
    }
}
