using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The white flash of a hit, and the bar over a damaged enemy.</summary>
public sealed class Enemy_Display : Component
{
    const float FlashTime = 0.05f, FlashLevel = 0.5f;

    /// <summary>The filling of the bar; its parent is the bar, and the one above holds it level.</summary>
    public Sprite? hpProgressBarRenderer;
    public Vector2 size = new(1, 0.12f);
    public Sprite[] hitableRenderers = [];

    /// <summary>Whether a full bar is hidden, and whether an empty one is hidden whole.</summary>
    public bool appearOff = true, dieOff = true;

    float whiteUntil;
    bool isWhite;

    public override void OnEnable() => SetWhite(false);

    // What a part of a boss lights up may stay when the part is gone.
    public override void OnDisable() => SetWhite(false);

    public override void OnFrame()
    {
        if (isWhite && Time.Reached(whiteUntil))
            SetWhite(false);
        if (hpProgressBarRenderer is { } fill && fill.Parent!.ActiveSelf)
            fill.Parent.Parent!.Angle = 0;
    }

    public void OnHit()
    {
        whiteUntil = Time.Now + FlashTime;
        if (!isWhite)
            SetWhite(true);
    }

    public void SetHpBar(float amount)
    {
        if (hpProgressBarRenderer is not { } fill)
            return;
        if (amount is > 0 and < 1)
        {
            SmallBar.Show(fill, size, amount);
            fill.SetActive(true);
            fill.Parent!.SetActive(true);
        }
        else if (amount == 0 && !dieOff)
            fill.SetActive(false);
        else if (amount != 1 || appearOff)
            fill.Parent!.SetActive(false);
    }

    void SetWhite(bool on)
    {
        isWhite = on;
        foreach (var sprite in hitableRenderers)
            sprite.White = on ? FlashLevel : 0;
    }
}
