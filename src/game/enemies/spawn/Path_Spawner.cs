using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>All follow one curve.</summary>
public sealed class Path_Spawner : SequentialSpawner
{
    const float Above = 3;

    // The curve is cut into pieces at its first use, which must not be in the middle of the battle.
    public override void OnStart() => _ = dataScript.pathScript?.path;

    protected override bool Launch(SceneObject enemy, int slot)
    {
        if (dataScript.pathScript is not { } path || enemy.Get<IPathFollower>() is not { } follower)
            return false;
        follower.SetPathFollower(path);
        // Out of sight until its first step puts it on the curve.
        enemy.Position = (enemy.Position + new Vector3(0, Above, 0)) with { Z = GameLayer.layerCloud };
        return true;
    }
}
