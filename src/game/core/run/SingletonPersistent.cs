namespace Quorvane.Core;

/// <summary>A singleton that outlives its scene also when the scene has brought it along.</summary>
public abstract class SingletonPersistent<T> : Singleton<T> where T : Component, new()
{
    public override void OnCreate() => Object.SurviveLoads();
}
