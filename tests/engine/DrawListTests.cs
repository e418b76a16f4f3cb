/*
 * Builds small scenes, has the host draw them and reads the resulting quads. Add puts a number
 * into the red part of a sprite's color and Drawn reads it back, so an expected list of numbers is
 * the order of painting. The constructor gives the fresh host of a test its camera at depth -100,
 * which looks toward larger z. Quad sides are measured in halves of the view, so 5.4 across and
 * 9.6 up turn them into scene units.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class DrawListTests
{
    static readonly Art square = new()
    {
        Name = "square",
        Pixels = new Vector2(100),
        Pivot = new Vector2(50),
        TrimmedSize = new Vector2(100),
        Border = new Edges(20, 20, 20, 20),
        Page = new ArtPage { Width = 100, Height = 100 },
    };

    readonly Host host = new(new HostOptions());

    public DrawListTests() => new SceneObject("camera") { Position = new Vector3(0, 0, -100) }.Add<Camera>();

    /// <summary>A sprite whose number can be read from the list.</summary>
    static Sprite Add(int number, float z, int order = 0, SceneObject? parent = null)
    {
        // The number must stay within 0 to 255, since it travels as one byte of color. Position is
        // a place in the world, so z doesn't depend on the parent.
        var sprite = new SceneObject(number.ToString(), parent) { Position = new Vector3(0, 0, z) }.Add<Sprite>();
        (sprite.Art, sprite.Order, sprite.Color) = (square, order, new Color(number / 255f, 0, 0));
        return sprite;
    }

    static SceneObject Group(float z, int order = 0, SceneObject? parent = null)
    {
        var group = new SceneObject("group", parent) { Position = new Vector3(0, 0, z) };
        group.Add<SortGroup>().Order = order;
        return group;
    }

    int[] Drawn()
    {
        var numbers = new List<int>();
        foreach (var quad in host.Draw().Quads)
            numbers.Add((int)(quad.Lower & 255));
        return [.. numbers];
    }

    [Fact]
    public void Without_groups_depth_comes_before_order_and_order_before_the_tree()
    {
        Add(5, 0, 1);
        var parent = Add(3, 0);
        Add(2, 1, 9);
        Add(4, 0, 0, parent);
        Add(1, 1, 8);
        // Greater z is painted first: 1 and 2 at depth 1 by their orders 8 and 9, then 3 and its
        // child 4 at order 0, then 5 at order 1.
        Assert.Equal([1, 2, 3, 4, 5], Drawn());
    }

    [Fact]
    public void Groups_never_mix_and_inside_them_order_comes_before_depth()
    {
        var near = Group(0);
        var far = Group(2);
        Add(5, -1, 1, near);
        Add(4, -5, 0, near);
        Add(2, -9, 0, far);
        Add(6, -0.5f);
        Add(1, 3, -1, far);
        // This group sits inside near and far back at 90, yet 7 is painted last, even after 6
        // outside the groups: a group's order of 1 outweighs its depth and its parent.
        var lifted = Group(90, 1, near);
        Add(7, 90, 0, lifted);
        Add(3, 1);
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Drawn());
    }

    [Fact]
    public void Siblings_that_change_places_change_their_order()
    {
        var parent = new SceneObject("parent");
        Add(1, 0, 0, parent);
        var second = Add(2, 0, 0, parent);
        Assert.Equal([1, 2], Drawn());
        second.Object.SiblingIndex = 0;
        Assert.Equal([2, 1], Drawn());
        second.Object.SetParent(null);
        parent.Destroy();
        Assert.Equal([2], Drawn());
    }

    [Fact]
    public void Cameras_draw_their_layers_one_over_the_other()
    {
        var above = new SceneObject("above").Add<Camera>();
        (above.Order, above.Draws) = (1, Layer.UI);
        Camera.All[0].Draws = Layer.All & ~Layer.UI;
        // A single camera would paint this sprite first, as it lies deeper; only the order of the
        // cameras puts it on top.
        Add(2, 50).Object.Layer = Layer.UI;
        Add(1, 0);
        Assert.Equal([1, 2], Drawn());
    }

    [Fact]
    public void A_mask_beside_a_parent_cuts_what_obeys_it_and_nothing_else()
    {
        var list = new SceneObject("list");
        new SceneObject("window", list).Add<MaskArea>().Size = new Vector2(5.4f, 9.6f);
        var row = Add(1, 0, 0, new SceneObject("rows", list));
        row.Mask = MaskMode.Inside;
        Add(2, 0, 0, list);
        var quads = host.Draw().Quads;
        // The window is 9.6 high in a view of 19.2, so its top edge lies halfway between the
        // middle and the upper rim, which is half of short.MaxValue.
        Assert.Equal((MaskMode.Inside, short.MaxValue / 2, MaskMode.None), (quads[0].Mask, quads[0].MaskTop, quads[1].Mask));
    }

    [Fact]
    public void Fades_multiply_down_the_tree_and_what_can_not_be_seen_is_left_out()
    {
        var parent = new SceneObject("parent") { Fade = 0.5f };
        var child = new SceneObject("child", parent) { Fade = 0.5f };
        Add(1, 0, 0, child);
        Add(2, 0).Object.Position = new Vector3(6.2f, 0, 0);
        Add(3, -100.5f);
        // Two fades of 0.5 leave 0.25, and 0.25 times 255 rounds to 64 in the top byte. Sprite 2
        // begins at 5.7, beyond the rim at 5.4, and sprite 3 lies behind the camera, so neither
        // gives a quad.
        Assert.Equal(64u, Assert.Single(host.Draw().Quads.ToArray()).Lower >> 24);
        parent.Fade = 0;
        Assert.Empty(Drawn());
    }

    [Theory]
    [InlineData(Fit.Plain, 3, 1, 1)]
    [InlineData(Fit.Sliced, 3, 1, 9)]
    [InlineData(Fit.Tiled, 3, 1, 4)]
    public void Every_fit_covers_exactly_the_size(Fit fit, float width, float height, int pieces)
    {
        var sprite = Add(1, 0);
        (sprite.Fit, sprite.Size, sprite.Tiling, sprite.Offset) = (fit, new Vector2(width, height), new Vector2(3, 1), new Vector2(0.25f, 0));
        var area = 0f;
        foreach (var quad in host.Draw().Quads)
            area += quad.Across.X * quad.Up.Y;
        // Three tiles shifted by a quarter show as four pieces, with the outer ones cut so that
        // the areas still add up to 3.
        Assert.Equal(pieces, host.Draw().Quads.Length);
        Assert.Equal(width * height, area * 5.4f * 9.6f, 3);
    }

    [Fact]
    public void Turns_are_exact_at_right_angles_and_right_in_between()
    {
        for (var angle = -720; angle <= 720; angle += 15)
        {
            var sprite = Add(1, 0);
            sprite.Object.Angle = angle;
            var side = Assert.Single(host.Draw().Quads.ToArray()).Across * new Vector2(5.4f, 9.6f);
            Assert.True(Vector2.Distance(Maths.Right(angle), side) < 1e-5f, $"{angle}: {side}");
            // Left in the scene, this sprite would join the next one and Assert.Single would fail.
            sprite.Object.Destroy();
        }
    }
}
