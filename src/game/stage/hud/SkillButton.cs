using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A round button in play. While its skill recovers it is small, and a dark disc sweeps over it.</summary>
public sealed class SkillButton : Widget
{
    public const float Diameter = 1.44f;
    const float Recovering = 0.6f, Unlit = 0.35f;

    SceneObject face = null!, body = null!, flash = null!;
    Sprite icon = null!, cover = null!;
    Label seconds = null!, count = null!, countWord = null!;
    float readyAt, perSecond;

    public bool IsReady => Time.Reached(readyAt);
    public string Icon { set => icon.Show("icons/" + value); }

    /// <summary>What can't be used is grey and dim.</summary>
    public bool Lit { set => (icon.Grey, icon.Color) = value ? (0, Color.White) : (1, Color.White.WithAlpha(Unlit)); }

    /// <summary>How clearly the button is seen.</summary>
    public float Opacity { set => face.Fade = value; }

    /// <param name="free">Charges that cost nothing are counted apart, which a word then says.</param>
    public void SetCount(int own, int free = 0)
    {
        if (free > 0)
            count.Set($"{own}+{free}");
        else
            count.Set($"{own}");
        countWord.SetActive(free > 0);
    }

    public void ShowKey(string key) => face.KeyCap(-0.52f, 0.52f, key);

    public void Recover(float cooldown)
    {
        readyAt = Time.Now + cooldown;
        perSecond = 1 / cooldown;
        body.Scale = new Vector2(Recovering);
        ShowRest();
    }

    public void Flash()
    {
        flash.SetActive(false);
        flash.SetActive(true);
    }

    public override void OnFrame()
    {
        if (body.Scale.X != 1)
            ShowRest();
    }

    protected override void Layout()
    {
        face = Object.Group(0, 0, "Face");
        body = face.Group(0, 0, "Body");
        // Bullets, and guns on the ground, shine through the plate.
        body.Picture(0, 0, "ui/skill", Diameter).Color = Color.White.WithAlpha(0.45f);
        icon = body.Icon(0, 0.02f, "menu/drone", 0.8f);
        cover = body.Picture(0, 0, "ui/disc", Diameter * 0.9f);
        (cover.Color, cover.FillMode, cover.FlipX, cover.Fill) = (Palette.Night.WithAlpha(0.7f), FillMode.Ring, true, 0);
        seconds = face.Text(0, 0, "", TextStyles.BattleNumber, 4.2f);
        count = face.Text(0.7f, -0.4f, "", TextStyles.OnBar, 4.2f, 0, Align.Right);
        countWord = face.Text(0.72f, -0.72f, "txt_hud_charges", TextStyles.OnBar, 2.4f, 1.5f, Align.Right);
        countWord.SetActive(false);
        flash = face.Flash(
            new EffectLayer("ring", 22) { From = new Vector2(0.5f), To = new Vector2(0.95f), Color = Palette.Cyan },
            new EffectLayer("halo", 16) { From = new Vector2(1.2f), To = new Vector2(1.9f), Color = Palette.Cyan, Alpha = 0.7f });
    }

    void ShowRest()
    {
        if (IsReady)
        {
            cover.Fill = 0;
            seconds.Text = "";
            body.Scale = Vector2.One;
            Flash();
            return;
        }
        var rest = readyAt - Time.Now;
        cover.Fill = rest * perSecond;

        // A skill that never recovers counts no seconds.
        if (readyAt >= float.MaxValue)
            return;
        seconds.Set($"{rest:0}");
    }
}
