using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The ship's health. When little is left, the edge of the picture pulses red and a warning takes the place of the music.</summary>
public sealed class HealthBar : Widget
{
    const float Low = 0.3f, QuietMusic = 0.3f;

    /// <summary>Seconds from calm to the strongest red, and how strong that is.</summary>
    const float Rise = 0.5f, Strongest = 0.45f;

    public Sprite alertLowHp = null!;

    readonly WarningSound warning = new(AllClipName.Sfx_WarningLowHp);
    Bar bar = null!;
    bool lowHpSave;

    /// <param name="ratio">Share of the full health.</param>
    public void Show(float ratio)
    {
        bar.Value = ratio;
        bar.label!.Set($"{(int)Maths.Round(bar.Value * 100)}%");
        Judge();
    }

    // The end of play, too, ends the alert.
    public override void OnFrame()
    {
        Judge();
        if (lowHpSave)
            alertLowHp.Color = Color.White.WithAlpha(Strongest * (0.5f - 0.5f * MathF.Cos(Time.Now * MathF.PI / Rise)));
    }

    public override void OnDisable() => warning.Stop();

    protected override void Layout()
    {
        bar = Object.Bar(0, 0, 2.6f, 0.36f, Palette.Good);
        Object.Icon(-1.56f, 0, "menu/health", 0.38f);
        var figure = bar.label!;
        (figure.Style, figure.Size, figure.Align, figure.LocalPosition) = (TextStyles.Number, 3.2f, Align.Left, new Vector3(1.38f, 0, 0));
    }

    void Judge()
    {
        var low = bar.Value is > 0 and <= Low && GP_States.gameState == GameState.Playing;
        if (low == lowHpSave)
            return;
        lowHpSave = low;
        alertLowHp.SetActive(low);
        bar.Color = low ? Palette.Warning : Palette.Good;
        bar.label!.Color = low ? Palette.Warning : Color.White;
        AudioManager.MusicScale = low ? QuietMusic : 1;
        if (low)
            warning.Start();
        else
            warning.Stop();
    }
}
