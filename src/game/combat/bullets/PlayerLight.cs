namespace Quorvane.Combat;

/// <summary>The light of the player's bullets. It is weaker while many of them fly, so that the enemy's stay readable.</summary>
sealed class PlayerLight : Component
{
    const int Many = 60;
    const float Bright = 0.85f, Dim = 0.6f;

    static int alive;

    public Sprite body = null!;

    public override void OnEnable() => body.Color = Color.White.WithAlpha(++alive > Many ? Dim : Bright);
    public override void OnDisable() => alive--;

    [ProcessReset]
    static void ResetStatics() => alive = 0;
}
