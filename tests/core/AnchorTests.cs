/*
 * Checks how far UIObjectAnchors moves a part on screens of other shapes than 1080 by 1920.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class AnchorTests
{
    /// <summary>
    /// A shift is half the extra size at 100 pixels a unit: 2340 - 1920 = 420 gives 2.1. With the
    /// limit, a height of 2640 gives 2.82 instead of 3.6. 1536 by 2048 scales to 1440 by 1920, so
    /// the left edge moves by 1.8.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, Anchor.TopLeft, true, 0, 0)]
    [InlineData(1080, 2340, Anchor.Top, true, 0, 2.1f)]
    [InlineData(1080, 2640, Anchor.Top, true, 0, 2.82f)]
    [InlineData(1080, 2640, Anchor.Top, false, 0, 3.6f)]
    [InlineData(1080, 2640, Anchor.Left, false, 0, 0)]
    [InlineData(1536, 2048, Anchor.TopLeft, true, -1.8f, 0)]
    public void Parts_keep_their_distance_to_the_edge(int width, int height, Anchor anchor, bool limited, float x, float y)
    {
        var host = new Host(new HostOptions { ScreenWidth = width, ScreenHeight = height });
        SceneParts.AddCamera("Camera");
        var part = new SceneObject("Part") { Position = new Vector3(1, 2, 3) }.Add<UIObjectAnchors>();
        part.anchor = anchor;
        part.isFixedScreenMaxSize = limited;
        host.Run(2);
        part.ObjectAnchor();
        Assert.Equal(1 + x, part.Position.X, 0.001f);
        Assert.Equal(2 + y, part.Position.Y, 0.001f);
    }
}
