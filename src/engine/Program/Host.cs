using System.Reflection;

namespace Quorvane.Engine;

/// <summary>
/// Runs the game frame by frame. The program and the tests drive the same class: it takes in what the devices say
/// and gives out what to show and what to sound.
/// </summary>
public sealed class Host
{
    static readonly List<MethodInfo> resets = [];
    static readonly HashSet<Assembly> known = [];

    readonly Action step = PhysicsStep;
    bool focused = true;
    DrawList? drawn;

    public Host(HostOptions options)
    {
        ResetProcess();
        HasPicture = options.HasPicture;
        App.Reset(options);
        Log.Open(options.DataFolder);
        Store.Open(options.DataFolder);
        Chance.Seed(options.Seed);
        Screen.Set(options.ScreenWidth, options.ScreenHeight);
        Assets.Open(options.ContentFolder);
        Input.Reset(options);
        options.Setup?.Invoke();
    }

    /// <summary>Whether somebody looks: without a picture, what is only for the eye does not exist.</summary>
    public static bool HasPicture { get; private set; }

    public bool Quitting => App.Quitting;
    public int Errors => Log.ErrorCount;
    public ReadOnlySpan<Voice> Voices => Speaker.Sounding;

    /// <summary>Runs one frame. Its picture is taken before the frame's end, so that nobody sees a scene that has not started.</summary>
    public void Frame(in Devices devices = default, bool picture = false)
    {
        drawn = null;
        Time.BeginFrame();
        Screen.ClearNotes();
        Input.Read(devices);
        App.RunPosted();
        if (focused == devices.NoFocus)
        {
            focused = App.HasFocus = !devices.NoFocus;
            Passes.Focus(focused);
            if (!focused)
                Store.Flush();
        }
        Time.Advance();
        Time.RunSteps(step);
        Passes.Frame();
        DelayedCalls.Run();
        Routines.Run();
        Animation.Run();
        VisualEffects.Advance();
        Passes.Late();
        if (picture)
            drawn = DrawList.Build();
        Scenes.AdvanceLoads();
        Routines.RunFrameEnd();
        Life.BuryDoomed();
        World.CloseHoles();
        Scenes.SwitchIfAsked();
        Speaker.Advance();
        Store.Snapshot();
    }

    /// <summary>Runs frames until a condition holds; false when it never did.</summary>
    public bool RunUntil(Func<bool> done, int maxFrames)
    {
        for (var i = 0; i < maxFrames; i++)
        {
            if (done())
                return true;
            Frame();
        }
        return done();
    }

    /// <summary>The picture of the last frame, or of this moment when that frame made none.</summary>
    public DrawList Draw() => drawn ?? DrawList.Build();

    /// <summary>Ends the game in order: quit notices, the scene, the store.</summary>
    public void Close()
    {
        Passes.Quit();
        Scenes.Unload();
        Store.Close();
        Log.Open(null);
    }

    static void PhysicsStep()
    {
        Passes.Physics();
        VisualEffects.Step();
        Physics.Notify();
    }

    // Statics outlive scenes on purpose, but not the process: a new host finds all of them as the first one did.
    static void ResetProcess()
    {
        Scenes.Clear();
        Templates.Clear();
        Life.Clear();
        World.Clear();
        Passes.Clear();
        Routines.Clear();
        DelayedCalls.Clear();
        Physics.Clear();
        Animation.Clear();
        Speaker.Clear();
        Time.Clear();
        Log.Clear();
        foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies())
        {
            if (assembly.GetName().Name?.StartsWith("Quorvane", StringComparison.Ordinal) != true || !known.Add(assembly))
                continue;
            foreach (var type in assembly.GetTypes())
            {
                if (type.ContainsGenericParameters)
                    continue;
                foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (method.IsDefined(typeof(ProcessResetAttribute)))
                        resets.Add(method);
            }
        }
        foreach (var reset in resets)
            reset.Invoke(null, null);
    }
}
