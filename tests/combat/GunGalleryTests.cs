/*
 * Opens each gun scene of the gallery except the laser in a host of its own and waits up to 360
 * frames, six seconds, for a bullet to appear.
 */
using System.Linq;
using Quorvane.Core;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class GunGalleryTests
{
    [Fact]
    public void Every_gun_of_the_gallery_fires()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        var guns = Gallery.Names.Where(name => name.StartsWith("gun ", StringComparison.Ordinal) && name != "gun laser").ToArray();
        // Without this check an empty list of names would let the test pass.
        Assert.True(guns.Length > 20);
        var mute = guns.Where(name => !Fires(name));
        Assert.Empty(mute);
    }

    static bool Fires(string name)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup });
        Assert.True(GalleryScene.Choose(name));
        Scenes.Load(Scenes.Find(GalleryScene.Name));
        var found = new List<Collider>();
        var fires = host.RunUntil(() => Physics.AllInBox(Vector2.Zero, new Vector2(12, 20), 0, Layer.Bullet, found) > 0, 360);
        Assert.Equal([], Log.Errors);
        return fires;
    }
}
