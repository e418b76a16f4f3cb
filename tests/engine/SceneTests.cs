/*
 * Checks how scenes are loaded and in which order components are created, started and destroyed. A
 * Teller reports its life to one static list, and the tests compare that list or its last entry
 * after stepping the host frame by frame. Scenes.Load only asks for a switch, so a test registers
 * a builder, loads it and then runs a frame.
 */
namespace Quorvane.Tests;

[Collection("Host")]
public class SceneTests
{
    /// <summary>
    /// Shared by all tests of the class, so each begins with NewHost, which empties it.
    /// </summary>
    static readonly List<string> calls = [];

    /// <summary>
    /// Logs its creation, start and destruction. OnDisable is not logged and only runs the action a
    /// test has set.
    /// </summary>
    sealed class Teller : Component
    {
        public Action? onDisable, onStart;
        public override void OnCreate() => calls.Add("create " + Object.Name);
        public override void OnStart()
        {
            calls.Add("start " + Object.Name);
            onStart?.Invoke();
        }
        public override void OnDisable() => onDisable?.Invoke();
        public override void OnDestroy() => calls.Add("destroy " + Object.Name);
    }

    static Host NewHost()
    {
        calls.Clear();
        return new Host(new HostOptions());
    }

    static Teller Make(string name, SceneObject? parent = null) => new SceneObject(name, parent).Add<Teller>();

    [Fact]
    public void What_survives_a_load_keeps_its_children_and_comes_last()
    {
        var host = NewHost();
        var parent = new SceneObject("parent");
        var kept = Make("kept", parent);
        Make("below", kept.Object);
        kept.Object.SurviveLoads();
        // Its disable action creates another object while the old scene is being taken down. That
        // latecomer must be destroyed as well and not slip into the next scene.
        Make("lost", parent).onDisable = () => Make("made while leaving");
        Scenes.Add(1, "Next", () => Make("new"));
        // A freeze left by the old scene must not outlast the load, so the scale is expected back
        // at 1.
        Time.Freeze("pause");
        Scenes.Load(1);
        host.Frame();
        Assert.Equal(1, Time.Scale);
        Assert.Contains("destroy made while leaving", calls);
        var all = new List<Teller>();
        Scenes.All(all);
        // The survivor was a child of parent. It is expected to live on with its own child
        // although parent is destroyed, and to come after what the new scene built.
        Assert.Equal(["new", "kept", "below"], all.ConvertAll(one => one.Object.Name));
        Assert.False(Exists(parent));
    }

    [Fact]
    public void A_builder_that_fails_leaves_nothing_behind_and_its_caller_goes_on()
    {
        var host = NewHost();
        Templates.Add("bad", () =>
        {
            Make("half");
            throw new InvalidOperationException("no drawing");
        });
        Scenes.Add(1, "Next", () =>
        {
            Make("before");
            // The exception ends inside Make, which returns null and adds one to the host's
            // errors, so the scene builder carries on.
            Assert.Null(Templates.Make("bad"));
            Make("after");
        });
        Scenes.Load(1);
        host.Frame();
        // "create half" is missing, so OnCreate must not have run for what the failed builder had
        // made.
        Assert.Equal(["create before", "create after"], calls);
        Assert.Equal(1, host.Errors);
    }

    [Fact]
    public void Starts_go_on_until_none_waits_and_none_runs_while_a_load_waits()
    {
        var host = NewHost();
        Scenes.Add(1, "Next", () => { });
        // Each start sets up the next: first makes second, and second asks for a load and then
        // makes third. Third is created at once but must never start, because the load is already
        // waiting.
        Make("first").onStart = () => Make("second").onStart = () =>
        {
            Scenes.Load(1);
            Make("third");
        };
        host.Frame();
        host.Frame();
        Assert.DoesNotContain("start third", calls);
        // Only the first five entries are compared, as the load adds the destroy messages after
        // them.
        Assert.Equal(["create first", "start first", "create second", "start second", "create third"], calls[..5]);
    }

    [Fact]
    public void Routines_wait_for_the_frames_end_and_for_each_other()
    {
        var host = NewHost();
        var one = Make("one");
        IEnumerable<Wait> First()
        {
            yield return Wait.FrameEnd;
            calls.Add("end");
            yield return Wait.FrameEnd;
            calls.Add("next end");
        }
        IEnumerable<Wait> Second(Routine other)
        {
            yield return Wait.For(other);
            calls.Add("after");
        }
        // The inner StartRoutine is evaluated first, and the routine it returns is the one Second
        // waits for.
        one.onStart = () => one.StartRoutine(Second(one.StartRoutine(First())));
        // Frame one ends with "end" and frame two with "next end", where First is finished. Second
        // goes on in the third frame, not at the end of the second.
        host.Frame();
        Assert.Equal("end", calls[^1]);
        host.Frame();
        Assert.Equal("next end", calls[^1]);
        host.Frame();
        Assert.Equal("after", calls[^1]);
    }
}
