/*
 * Drives an Animator through a small rig written to a temporary folder and watches its states,
 * poses and events. Start makes the rig from a template and hands back the host, the rig, the
 * animator and a Listener that notes clip events; Run then moves time on by whole frames. Keys for
 * x and y are added to the resting place of a node, so a pose can be told from rest by its number:
 * body rests at 1, 2 and the first key of Appear lifts it to 12.
 */
using System.IO;

namespace Quorvane.Tests;

[Collection("Host")]
public class AnimatorTests
{
    const string Rig = """
        { "nodes": [ { "n": "body", "xy": [1, 2] }, { "n": "gun", "p": "body", "xy": [0, 1], "on": false } ],
          "machines": { "body": { "start": "Appear", "next": { "Appear": "Idle" }, "triggers": { "Alert": "Attack" },
              "bools": { "IsDown": ["Down", "Idle"], "IsReady": ["Attack", "Idle"] }, "heard": ["Stop"] } },
          "clips": { "body": {
            "Appear": { "len": 0.5, "end": "Arrived", "keys": { "body": { "y": [[0, 10], [0.5, 0]] } } },
            "Idle":   { "len": 1, "loop": true, "ev": [[0, "Beat"]], "keys": { "body": { "x": [[0, 0], [0.5, 1], [1, 0]] } } },
            "Attack": { "len": 0.4, "ev": [[0.2, "Shoot"], [0.4, "Stop"]], "keys": { "gun": { "on": [[0, 1], [0.3, 0]], "Barrel.heat": [[0, 0], [0.4, 4]] } } },
            "Down":   { "len": 0.1, "keys": { "body": { "s": [[0, 1], [0.1, 0.5]] } } } } } }
        """;

    sealed class Barrel : Component
    {
        public float heat = 1;
    }

    /// <summary>
    /// The methods are found by the names that the clips give under "ev" and "end", so renaming one
    /// here breaks its link to the rig.
    /// </summary>
    sealed class Listener : Component
    {
        public readonly List<string> Calls = [];
        void Arrived() => Calls.Add("Arrived");
        void Beat() => Calls.Add("Beat");
        void Shoot() => Calls.Add("Shoot");
    }

