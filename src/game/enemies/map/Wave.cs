using System.Runtime.CompilerServices;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A layout on its way down: it tells when all its enemies are out, and goes when it is far below.</summary>
public sealed class Wave : Component
{
    const float DefaultLength = 30, Gone = -40, Lowest = -100;

    /// <summary>How far it reaches into the layout before it, and where the next one begins.</summary>
    public SceneObject? startPoint, endPoint;

    /// <summary>Height at which the map has put it.</summary>
    public float rootHeight;
    public bool lastWave;

    readonly object progress = 0f;
    SceneObject? top;
    int spawning;

    public override void OnCreate()
    {
        var highest = Lowest;
        var records = new List<Call_Data>();
        Object.GetAll(records);
        foreach (var record in records)
            if (record.Position.Y > highest)
                (highest, top) = (record.Position.Y, record.Object);
    }

    public override void OnFrame()
    {
        if (!lastWave)
            return;
        Unsafe.Unbox<float>(progress) = Progress();
        this.PostEvent(EventID.WaveSpawning, progress);
    }

    public float GetWaveReduceStartY() => startPoint?.LocalPosition.Y ?? 0;
    public float GetWaveLength() => endPoint?.LocalPosition.Y ?? DefaultLength;

    /// <summary>Starts to watch the spawners. The last layout also brings its markers, and its end is the end of all enemies.</summary>
    public void SetLastWave(bool lastWave)
    {
        endPoint?.SetActive(lastWave);
        startPoint?.SetActive(lastWave);
        this.lastWave = lastWave;
        StartRoutine(WatchEnd(lastWave));
    }

    // 0 while the highest record is where it began, 1 when it has come to the middle of the picture.
    float Progress()
    {
        if (top == null)
            return 0;
        var height = top.LocalPosition.Y + rootHeight;
        return height == 0 ? 0 : (height - top.Position.Y) / height;
    }

    IEnumerable<Wait> WatchEnd(bool isLast)
    {
        var spawners = new List<Spawner>();
        Object.GetAll(spawners);
        spawning = 0;
        foreach (var spawner in spawners)
        {
            if (spawner.SpawnType is SpawnTypes.EndMapPoint or SpawnTypes.StartWavePoint)
                continue;
            spawning++;
            spawner.SetSpawnEndedEventCallback(() => spawning--);
        }
        while (spawning > 0)
            yield return Wait.Frame;
        this.PostEvent(EventID.WaveEndedEvent);
        if (isLast)
            this.PostEvent(EventID.SpawnEndedEvent);

        while (Position.Y + GetWaveLength() > Gone)
            yield return Wait.Frame;
        GiveBackCopies();
        Object.Destroy();
    }

    // What rides on the layout belongs to the pool.
    void GiveBackCopies()
    {
        var copies = new List<Sub_Object>();
        Object.GetAll(copies);
        foreach (var copy in copies)
        {
            if (copy.GetID() < 1)
                continue;
            PoolingManager.PoolObject(copy);
            if (copy is Enemy_Sub)
                this.PostEvent(EventID.OnPoolEnemy, copy.Object);
        }
    }
}
