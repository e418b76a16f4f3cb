namespace Quorvane.Online;

/// <summary>A component of which one serves the whole process: the first use makes it, and it survives scene loads.</summary>
public abstract class Lasting<T> : Component where T : Lasting<T>, new()
{
    static T? instance;

    /// <summary>Never null.</summary>
    public static T Instance => Exists(instance) ? instance! : new SceneObject(typeof(T).Name).Add<T>();

    public override void OnCreate()
    {
        if (Exists(instance))
        {
            Object.Destroy();
            return;
        }
        instance = (T)this;
        Object.SurviveLoads();
    }
}
