using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>A star that falls into its place with a flash.</summary>
sealed class LandingStar : Widget
{
    protected override void Layout()
    {
        var rig = Rigs.Build("star", Object);
        rig.Node("star").Icon(0, 0, "menu/star", 1);
        var flash = rig.Node("flash").Picture(0, 0, "effects/star", 2.4f);
        (flash.Glow, flash.Color) = (1, Palette.Gold);
    }
}
