/*
 * Times frames with a steady number of bullets in flight and prints the median, the 99th
 * percentile, the launching time and the bytes per frame. Measure sets up host, pool, ship and
 * enemies, then tops the bullets up through Launch before every frame. Each bullet carries a
 * callback that lowers the shared count when it ends, which makes room for the next. The first 600
 * frames run unrecorded.
 */
using System.Diagnostics;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bench;

/// <summary>
/// A steady storm of bullets with full rules: pooled objects, flight, borders, contacts with a ship and
/// fifty enemies, and as many launched in each frame as have ended.
/// </summary>
static class BulletScene
{
    const int WarmUp = 600, Frames = 600, Enemies = 50;
    const float Life = 3, Speed = 4;

    /// <summary>
    /// 81001 stands twice, so it comes as often as the other two together.
    /// </summary>
    static readonly int[] foes = [81001, 81001, 81003, 81002];

    public static void Measure(string name, int bullets)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup });
        new SceneObject("pool").Add<PoolingManager>();
        var ship = Target(new Vector3(0, -6, 0), Layer.Player, 0.4f);
        GP_Datas.Instance.player = ship;
        // i / 10 is a whole number, which gives five rows of ten: enemy 23 stands at x -1.5, y 5.
        for (var i = 0; i < Enemies; i++)
            Target(new Vector3(i % 10 - 4.5f, 2 + i / 10 * 1.5f, 0), Layer.Enemy, 0.4f);

        // The lambda below captures this variable itself, so bullets that end during host.Frame
        // lower what the launching loop reads.
        var alive = 0;
        Action<SceneObject, Vector3> ended = (_, _) => alive--;
        var frames = new List<double>(Frames);
        var launching = 0L;
        long bytes = 0;
        for (var frame = 0; frame < WarmUp + Frames; frame++)
        {
            if (frame == WarmUp)
                (launching, bytes) = (0, GC.GetAllocatedBytesForCurrentThread());
            var start = Stopwatch.GetTimestamp();
            // At first more and more of them, and more than later, so that the pool has enough of each kind.
            var wanted = frame < WarmUp / 2 ? Math.Min(bullets * 5 / 4, bullets * (frame + 1) / (int)(Life * 60)) : bullets;
            // With 10,000 bullets, wanted is 55 in frame 0, 12,500 from frame 224 and 10,000 from
            // frame 300, when launching pauses until enough have ended.
            for (; alive < wanted; alive++)
                Launch(ended);
            var launched = Stopwatch.GetTimestamp();
            host.Frame();
            if (frame < WarmUp)
                continue;
            launching += launched - start;
            frames.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        frames.Sort();
        // Of 600 sorted times, index 300 is the median, and index 594 leaves five slower ones.
        Console.WriteLine($"{name}Ms: {frames[Frames / 2]:0.000}");
        Console.WriteLine($"{name}P99Ms: {frames[Frames * 99 / 100]:0.000}");
        Console.WriteLine($"{name}LaunchMs: {launching * 1000.0 / Stopwatch.Frequency / Frames:0.000}");
        Console.WriteLine($"{name}BytesPerFrame: {bytes / Frames}");
    }

    // Eight of ten are the enemy's.
    static void Launch(Action<SceneObject, Vector3> ended)
    {
        var number = Chance.Range(0, 10);
        var isFoe = number < 8;
        var from = new Vector3(Chance.Range(-5f, 5f), Chance.Range(-9f, 9f), GameLayer.layerBullet);
        Shots.Launch(isFoe ? foes[number % foes.Length] : 80007, from, Chance.Range(0f, 360f), null, isFoe ? BulletForceType.Enemy : BulletForceType.Ally,
            null, isFoe ? Layer.Player : Layer.Enemy, Speed, Life, ended, ended, false);
    }

    static SceneObject Target(Vector3 place, Layer layer, float radius)
    {
        var target = new SceneObject("target") { Layer = layer, Position = place };
        target.Add<CircleCollider>().Radius = radius;
        target.Add<Obj_Collider>().rootTransform = target;
        return target;
    }
}
