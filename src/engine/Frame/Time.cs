namespace Quorvane.Engine;

/// <summary>The game clock, which can slow down and freeze, and the real one, which grows by a sixtieth of a second each frame.</summary>
public static class Time
{
    /// <summary>Length of a physics step in game seconds.</summary>
    public const float Step = 0.02f;

    internal const double FrameLength = 1 / 60.0, Tolerance = 1e-6;

    static readonly List<string> freezes = [];
    internal static double Exact, ExactReal;
    static double nextStep, sinceBeat;
    static float pace = 1;
    static int beats;

    public static long Frame { get; private set; }

    /// <summary>Game seconds since the program's start; inside a physics step the time of that step.</summary>
    public static float Now => (float)Exact;
    public static float Delta { get; private set; }
    public static float Real => (float)ExactReal;
    public static float RealDelta => (float)FrameLength;

    /// <summary>The sixtieths of a game second that end in this frame, for all that happens at intervals.</summary>
    public static Beats Beats => new(beats, Exact, sinceBeat, Delta);

    /// <summary>Game seconds since the last of them: what moves from beat to beat can be shown between two.</summary>
    public static float SinceBeat => (float)sinceBeat;

    /// <summary>The last beat; inside a physics step the time of that step.</summary>
    internal static double LastBeat => Exact - sinceBeat;

    /// <summary>0 while anything freezes time, else <see cref="Pace"/>.</summary>
    public static float Scale => freezes.Count > 0 ? 0 : pace;
    public static float Pace => pace;

    /// <summary>Whether the game clock has come to a time, to two thousandths of a second.</summary>
    public static bool Reached(float time) => Exact >= time - 0.002;

    public static void SetPace(float value) => pace = Math.Clamp(value, 0.05f, 2);

    /// <summary>Stops the game clock until the same name releases it; other names are not touched.</summary>
    public static void Freeze(string by)
    {
        if (!freezes.Contains(by))
            freezes.Add(by);
    }

    public static void Unfreeze(string by) => freezes.Remove(by);

    /// <summary>Comes before everything else, so that a wait begun by a device or a posted action lasts until the next frame too.</summary>
    internal static void BeginFrame() => Frame++;

    internal static void Advance()
    {
        ExactReal = Frame * FrameLength;
        Delta = (float)(FrameLength * Scale);
        Exact += FrameLength * Scale;
        // At pace 1 each frame is a beat, whatever was before.
        var passed = Scale == 1 ? 1 : sinceBeat / FrameLength + Scale;
        beats = (int)(passed + Tolerance);
        sinceBeat = (passed - beats) * FrameLength;
    }

    /// <summary>Sets the clock within a frame: to a beat or a physics step, and back.</summary>
    internal static void Stand(double at, double afterBeat, float delta) => (Exact, sinceBeat, Delta) = (at, afterBeat, delta);

    /// <summary>Runs the physics steps that have fallen due, each at its own time.</summary>
    internal static void RunSteps(Action step)
    {
        var (now, afterBeat, delta) = (Exact, sinceBeat, Delta);
        while (nextStep <= now + Tolerance && Scale > 0)
        {
            Stand(nextStep, 0, Step);
            nextStep += Step;
            step();
        }
        Stand(now, afterBeat, delta);
    }

    internal static void SceneChanged()
    {
        freezes.Clear();
        pace = 1;
    }

    internal static void Clear()
    {
        SceneChanged();
        Frame = 0;
        Exact = ExactReal = sinceBeat = beats = 0;
        nextStep = Step;
        Delta = 0;
    }
}
