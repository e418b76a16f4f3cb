/*
 * Checks the shape queries and trigger messages of Physics on small scenes whose distances can be
 * worked out by hand. A test first makes a Host and then places boxes and circles, because the
 * static Physics calls take no host and answer from the objects that stand at that moment. The
 * query tests never run a frame, while the contact tests step the host and read what an Ear on the
 * ship wrote down.
 */
namespace Quorvane.Tests;

/// <summary>
/// The engine is reached through static classes, so the test classes share one xUnit collection,
/// whose tests run one after another and never side by side.
/// </summary>
[Collection("Host")]
public class PhysicsTests
{
    /// <summary>
    /// Writes each trigger message down in the order it comes, with the other object's name, so
    /// that a test can compare the whole history at once.
    /// </summary>
    sealed class Ear : Component
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// ParkOnBegin switches off the listener itself, ParkOther the collider it touched, both
        /// from inside the begin message.
        /// </summary>
        public bool ParkOnBegin, ParkOther;

        public override void OnTriggerBegin(Collider other)
        {
            // Noted before anything is parked, so the begin is in the list whichever side goes
            // inactive.
            Heard.Add("begin " + other.Object.Name);
            if (ParkOnBegin)
                SetActive(false);
            if (ParkOther)
                other.SetActive(false);
        }

