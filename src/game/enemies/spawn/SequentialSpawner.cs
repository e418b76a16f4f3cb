namespace Quorvane.Enemies;

/// <summary>Base of the spawners that send their enemies one after the other, and wait while the map is rushing by.</summary>
public abstract class SequentialSpawner : Spawner
{
    public override void OnSpawn() => StartRoutine(ReleaseAll());

    /// <summary>False when the enemy can't be started.</summary>
    protected abstract bool Launch(SceneObject enemy, int slot);

    IEnumerable<Wait> ReleaseAll()
    {
        for (var i = 0; i < dataScript.Count; i++)
        {
            while (trigger.IsHeld())
                yield return Wait.Frame;
            if (Release(i) is { } enemy && !Launch(enemy, i))
                Withdraw(enemy);
            yield return Wait.Seconds(dataScript.rate);
        }
        End();
    }
}
