namespace Quorvane.Enemies;

/// <summary>Tints chosen parts of an enemy that clips animate, for a moment at each hit.</summary>
public sealed class Enemy_HitSkeletonRenderer : Component
{
    const float FlashTime = 0.01f;

    public string[] slotNames = [];
    public Animator skeleton = null!;
    public Color hitColor = Color.White;

    public override void OnStart()
    {
        if (Get<Enemy_Health>() is { } health)
            health.hitCallback = OnHit;
        Clear();
    }

    void OnHit()
    {
        Tint(hitColor);
        CancelDelayed(nameof(Clear));
        Delay(nameof(Clear), FlashTime);
    }

    void Clear() => Tint(Color.Black);

    void Tint(Color color)
    {
        foreach (var slot in slotNames)
            skeleton.SetHitColor(slot, color);
    }
}
