using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>One mission of a stage: what to do, what it pays, and a star once it is done.</summary>
public sealed class Stage_Mission : Widget
{
    public const float Width = 9.4f, Height = 1.1f;

    const float PaidFade = 0.35f;

    [Plays("Collected"), Plays("None"), Plays("Clear")] public Animator anim = null!;
    public Label textInfo = null!, textBonus = null!;

    /// <summary>Of a mission that is done, and of one that is not.</summary>
    public Color[] colors = [Palette.Text, Palette.Soft];

    SceneObject tick = null!;

    public void InitMission(bool collected, string info, string bonus)
    {
        textInfo.Color = colors[collected ? 0 : 1];
        anim.Trigger(collected ? "Collected" : "None");
        textInfo.Text = info;
        textBonus.Text = bonus;
    }

    /// <summary>Whether an earlier run has been paid the bonus: it is dim then, and has a tick.</summary>
    public bool IsPaid
    {
        set
        {
            textBonus.Object.Fade = value ? PaidFade : 1;
            tick.SetActive(value);
            tick.LocalPosition = textBonus.LocalPosition - new Vector3(textBonus.PreferredWidth + 0.35f, 0, 0);
        }
    }

    /// <summary>The mission has just been done.</summary>
    public void ClearMission(string bonus)
    {
        anim.Trigger("Clear");
        textInfo.Color = colors[0];
        textBonus.Text = bonus;
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        Object.Icon(-Width / 2 + 0.75f, 0, "menu/star-off", 0.72f);
        textInfo = Object.Body(-Width / 2 + 1.45f, 0, "", 3.8f, 5.2f);
        textBonus = Object.Coins(Width / 2 - 0.45f, 0, "", 4.2f, align: Align.Right);
        tick = Object.Icon(0, 0, "menu/check", 0.46f).Object;
        tick.SetActive(false);
        Rigs.Build("mission", Object).Node("done").Icon(0, 0, "menu/star", 0.72f);
        anim = Get<Animator>()!;
    }
}
