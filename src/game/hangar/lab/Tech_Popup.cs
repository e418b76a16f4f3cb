/*
 * One window with two uses: it announces an opened ability, or asks before the lab is upgraded.
 * Each SetNoticeInfo prepares its texts and hands them to Show, which arranges the shared labels
 * and buttons for that use and then opens the window. The upgrade itself is done by the caller's
 * action, kept in confirmUpgrade until the player confirms.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Hangar;

/// <summary>Announces a new ability, or asks whether the lab shall grow.</summary>
public sealed class Tech_Popup : Popup
{
    const float ButtonX = 1.95f;

    Label textHeader = null!, textNotice = null!, textDescr = null!, textCondition = null!;
    Ability statAbi = null!;
    SceneObject parentUpgradeTechLab = null!, close = null!;
    Button btnConfirm = null!;
    /// <summary>
    /// Holds the action of the latest upgrade question; an announcement clears it.
    /// </summary>
    Action? confirmUpgrade;

    public void SetNoticeInfo(int stat, int ability)
    {
        confirmUpgrade = null;
        var data = Tech_Ability_Data.All[stat].listDatas[ability];
        statAbi.SetAbility(data.Sprite, data.Level - 1, Tech_Basic.RomanOf(data.Level), true);
        Show("txt_techpopup_unlockability_header",
            LanguageManager.GetText("txt_techpopup_unlockability_desc", Tech_Datas.GetStringAbiName(stat, ability, Tech_Ability_Data.All)),
            Tech_Datas.GetStringAbiInfo(stat, ability, Tech_Ability_Data.All), isAbility: true);
    }

    public void SetNoticeInfo(Action confirmUpgrade)
    {
        // There is nothing left to buy, so a shared notice is shown instead and this window stays
        // as it was.
        if (LabRules.IsLabComplete)
        {
            Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_techlab"), LanguageManager.GetText("txt_techpopupmaxlevel"), null);
            return;
        }
        this.confirmUpgrade = confirmUpgrade;
        var (level, price) = (Tech_Datas.GetTechLabLevel(), Tech_Datas.GetCostUpgrade());

        var (now, next) = (Player_Get_Datas.GetLabPower(level), Player_Get_Datas.GetLabPower(level + 1));
        // Names one gain at most: a rise of Most goes first, and a rise of Start is told only when
        // Most stays the same.
        var gain = next.Most > now.Most ? "\n" + LanguageManager.GetText("txt_techpopup_unlockstatlevel1")
            : next.Start > now.Start ? "\n" + LanguageManager.GetText("txt_techpopup_unlockstatlevel2") : "";
        var (stars, need) = (GameDatas.StarCount, Tech_Datas.GetStarToUpgrade());
        textCondition.SetText("txt_pair", "txt_techpopupcondition", $"<sprite=3> <color={(stars < need ? "#FF5A4A" : "#5FE84A")}>{stars}</color>/{need}");
        // Grey does not disable the button: a press then tells what is missing.
        btnConfirm.Look = LabRules.CanUpgradeLab ? Look.Gold : Look.Grey;
        btnConfirm.SetPrice(1, price, GameDatas.Gems >= price);
        // Adds 2 because the stored level counts from 0 and the text names the next one: a stored
        // 3 is shown as 4 and leads to 5.
        Show("txt_techpopup_unlocklevel_header", LanguageManager.GetText("txt_techpopup_unlocklevel_desc", level + 2),
            $"{LanguageManager.GetText("txt_techpopup_unlockstatlevel_desc")}{gain}", isAbility: false);
    }

    /// <summary>Says what is missing, or lets the lab grow and closes.</summary>
    void OnPressedButtonConfirm()
    {
        // Checked anew at the press, since gems and stars may have changed while the window was
        // open. If both are short, gems are named.
        if (LabRules.CanUpgradeLab)
        {
            // The action buys and redraws the lab's panel before the window closes.
            confirmUpgrade?.Invoke();
            Hide();
        }
        else
            Shortage.Tell(GameDatas.Gems < Tech_Datas.GetCostUpgrade() ? Purchase.NoGems : Purchase.NoStars);
    }

    /// <summary>
    /// Sets everything that differs between the two uses each time, so nothing is left over from
    /// the one before.
    /// </summary>
    void Show(string header, string notice, string description, bool isAbility)
    {
        textHeader.SetText(header);
        textNotice.SetText(notice);
        textDescr.SetText(description);
        statAbi.SetActive(isAbility);
        parentUpgradeTechLab.SetActive(!isAbility);
        // The ability's icon takes the upper space, so both texts move down to make room for it.
        textNotice.LocalPosition = textNotice.LocalPosition with { Y = isAbility ? -0.15f : 1.7f };
        textDescr.LocalPosition = textDescr.LocalPosition with { Y = isAbility ? -0.95f : 0.6f };
        // Close stands in the middle when alone, and to the left when the confirm button is beside
        // it.
        close.LocalPosition = close.LocalPosition with { X = isAbility ? 0 : -ButtonX };
        SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 7.4f);
        textHeader = window.Heading(0, 2.95f, "", 4.8f, 7.6f, Align.Centre);
        statAbi = window.Part<Ability>(0, 1.4f);
        statAbi.Scale = new Vector2(1.3f);
        // The places of the texts and of the close button are those of the upgrade question; Show
        // moves them for an ability.
        textNotice = window.Text(0, 1.7f, "", TextStyles.Number, 4.4f, 7.4f);
        textDescr = window.Body(0, 0.6f, "", 3.8f, 7.4f, Align.Centre);
        close = window.Button(-ButtonX, -2.65f, 3.6f, 1.2f, Look.Blue, "txt_close", OnPressedButtonExit).Object;
        // Holds the condition and the confirm button, so that one switch in Show hides both.
        parentUpgradeTechLab = window.Group(0, 0, "Upgrade");
        textCondition = parentUpgradeTechLab.Text(0, -0.85f, "", TextStyles.Body, 4);
        btnConfirm = parentUpgradeTechLab.Button(ButtonX, -2.65f, 3.6f, 1.2f, Look.Gold, "txt_upgrade", OnPressedButtonConfirm);
    }
}
