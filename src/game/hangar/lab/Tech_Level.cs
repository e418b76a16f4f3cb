/*
 * Shows the lab's level and the stars towards the next one, and starts its upgrade. A press only
 * opens the popup, which calls OnAcceptToUpgrade once the player confirms; that buys the level,
 * tells the tab through onUpgraded and redraws the panel. Tech_Tab must set techPopup and
 * onUpgraded before the button can be used.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Hangar;

/// <summary>The panel of the lab itself below either tab: its level, the stars that the next one needs, and the button that buys it.</summary>
public sealed class Tech_Level : Widget
{
    public const float Y = -6.5f, Width = 10.1f, Height = 2.1f;

    /// <summary>Asks before the gems are spent.</summary>
    public Tech_Popup techPopup = null!;
    /// <summary>
    /// Called without a check for null, so it has to be set; Tech_Tab uses it to refresh texts,
    /// prices and points.
    /// </summary>
    public Action onUpgraded = null!;

    Label textTechLevel = null!, textStarsNeeded = null!;
    Bar techStarProgress = null!;
    Button upgrade = null!;
    SceneObject dotFocusUpgrade = null!;

    [Plays("Pop")] Animator btnUpgradeTechLabAnimator = null!;

    /// <summary>
    /// A change of resources updates only the dot; bar and texts wait for SetStarProgress.
    /// </summary>
    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ => CheckFocusUpgradeButton());

    /// <summary>Points a player whose stat is full to the button.</summary>
    public void Call() => btnUpgradeTechLabAnimator.Trigger("Pop");

    public void SetStarProgress()
    {
        // Levels are stored from 0 and shown from 1, so a stored 3 reads as 4; the maximum is
        // raised by one in the same way.
        var (level, stars, need) = (Tech_Datas.GetTechLabLevel() + 1, GameDatas.StarCount, Tech_Datas.GetStarToUpgrade());
        var shown = LabRules.IsLabComplete ? $"{level}" : $"{level}/{Tech_Datas.MAX_LV_TECHLAB + 1}";
        textTechLevel.SetText("txt_pair", "txt_techlablvl", $"<color=#FF9C1C>{shown}</color>");
        upgrade.Look = LabRules.IsLabComplete ? Look.Grey : Look.Blue;
        textStarsNeeded.SetActive(!LabRules.IsLabComplete);
        techStarProgress.Text = LabRules.IsLabComplete ? "" : $"<sprite=3> {stars}/{need}";
        // The cast avoids whole-number division: 30 of 40 stars gives 0.75, not 0. A complete lab
        // shows a full bar without using need.
        techStarProgress.Value = LabRules.IsLabComplete ? 1 : stars / (float)need;
        CheckFocusUpgradeButton();
    }

    void CheckFocusUpgradeButton() => dotFocusUpgrade.SetActive(LabRules.CanUpgradeLab);

    void OnPressedButtonUpgrageTechLab() => techPopup.SetNoticeInfo(OnAcceptToUpgrade);

    void OnAcceptToUpgrade()
    {
        // The purchase can still be turned down here; then there is no sound and no callback, but
        // the panel is redrawn all the same.
        if (LabRules.UpgradeLab() == Purchase.Done)
        {
            AudioManager.PlayOneShot(AllClipName.Sfx_CollectSupperPower);
            onUpgraded();
        }
        SetStarProgress();
    }

    protected override void Layout()
    {
        var panel = Object.Panel(0, 0, Width, Height);
        textTechLevel = panel.Text(-4.6f, 0.58f, "", TextStyles.Number, 4.4f, 4.6f, Align.Left);
        textStarsNeeded = panel.SoftBody(-4.6f, 0.05f, "txt_techlab_stars", 3, 4.7f);
        techStarProgress = panel.Bar(-2.55f, -0.52f, 4.09f, 0.56f, Palette.Gold);
        btnUpgradeTechLabAnimator = panel.Group(2.5f, 0, "Upgrade").Animate();
        upgrade = btnUpgradeTechLabAnimator.Object.Button(0, 0, 4.4f, 1.2f, Look.Blue, "txt_upgradelab", OnPressedButtonUpgrageTechLab, "menu/techlab", 4);
        dotFocusUpgrade = upgrade.Object.Dot(2.05f, 0.5f);
    }
}
