/*
 * Layout builds the two lights and the parcel's rig and keeps its animator, so it must run before
 * SetOnOffer, which then switches the animation and the colours of the lights together.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The parcel on the way to the free pack. It shakes and shines while the pack is on offer.</summary>
public sealed class GiftLights : Widget
{
    /// <summary>
    /// One colour for each light, in the order of Layout; a third light without a third colour
    /// would run past the end.
    /// </summary>
    static readonly Color[] videoGiftColors = [Palette.Gold.WithAlpha(0.55f), Color.Hex("FFB03A99")];

    [Plays("Active")] Animator animator = null!;
    Sprite[] lights = [];

    public void SetOnOffer(bool onOffer)
    {
        var state = onOffer ? "Active" : "Idle";
        // A repeated call with the same offer doesn't trigger the running state again.
        if (animator.State != state)
            animator.Trigger(state);
        for (var i = 0; i < lights.Length; i++)
            lights[i].Color = onOffer ? videoGiftColors[i] : default;
    }

    protected override void Layout()
    {
        lights = [Object.Picture(0, 0, "ui/rays", 2.3f), Object.Picture(0, 0, "effects/halo", 2)];
        lights[0].Add<Rotate>().speedRotate = 20;
        foreach (var light in lights)
            light.Glow = 1;
        var parcel = Object.Icon(0, 0, "menu/gift", 1).Object;
        Rigs.Build("parcel", parcel);
        animator = parcel.Get<Animator>()!;
    }
}
