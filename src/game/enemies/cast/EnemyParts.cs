namespace Quorvane.Enemies;

/// <summary>What a builder has made of an enemy so far: the object with the contracts, and the turning body that is seen and hit.</summary>
public sealed record EnemyParts(SceneObject Root, SceneObject Body)
{
    /// <summary>The guns, in the order of the cast.</summary>
    public List<SceneObject> Guns { get; } = [];
}
