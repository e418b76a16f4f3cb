using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>A component of which one serves the whole process: the first use makes it, and it survives scene loads.</summary>
public abstract class Lasting<T> : Component where T : Lasting<T>, new()
{
    static T? instance;
    static int run;

    readonly List<IEnumerable<Wait>> early = [];

    /// <summary>Never null.</summary>
    public static T Instance => IsMade ? instance! : Adopt(new SceneObject(typeof(T).Name).Add<T>());

    static bool IsMade => run == SingletonRun.Number && Exists(instance);

    public override void OnCreate()
    {
        if (IsMade && instance != this)
        {
            Object.Destroy();
            return;
        }
        Adopt((T)this);
        Object.SurviveLoads();
        early.ForEach(steps => StartRoutine(steps));
        early.Clear();
    }

    /// <summary>Starts a routine. If the first use is in a builder, the component comes alive only at its end, and the routine with it.</summary>
    internal Routine Begin(IEnumerable<Wait> steps)
    {
        if (!ActiveInTree)
            early.Add(steps);
        return StartRoutine(steps);
    }

    static T Adopt(T one)
    {
        run = SingletonRun.Number;
        return instance = one;
    }
}
