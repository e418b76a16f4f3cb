/*
 * Drives a whole game through its screens for the online tests. The constructor starts a host at a
 * fixed time and applies a preset; after that, the methods find a button by its text, move the
 * pointer there and let frames pass. Most of them return the Person, so that steps can be chained.
 * Sees, CanPress and All are static and look at the scenes of the present host.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Pilot;

namespace Quorvane.Tests.Online;

/// <summary>Somebody at a newly started game, who finds buttons by their texts and presses them with the mouse.</summary>
sealed class Person
{
    /// <summary>
    /// Both are counts of frames: how long a screen gets to settle, and how long a condition may
    /// take before the test fails.
    /// </summary>
    const int Moment = 25, Patience = 900;

    public Person(string preset = "veteran", string? folder = null)
    {
        Host = new Host(new HostOptions { Setup = Game.Setup, DataFolder = folder, ClockStart = Noon });
        Assert.True(Presets.Apply(preset));
    }

    /// <summary>When every game starts.</summary>
    public static DateTime Noon { get; } = new(2025, 1, 1, 12, 0, 0);

    public Host Host { get; }

    /// <summary>Whether a text, or that of a key, is part of what is shown.</summary>
    public static bool Sees(string text) => All<Label>().Any(label => label.Text.Contains(Written(text), StringComparison.Ordinal));

    public static bool CanPress(string text) => PlaceOf(text) != null;

    public static List<T> All<T>() where T : class
    {
        var found = new List<T>();
        Scenes.All(found);
        return found;
    }

    public Person Open(BoardID board)
    {
        Scenes.Load((int)LoadingManager.Scene.Home);
        // A frame passes first, so that the condition is not tried at once on the scene being
        // left.
        Host.Frame();
        Await(() => Scenes.First<Board>() != null && !FadeScreen.IsFading);
        EventDispatcher.Instance.PostEvent(EventID.OpenBoard, new BoardEvent(board));
        return Wait();
    }

    public Person Press(params string[] texts)
    {
        foreach (var text in texts)
        {
            Assert.True(Host.RunUntil(() => CanPress(text), Patience), $"Nothing says {text}");
            // Buttons may still move when they first can be pressed, so the place is looked up
            // again after the wait. Pressing and releasing take a frame each. No wait follows the
            // last press; callers add one if they need its effect.
            Wait();
            var pointer = PlaceOf(text)!.Value;
            Host.Frame(new Devices { Pointer = pointer, Left = true });
            Host.Frame(new Devices { Pointer = pointer });
        }
        return this;
    }

    public Person Enter(string text)
    {
        Wait();
        Host.Frame(new Devices { Typed = text });
        return Strike(Key.Enter);
    }

    public Person Strike(Key key)
    {
        var devices = new Devices();
        devices.Keys.Set(key, true);
        Host.Frame(devices);
        return Wait();
    }

    public Person Wait(int frames = Moment)
    {
        // The condition is never met, so the full number of frames runs.
        Host.RunUntil(() => false, frames);
        return this;
    }

    public void Await(Func<bool> done) => Assert.True(Host.RunUntil(done, Patience));

    static string Written(string text) => text.StartsWith("txt_", StringComparison.Ordinal) ? LanguageManager.GetText(text) : text;

    /// <summary>
    /// Unlike Sees, this wants the whole text. A button that is disabled, or covered by something
    /// else at its position, has no place.
    /// </summary>
    static Vector2? PlaceOf(string text)
    {
        foreach (var button in All<Button>().Where(button => button.Enabled && button.label?.Text == Written(text)))
            foreach (var camera in GesturesManager.Instance!.listCameras)
                if (camera.ToScreen(button.Position) is var point && GesturesManager.Instance.Under(point, out _)?.Object == button.Object)
                    return point;
        return null;
    }
}
