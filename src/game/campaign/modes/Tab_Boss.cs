/*
 * Shows one boss as a panel with its picture, name, power and rewards. Layout builds the widgets
 * once, SetBoss remembers the index and fills them, and SetLock chooses between the fight button
 * and the padlock with the stage that opens the boss. A press on the button hands the remembered
 * index to callback, so the owner of the list decides what follows.
 */
using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>One boss in the list: who it is, how strong, what it pays, and the way to it.</summary>
public sealed class Tab_Boss : Widget
{
    public const float Pitch = 3.5f;

    const string Secret = "??????";
    const float Width = 9.9f, Height = Pitch - 0.25f, PictureX = -3.2f, TextX = -1.35f;

    public Action<int>? callback;

    Label textBossName = null!, textBossPower = null!, textCover = null!;
    Row_BossRewards parentRewards = null!;
    BossPicture picture = null!;
    Button btnFight = null!;
    SceneObject cover = null!;
    int boss;

    public void SetBoss(int boss)
    {
        this.boss = boss;
        picture.SetBoss(boss);
        parentRewards.Show(boss);
        // Comes after picture.SetBoss, because IsUnknown recolours the pieces that exist at that
        // moment. Locked first, a newly built picture would show its full colours.
        SetLock(!Board_SelectBoss.IsOpen(boss));
    }

    public void OnPressedButtonFight() => callback?.Invoke(boss);

    public void SetLock(bool isLocked)
    {
        textBossName.SetText(isLocked ? Secret : "txt_boss_name_" + boss);
        textBossPower.Text = isLocked ? Secret : $"<color=#9E8EBF>{LanguageManager.GetText("txt_power", $"</color>{Board_SelectBoss.BossPowers[boss]}")}";
        // Boss 0 names the stage ZoneSize, boss 1 twice that. The text is written for open bosses
        // too, but is hidden with the cover.
        textCover.SetText("txt_unlockatstage", boss * ZoneGates.ZoneSize + ZoneGates.ZoneSize);
        cover.SetActive(isLocked);
        btnFight.SetActive(!isLocked);
        picture.IsUnknown = isLocked;
        parentRewards.Object.SetGrey(isLocked ? 1 : 0);
    }

    protected override void Layout()
    {
        Object.Sliced(0, 0, Width, Height, "ui/panel");
        Object.Inset(PictureX, 0, 3.1f, Height - 0.35f);
        Object.Picture(PictureX, 0, "ui/spot", 2.9f).Color = Palette.Cyan.WithAlpha(0.25f);
        picture = Object.Part<BossPicture>(PictureX, 0);
        picture.Scale = new Vector2(0.33f);

        textBossName = Object.Heading(TextX, 1.05f, "", 4.4f, 3.9f);
        textBossPower = Object.Number(TextX, 0.5f, "", 3.5f, 3.9f, Align.Left);
        parentRewards = Object.Part<Row_BossRewards>(1.7f, -0.72f);
        parentRewards.Scale = new Vector2(0.68f);
        btnFight = Object.Button(3.65f, 0.8f, 2, 1, Look.Gold, "txt_fight", OnPressedButtonFight);

        cover = Object.Group(3.65f, 0.8f, "Cover");
        cover.Picture(0.7f, 0.32f, "ui/lock", 0.62f);
        textCover = cover.Text(1, -0.3f, "", TextStyles.Caption, 2.8f, 3.2f, Align.Right);
    }
}
