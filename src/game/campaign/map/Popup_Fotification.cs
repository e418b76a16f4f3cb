/*
 * Presents one zone gate: its star condition, its two gifts and the abilities behind it.
 * SetPopupInformations stores the gate and the callback, then fills and shows the window, so it
 * has to be called for every showing. The claim, collect and exit buttons all end in Answer, which
 * hides the popup and reports once to the caller. ShowAbilities also resizes the panel, because
 * later gates have no abilities to show.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>Shows what a zone gate asks for and what lies behind it, and opens it.</summary>
public sealed class Popup_Fotification : Popup
{
    const float UpperEdge = 5.6f, Height = 11, AbilitiesHeight = 2.9f;

    /// <summary>Each gate adds two abilities to those that runs begin with, as long as there are new ones.</summary>
    const int FirstAbility = 14, LastAbilityGate = 6;

    readonly Box_Rewards[] gifts = new Box_Rewards[2];
    readonly Sprite[] iconAbilities = new Sprite[2];
    readonly Label[] textAbilities = new Label[2];
    Sprite panel = null!, gate = null!;
    Label textPlace = null!, textCondition = null!;
    SceneObject parentAbiUnlock = null!, foot = null!;
    Button btnCollectStars = null!, btnClaim = null!;
    Action<bool, bool>? confirmAction;
    int fIndex;

    /// <param name="confirmAction">Hears once how the player leaves: whether the gate was opened, and if not, whether the player just goes back.</param>
    public void SetPopupInformations(int index, Action<bool, bool> confirmAction)
    {
        (fIndex, this.confirmAction) = (index, confirmAction);
        // Coins come first and gems second; OnPressedButtonClaim relies on this order for its
        // effects. Coins stop growing at gate 3, so gate 5 also shows 50000.
        var bonus = Bonus_Get_Datas.GetFortificationBonus(index);
        for (var i = 0; i < gifts.Length; i++)
            gifts[i].Show(bonus[i].Index, bonus[i].Amount);
        ShowCondition();
        ShowAbilities();
        SetActive(true);
    }

    public void OnPressedButtonClaim()
    {
        // A tap while the popup is leaving must not open the gate again. If Open refuses, the
        // popup stays and nothing is reported.
        if (IsLeaving || !ZoneGates.Open(fIndex))
            return;
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gcoin, gifts[0].Position);
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gem, gifts[1].Position);
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        Answer(true, false);
    }

    public void OnPressedButtonCollectStar() => Answer(false, false);
    public override void OnPressedButtonExit() => Answer(false, true);

    void Answer(bool claimed, bool exit)
    {
        if (IsLeaving)
            return;
        Hide();
        var action = confirmAction;
        // Cleared before the call, so the callback may set up this popup again without its new
        // action being wiped, and no answer is given twice.
        confirmAction = null;
        action?.Invoke(claimed, exit);
    }

    void ShowCondition()
    {
        var (isReady, isLast) = (ZoneGates.IsReady(fIndex), fIndex == ZoneGates.Count - 1);
        // Both buttons have the same place in the foot, so exactly one of them is active.
        btnClaim.SetActive(isReady);
        btnCollectStars.SetActive(!isReady);
        gate.Show(isReady ? "map/gate-open" : "map/gate");
        // The zone behind gate 0 is zone 1; behind the last gate there is none to name.
        textPlace.SetText(isLast ? "" : "txt_zone_name_" + (fIndex + 1));
        // A gate that isn't ready shows the player's stars against those it needs, such as 12/18,
        // and a hint below, which differs for the last gate.
        textCondition.Text = isReady ? LanguageManager.GetText("txt_fortification_done")
            : LanguageManager.GetText("txt_pair", "txt_fortification_condition",
                $"<sprite=3> {GameDatas.StarCount}/{Stage_Datas.GetStarFotificationUnlock(fIndex)}\n")
                + LanguageManager.GetText(isLast ? "txt_commingsoon" : "txt_fortification_gotocollectstar");
        textCondition.Color = isReady ? Palette.Good : Palette.Text;
    }

    void ShowAbilities()
    {
        var hasNew = fIndex <= LastAbilityGate;
        parentAbiUnlock.SetActive(hasNew);
        // Gate 0 shows abilities 14 and 15, gate 6 shows 26 and 27. For later gates hasNew stops
        // the loop before it asks for an icon or name.
        for (var i = 0; hasNew && i < iconAbilities.Length; i++)
        {
            var ability = FirstAbility + 2 * fIndex + i;
            iconAbilities[i].Show("icons/abilities/" + ability);
            textAbilities[i].SetText("txt_ability_name_" + ability);
        }
        // The upper edge stays at 5.6 and only the lower one moves. With abilities the height is
        // 11, the centre 0.1 and the foot -5.4; without them they are 8.1, 1.55 and -2.5, which
        // closes the gap that the hidden group leaves.
        var height = hasNew ? Height : Height - AbilitiesHeight;
        panel.Size = new Vector2(8.4f, height);
        panel.LocalPosition = panel.LocalPosition with { Y = UpperEdge - height / 2 };
        foot.LocalPosition = new Vector3(0, UpperEdge - height, 0);
    }

    protected override void Layout(SceneObject window)
    {
        panel = window.Sliced(0, UpperEdge - Height / 2, 8.4f, Height, "ui/panel");
        gate = window.Picture(0, 5.7f, "map/gate", 3);
        window.Heading(0, 3.65f, "txt_fortification", 5.6f, 7.4f, Align.Centre);
        textPlace = window.Caption(0, 3.05f, "", 3.2f);
        textCondition = window.Text(0, 2.05f, "", TextStyles.Body, 4, 7.4f);
        for (var i = 0; i < gifts.Length; i++)
            gifts[i] = window.Part<Box_Rewards>(i * 2.6f - 1.3f, 0.2f);

        parentAbiUnlock = window.Group(0, -2.2f, "Abilities");
        parentAbiUnlock.Inset(0, 0, 7.7f, 2.45f);
        parentAbiUnlock.Caption(0, 0.88f, "txt_newabilities", 3);
        for (var i = 0; i < iconAbilities.Length; i++)
        {
            // The icon is only a first filling; ShowAbilities puts in the gate's own.
            iconAbilities[i] = parentAbiUnlock.Icon(i * 3.8f - 1.9f, 0.05f, "abilities/14", 1.05f);
            textAbilities[i] = parentAbiUnlock.Text(i * 3.8f - 1.9f, -0.85f, "", TextStyles.SoftBody, 3.2f, 3.6f);
        }

        // The buttons hang on this group, so moving it keeps them 1.05 above the panel's lower
        // edge.
        foot = window.Group(0, UpperEdge - Height, "Foot");
        btnCollectStars = foot.Button(0, 1.05f, 5.2f, 1.3f, Look.Blue, "txt_collectstars", OnPressedButtonCollectStar, "menu/star", 4.4f);
        btnClaim = foot.Button(0, 1.05f, 5.2f, 1.3f, Look.Green, "txt_claim", OnPressedButtonClaim, size: 5.6f);
        window.IconButton(3.6f, 4.95f, 0.6f, "menu/close", OnPressedButtonExit);
    }
}