    static (Host, Rig, Animator, Listener) Start()
    {
        var folder = Directory.CreateTempSubdirectory("rigs").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "rigs"));
        File.WriteAllText(Path.Combine(folder, "rigs", "test.json"), Rig);
        var host = new Host(new HostOptions { ContentFolder = folder });
        Rig? rig = null;
        // Listener and Barrel must be added inside the builder, because clips are matched to
        // components while the copy is made. The builder also sets rig, so it can't be read before
        // Make has run.
        Templates.Add("test", () =>
        {
            var root = new SceneObject("root");
            rig = Rigs.Build("test", root);
            rig.Node("body").Add<Listener>();
            rig.Node("gun").Add<Barrel>();
            return root;
        });
        Templates.Make("test");
        return (host, rig!, rig!.Node("body").Get<Animator>()!, rig.Node("body").Get<Listener>()!);
    }

    /// <summary>
    /// A frame is a sixtieth of a second, so 30 frames fill the 0.5 seconds of Appear, and 13
    /// frames are enough to pass Shoot at 0.2 in Attack.
    /// </summary>
    static void Run(Host host, int frames)
    {
        for (var i = 0; i < frames; i++)
            host.Frame();
    }

    [Fact]
    public void States_follow_each_other_and_broken_off_clips_leave_nothing_behind()
    {
        var (host, rig, animator, listener) = Start();
        var body = rig.Node("body");
        Assert.Equal(12, body.LocalPosition.Y, 3);
        Run(host, 30);
        Assert.Equal(("Idle", 2f), (animator.State, body.LocalPosition.Y));
        Assert.Equal(["Arrived"], listener.Calls);
        Run(host, 15);
        Assert.True(body.LocalPosition.X > 1.3f);
        animator.Trigger("Alert");
        Run(host, 13);
        Assert.Equal(["Arrived", "Beat", "Shoot"], listener.Calls);
        // Attack has no key for body, so x must be back at its resting 1 and not stay where Idle
        // was broken off.
        Assert.Equal(1, body.LocalPosition.X);
        Assert.True(rig.Node("gun").ActiveSelf && rig.Node("gun").Get<Barrel>()!.heat > 1.5f);
        animator.SetBool("IsDown", true);
        Run(host, 10);
        // Attack was left before its key at 0.3 could switch the gun off, and Down has no key for
        // it, so only the return to rest explains this.
        Assert.False(rig.Node("gun").ActiveSelf);
        Assert.Equal(1, rig.Node("gun").Get<Barrel>()!.heat);
        Assert.Equal(0.5f, body.Scale.X);
        body.Scale = Vector2.One; // the last pose is written once, then code may have the node
        Run(host, 2);
        Assert.Equal(1, body.Scale.X);
        Assert.Equal(0, host.Errors);
    }

    [Fact]
    public void Switching_off_rests_everything_and_starts_anew()
    {
        var (host, rig, animator, listener) = Start();
        Run(host, 10);
        var body = rig.Node("body");
        body.SetActive(false);
        Assert.Equal(2, body.LocalPosition.Y);
        body.SetActive(true);
        Assert.Equal(("Appear", 12f), (animator.State, body.LocalPosition.Y));
        // Attack goes on a second layer: after 31 frames layer 0 has passed from Appear to Idle,
        // while Shoot has come from layer 1.
        animator.Set(1, "Attack");
        Run(host, 31);
        Assert.Equal("Idle", animator.Current(0));
        Assert.Contains("Shoot", listener.Calls);
    }

    [Fact]
    public void An_animator_that_is_switched_off_still_leaves_its_object_at_rest()
    {
        var (host, rig, animator, _) = Start();
        Run(host, 10);
        var body = rig.Node("body");
        animator.Enabled = false;
        Assert.NotEqual(2, body.LocalPosition.Y);
        body.SetActive(false);
        Assert.Equal(2, body.LocalPosition.Y);
        body.SetActive(true);
        Assert.Equal(12, body.LocalPosition.Y);
    }

    [Fact]
    public void The_newest_wish_counts_and_a_listener_that_fails_stops_nothing()
    {
        var (host, rig, animator, listener) = Start();
        animator.Completed += _ => throw new InvalidOperationException("heard badly");
        animator.Trigger("Alert");
        // Both wishes come before a frame has run, so Appear replaces Attack; that Shoot is
        // missing from the list below proves it.
        animator.Set(0, "Appear");
        Run(host, 31);
        Assert.Equal("Idle", animator.State);
        Assert.Equal(["Arrived", "Beat"], listener.Calls);
        // Only Appear reaches its end within 31 frames, so the handler throws once.
        Assert.Equal(1, host.Errors);
    }

    sealed class Order : Component
    {
        public static readonly List<string> Calls = [];
        public override void OnCreate() => Calls.Add(Object.Name);
    }

    [Fact]
    public void Parts_that_the_first_pose_switches_on_are_created_after_their_parents()
    {
        var (_, rig, animator, _) = Start();
        Order.Calls.Clear();
        Templates.Add("posed", () =>
        {
            var root = new SceneObject("root");
            var made = Rigs.Build("test", root);
            made.Node("gun").Add<Barrel>();
            made.Node("body").Add<Listener>();
            made.Node("gun").Add<Order>();
            made.Node("body").Add<Order>();
            // This makes Attack the first pose, which switches the gun on during creation. The gun
            // got its Order before body did, so the expected list can't come from the order of
            // adding.
            made.Node("body").Get<Animator>()!.SetBool("IsReady", true);
            return root;
        });
        Templates.Make("posed");
        Assert.Equal(["body", "gun"], Order.Calls);
    }

    [Fact]
    public void A_clip_for_what_is_not_there_is_an_error()
    {
        var (host, rig, _, _) = Start();
        Templates.Add("bare", () =>
        {
            var root = new SceneObject("root");
            Rigs.Build("test", root);
            return root;
        });
        Templates.Make("bare");
        // No frame has run and Attack has not played: the missing parts are noticed while the copy
        // is made.
        Assert.Contains(Log.Errors, line => line.Contains("Barrel.heat"));
        Assert.Contains(Log.Errors, line => line.Contains("nobody answers the event Shoot"));
    }
}
