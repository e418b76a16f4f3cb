using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A bar of its own that stays level, for whoever fills it.</summary>
public sealed class Enemy_Hp_Bar : Component
{
    public Sprite hpProgressBarRenderer = null!;
    public float width = 0.15f, height = 0.15f;

    public void SetHpBar(float percent) => SmallBar.Show(hpProgressBarRenderer, new Vector2(width, height), percent);

    public override void OnFrame() => Angle = 0;
}
