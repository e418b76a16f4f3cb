/*
 * Tints the sprites found at the start when the player takes damage, and clears the tint after
 * 4/60 of a second of real time.
 */
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Lights the ship up for a moment when it is hurt.</summary>
public sealed class HurtFlash : Component
{
    const float FlashTime = 4 / 60f;

    static readonly Color hurt = Color.Hex("FF9080"), none = new(0, 0, 0, 0);

    readonly List<Sprite> pieces = [];
    float left;

    public override void OnStart()
    {
        // Gathered once; a sprite added later is not tinted.
        Object.GetAll(pieces, true);
        this.RegisterListener(EventID.OnPlayerTakeDamage, _ => Show(FlashTime));
    }

    public override void OnFrame()
    {
        if (left > 0)
            Show(left - Time.RealDelta);
    }

    /// <summary>
    /// No frame would clear the tint while disabled, so it goes here.
    /// </summary>
    public override void OnDisable() => Show(0);

    void Show(float time)
    {
        left = time;
        foreach (var piece in pieces)
            piece.HitColor = time > 0 ? hurt : none;
    }
}
