/*
 * Pins down the order in which scene objects and components are created, enabled, started, run and
 * destroyed, and how routines, delayed calls and the clock behave around that. Teller writes its
 * callbacks into the static list calls, which many of the tests compare. NewHost empties that list
 * and makes a new Host, so it comes first in a test; later calls.Clear() lines cut off steps that
 * are already checked or don't matter.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class LifeTests
{
    static readonly List<string> calls = [];

    sealed class Teller : Component
    {
        public override void OnCreate() => calls.Add("create " + Object.Name);
        public override void OnEnable() => calls.Add("enable " + Object.Name);
        public override void OnStart() => calls.Add("start " + Object.Name);
        public override void OnDisable() => calls.Add("disable " + Object.Name);
        public override void OnDestroy() => calls.Add("destroy " + Object.Name);
        public void Ping() => calls.Add("ping " + Object.Name);
    }

    static Host NewHost()
    {
        calls.Clear();
        return new Host(new HostOptions());
    }

    static SceneObject Pair()
    {
        var parent = new SceneObject("parent");
        // The child gets its Teller before the parent does, so "parent" at the front of the
        // expected lists can't come from the order of adding.
        new SceneObject("child", parent).Add<Teller>();
        parent.Add<Teller>();
        return parent;
    }

    [Fact]
    public void A_built_copy_is_created_whole_before_anything_is_enabled()
    {
        var host = NewHost();
        Templates.Add("pair", Pair);
        var made = Templates.Make("pair")!;
        Assert.Equal(["create parent", "create child", "enable parent", "enable child"], calls);
        calls.Clear();
        host.Frame();
        Assert.Equal(["start parent", "start child"], calls);
        calls.Clear();
        made.Destroy();
        // Destroy leaves the object in existence until the next frame. By then the whole tree has
        // been disabled before the first destroy call.
        Assert.True(Exists(made));
        host.Frame();
        Assert.False(Exists(made));
        Assert.Equal(["disable parent", "disable child", "destroy parent", "destroy child"], calls);
    }

    [Fact]
    public void A_parked_copy_is_created_but_not_enabled_until_it_is_used()
    {
        NewHost();
        Templates.Add(7, Pair);
        var copy = Templates.MakeParked(7)!;
        Assert.Equal(["create parent", "create child"], calls);
        Assert.False(copy.ActiveInTree);
        calls.Clear();
        copy.SetActive(true);
        Assert.Equal(["enable parent", "enable child"], calls);
    }

    [Fact]
    public void Routines_end_with_activity_and_delayed_calls_survive_it()
    {
        var host = NewHost();
        var one = new SceneObject("one");
        var teller = one.Add<Teller>();
        var steps = 0;
        IEnumerable<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Seconds(0.1f);
            }
        }
        var routine = teller.StartRoutine(Count());
        // StartRoutine runs to the first wait at once, which is step 1. Twelve frames are 0.2
        // seconds and bring the steps at 0.1 and 0.2.
        Assert.Equal(1, steps);
        for (var i = 0; i < 12; i++)
            host.Frame();
        Assert.Equal(3, steps);
        // The delay of 0.05 seconds is three frames long, so it is still open when the object goes
        // inactive, and the four frames below are enough for it.
        teller.Delay(nameof(Teller.Ping), 0.05f);
        one.SetActive(false);
        Assert.False(routine.Running);
        calls.Clear();
        for (var i = 0; i < 4; i++)
            host.Frame();
        Assert.Equal(["ping one"], calls);
        Assert.Equal(3, steps);
    }

    [Theory]
    [InlineData(0.05f, 20, 1)]
    [InlineData(0.01f, 60, 2)]
    public void A_loop_takes_as_many_steps_in_a_game_second_whatever_the_pace_does(float pause, int perSecond, int mostInFrame)
    {
        var host = NewHost();
        var steps = 0;
        IEnumerable<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.Seconds(pause);
            }
        }
        new SceneObject("one").Add<Teller>().StartRoutine(Count());
        for (var i = 0; i < 3000; i++)
        {
            // Whole division changes the pace every 70 frames, through 0.5, 0.87, 1.24, 1.61 and
            // 1.98. At 1.98 a loop of 60 steps a second needs two in some frames, while one of 20
            // needs one at most.
            Time.SetPace(i / 70 % 5 * 0.37f + 0.5f);
            if (i % 90 == 0)
                Time.Freeze("pause");
            else if (i % 90 == 40)
                Time.Unfreeze("pause");
            var before = steps;
            host.Frame();
            Assert.InRange(steps - before, 0, mostInFrame);
        }
        // The count is held against game time, which follows the pace and stands still during a
        // freeze; it may be off by 2 steps.
        Assert.Equal(Time.Now * perSecond, steps, 2f);
    }

    [Fact]
    public void A_frozen_clock_stops_steps_and_delays_but_not_frames()
    {
        var host = NewHost();
        var teller = new SceneObject("one").Add<Teller>();
        teller.Delay(nameof(Teller.Ping), 0.01f);
        calls.Clear();
        Time.Freeze("a");
        Time.Freeze("b");
        for (var i = 0; i < 10; i++)
            host.Frame();
        Time.Unfreeze("a");
        host.Frame();
        // OnStart comes in spite of the frozen clock, but the ping stays back as long as one of
        // the two names still holds it.
        Assert.Equal(["start one"], calls);
        Time.Unfreeze("b");
        host.Frame();
        Assert.Equal(["start one", "ping one"], calls);
    }

    [Fact]
    public void A_load_during_creation_throws_the_scene_away_before_it_starts()
    {
        var host = NewHost();
        Scenes.Add(0, "First", () =>
        {
            // This Teller is created before Router asks for the other scene, so it would start if
            // the first scene were allowed to live on.
            new SceneObject("a").Add<Teller>();
            new SceneObject("b").Add<Router>();
        });
        Scenes.Add(1, "Second", () => new SceneObject("c").Add<Teller>());
        Scenes.Load(0);
        host.Frame();
        host.Frame();
        Assert.Equal("Second", Scenes.Name);
        Assert.DoesNotContain("start a", calls);
        Assert.Contains("start c", calls);
        Assert.Equal(0, host.Errors);
    }

    sealed class Router : Component
    {
        public override void OnCreate() => Scenes.Load(1);
    }

    sealed class Counter : Component
    {
        public int Frames;
        public override void OnFrame() => Frames++;
    }

    [Order(5)]
    sealed class LaterCounter : Component
    {
        public int Frames;
        public override void OnFrame() => Frames++;
    }

    [Order(-5)]
    sealed class Maker : Component
    {
        public override void OnFrame()
        {
            // Maker runs before Counter and LaterCounter is ordered after it, so the newcomer's
            // turn would still lie ahead in this pass. The test expects it to get no frame until
            // the next one.
            if (Get<LaterCounter>() == null)
                Add<LaterCounter>();
        }
    }

    [Fact]
    public void Who_joins_during_a_pass_waits_for_the_next_one()
    {
        var host = NewHost();
        var one = new SceneObject("one");
        var counter = one.Add<Counter>();
        one.Add<Maker>();
        host.Frame();
        Assert.Equal((1, 0), (counter.Frames, one.Get<LaterCounter>()!.Frames));
        host.Frame();
        Assert.Equal((2, 1), (counter.Frames, one.Get<LaterCounter>()!.Frames));
    }

    sealed class Saver : Component
    {
        public override void OnDestroy()
        {
            // Child 0 is "saved", as it was made before "lost". The throw after the move shows
            // that a failing OnDestroy costs one error but doesn't stop the removal.
            Object.Child(0).SetParent(null);
            throw new InvalidOperationException("after saving");
        }
    }

    [Fact]
    public void What_the_last_call_moves_out_lives_on()
    {
        var host = NewHost();
        var parent = new SceneObject("parent");
        parent.Add<Saver>();
        var saved = new SceneObject("saved", parent);
        saved.Add<Teller>();
        var lost = new SceneObject("lost", parent);
        parent.Destroy();
        host.Frame();
        Assert.True(saved.ActiveInTree && Exists(saved) && !Exists(lost));
        Assert.DoesNotContain("destroy saved", calls);
        Assert.Equal(1, host.Errors);
    }

    [Fact]
    public void Waits_begun_by_a_posted_action_last_until_the_next_frame()
    {
        var host = NewHost();
        var teller = new SceneObject("one").Add<Teller>();
        IEnumerable<Wait> Ping()
        {
            yield return Wait.Frame;
            teller.Ping();
        }
        // Posted actions run inside the next Frame. Both waits are as short as they can be, yet
        // neither may end in the frame that began it, so the two pings come in the second frame.
        App.Post(() => teller.StartRoutine(Ping()));
        App.Post(() => teller.Delay(nameof(Teller.Ping), 0));
        host.Frame();
        Assert.DoesNotContain("ping one", calls);
        host.Frame();
        Assert.Equal(2, calls.FindAll(call => call == "ping one").Count);
    }

    [Fact]
    public void Places_follow_parents_and_angles_read_back_as_written()
    {
        NewHost();
        var parent = new SceneObject("p") { Position = new Vector3(1, 2, 3), Angle = 90, Scale = new Vector2(2, 2) };
        var child = new SceneObject("c", parent) { LocalPosition = new Vector3(1, 0, 1), LocalAngle = -5 };
        // The local 1, 0 turns by 90 degrees into 0, 1, doubles to 0, 2 and is added to 1, 2.
        // Depth is neither turned nor scaled: 3 + 1 is 4.
        Assert.True(Maths.Same(new Vector3(1, 4, 4), child.Position));
        Assert.Equal(85, child.Angle);
        parent.Position = Vector3.Zero;
        Assert.True(Maths.Same(new Vector3(0, 2, 1), child.Position));
        child.SetParent(null);
        Assert.True(Maths.Same(new Vector3(0, 2, 1), child.Position));
        // Leaving the parent keeps place and size in the world, so the child takes over the scale
        // of 2 itself.
        Assert.Equal(new Vector2(2, 2), child.WorldScale);
        child.Angle = 270;
        Assert.Equal(270, child.Angle);
    }
}

/// <summary>
/// The tests work on static state such as Log, Input, Time, Templates and Scenes, so two at once
/// would disturb each other. Classes marked with this name run one after another, and no other
/// collection runs beside them; a new test class that creates a Host needs the mark too.
/// </summary>
[CollectionDefinition("Host", DisableParallelization = true)]
public class HostCollection;
