using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Releases the enemies of the record beside it. This one only reports that it was reached.</summary>
public class Spawner : Component
{
    protected Call_Data dataScript = null!;
    protected Call_Point trigger = null!;

    Action? ended;

    public SpawnTypes SpawnType => dataScript.spawnType;

    public override void OnCreate()
    {
        dataScript = Get<Call_Data>()!;
        trigger = Get<Call_Point>()!;
        trigger.onSpawn += OnSpawn;
    }

    /// <param name="callback">Called after the last enemy.</param>
    public void SetSpawnEndedEventCallback(Action callback) => ended = callback;

    public virtual void OnSpawn()
    {
        if (dataScript.spawnType == SpawnTypes.StartWavePoint)
            this.PostEvent(EventID.SpawnStartEvent);
        End();
    }

    protected void End() => ended?.Invoke();

    /// <summary>Takes the next enemy from the pool and announces it; it is still to be started.</summary>
    protected SceneObject? Release(int slot, SceneObject? at = null)
    {
        var id = dataScript.IdOf(slot);
        var enemy = at == null ? PoolingManager.GetObject(id) : PoolingManager.GetObject(id, at.Position);
        GP_Datas.Instance.spawnCount++;
        // Nobody may wait for the end of an enemy that never came.
        if (enemy == null)
            return null;
        this.PostEvent(EventID.OnSpawnEnemy, enemy);
        if (enemy.Get<IBringItem>() is { } carrier)
            carrier.IsBringItems = dataScript.BringsItems(slot);
        return enemy;
    }

    /// <summary>Takes back an enemy that could not be started.</summary>
    protected void Withdraw(SceneObject enemy)
    {
        Log.Warning($"{Object} can't start {enemy.Name}");
        PoolingManager.PoolObject(enemy);
        this.PostEvent(EventID.OnPoolEnemy, enemy);
    }
}