        public override void OnTriggerStay(Collider other) => Heard.Add("stay " + other.Object.Name);
        public override void OnTriggerEnd(Collider other) => Heard.Add("end " + other.Object.Name);
    }

    /// <summary>
    /// Size is the full width and height: a box of 2 by 2 at the origin reaches 1 to each side.
    /// </summary>
    static SceneObject Box(string name, float x, float y, Vector2 size, Layer layer, float angle = 0)
    {
        var made = new SceneObject(name) { Layer = layer, Position = new Vector3(x, y, 0), Angle = angle };
        made.Add<BoxCollider>().Size = size;
        return made;
    }

    static SceneObject Circle(string name, float x, float y, float radius, Layer layer)
    {
        var made = new SceneObject(name) { Layer = layer, Position = new Vector3(x, y, 0) };
        made.Add<CircleCollider>().Radius = radius;
        return made;
    }

    /// <summary>
    /// The query circle has radius 0.5. The upright box ends at 1, so a centre at 1.4 touches it
    /// and one at 1.6 does not. Turned by 45 degrees its corner lies at 1.414, which brings 1.6
    /// into reach, while 2.0 stays beyond the limit of 1.914.
    /// </summary>
    [Theory]
    [InlineData(0, 1.4f, true)]
    [InlineData(0, 1.6f, false)]
    [InlineData(45, 1.6f, true)]     // the corner of the turned box reaches further
    [InlineData(45, 2.0f, false)]
    public void A_turned_box_reaches_as_far_as_its_corners(float angle, float distance, bool hit)
    {
        _ = new Host(new HostOptions());
        Box("box", 0, 0, new Vector2(2, 2), Layer.Enemy, angle);
        Assert.Equal(hit, Physics.InCircle(new Vector2(distance, 0), 0.5f, Layer.Enemy) != null);
        // Layers combine as flags, and a box on neither of them is not found, even at a distance
        // that hits on its own layer.
        Assert.Null(Physics.InCircle(new Vector2(distance, 0), 0.5f, Layer.Player | Layer.Bullet));
    }

    [Fact]
    public void A_line_gives_the_nearest_first_and_starts_inside_at_distance_zero()
    {
        _ = new Host(new HostOptions());
        // The far one is made first, so the order of creation cannot pass for the order of
        // distance.
        Circle("far", 0, 8, 0.5f, Layer.Enemy);
        Box("near", 0, 4, new Vector2(1, 1), Layer.Enemy);
        Assert.True(Physics.Line(Vector2.Zero, new Vector2(0, 9), Layer.Enemy, out var hit));
        // The box is centred at 4 and half its height is 0.5, so the line enters it at 3.5.
        Assert.Equal(("near", 3.5f), (hit.Collider.Object.Name, hit.Distance));
        var hits = new List<Hit>();
        // This line starts in the middle of the near box, which counts as a hit at distance 0, and
        // goes on to the circle at 8.
        Assert.Equal(2, Physics.AllOnLine(new Vector2(0, 4), new Vector2(0, 9), Layer.Enemy, hits));
        Assert.Equal(0, hits[0].Distance);
    }

    [Fact]
    public void Contacts_begin_stay_and_end_and_a_parked_side_ends_them_silently()
    {
        var host = new Host(new HostOptions());
        var ship = Box("ship", 0, 0, new Vector2(1, 1), Layer.Player);
        var ear = ship.Add<Ear>();
        var enemy = Circle("enemy", 5, 0, 0.5f, Layer.Enemy);
        host.Frame();
        Assert.Empty(ear.Heard);
        // The circle now spans 0 to 1 and the ship -0.5 to 0.5, so they overlap.
        enemy.Position = new Vector3(0.5f, 0, 0);
        // Waits for three messages and not for a number of frames, so the test does not depend on
        // the frame in which the contact is first noticed.
        while (ear.Heard.Count < 3)
            host.Frame();
        Assert.Equal(["begin enemy", "stay enemy", "stay enemy"], ear.Heard);
        ear.Heard.Clear();
        enemy.Position = new Vector3(5, 0, 0);
        // Several frames pass, which shows that the end is told once and that no stay follows it.
        for (var i = 0; i < 4; i++)
            host.Frame();
        Assert.Equal(["end enemy"], ear.Heard);
        ear.Heard.Clear();
        enemy.Position = Vector3.Zero;
        // The ship now parks itself in the begin message. The overlap lasts, yet neither a stay
        // nor an end may follow.
        ear.ParkOnBegin = true;
        for (var i = 0; i < 4; i++)
            host.Frame();
        Assert.Equal(["begin enemy"], ear.Heard);
    }

    [Fact]
    public void Many_small_ones_are_found_where_they_stand_now()
    {
        _ = new Host(new HostOptions());
        var all = new List<SceneObject>();
        // The circles stand from -5 to 4.9 on the x axis, all within a box that reaches from -10
        // to 10.
        for (var i = 0; i < 100; i++)
            all.Add(Circle("b" + i, i * 0.1f - 5, 0, 0.05f, Layer.Bullet));
        var found = new List<Collider>();
        Assert.Equal(100, Physics.AllInBox(Vector2.Zero, new Vector2(20, 1), 0, Layer.Bullet, found));
        // No frame runs between the move and the next query, so the query itself has to notice the
        // new positions.
        foreach (var one in all)
            one.Position += new Vector3(0, 7, 0);
        Assert.Equal(0, Physics.AllInBox(Vector2.Zero, new Vector2(20, 1), 0, Layer.Bullet, found));
        // The last argument caps the result: 100 are in reach, 10 are reported.
        Assert.Equal(10, Physics.AllInBox(new Vector2(0, 7), new Vector2(20, 1), 0, Layer.Bullet, found, 10));
        Assert.Equal("b0", found[0].Object.Name);
    }

    [Fact]
    public void A_collider_is_found_on_the_layer_it_was_moved_to()
    {
        _ = new Host(new HostOptions());
        for (var i = 0; i < 40; i++)
            Circle("b" + i, i * 0.2f - 4, 5, 0.05f, Layer.Enemy);
        // Asked once before the object exists, so the later query cannot pass by repeating an
        // earlier answer.
        Assert.Null(Physics.At(Vector2.Zero, Layer.Enemy));
        var one = Circle("one", 0, 0, 1, Layer.Default);
        one.Layer = Layer.Enemy;
        Assert.Equal(one, Physics.At(Vector2.Zero, Layer.Enemy)?.Object);
        Assert.Null(Physics.At(Vector2.Zero, Layer.Default));
    }

    [Fact]
    public void Who_is_parked_by_a_first_touch_is_not_heard_of_again()
    {
        var host = new Host(new HostOptions());
        var ship = Box("ship", 0, 0, new Vector2(1, 1), Layer.Player);
        var ear = ship.Add<Ear>();
        // Here the touched item is parked, not the listener, and the ship must hear no stay or end
        // from it.
        ear.ParkOther = true;
        Circle("item", 0, 0, 0.5f, Layer.Item);
        for (var i = 0; i < 4; i++)
            host.Frame();
        Assert.Equal(["begin item"], ear.Heard);
    }

    [Fact]
    public void A_touch_takes_the_nearest_and_passes_over_what_a_window_hides()
    {
        _ = new Host(new HostOptions());
        var low = Box("low", 0, 0, new Vector2(2, 2), Layer.UI);
        var high = Box("high", 0, 0, new Vector2(2, 2), Layer.UI);
        // Both boxes cover the origin, and the one with the smaller z is nearer and takes the
        // touch.
        high.Position = new Vector3(0, 0, -1);
        Assert.Equal(high, Physics.At(Vector2.Zero, Layer.UI)!.Object);
        // The window stands at y 5, away from the touch. A sprite shown only inside it is hidden
        // at the origin, so the touch falls through to the lower box.
        var window = new SceneObject("window") { Position = new Vector3(0, 5, 0) }.Add<MaskArea>();
        var sprite = high.Add<Sprite>();
        (sprite.Mask, sprite.MaskBy) = (MaskMode.Inside, window);
        Assert.Equal(low, Physics.At(Vector2.Zero, Layer.UI)!.Object);
    }
}
