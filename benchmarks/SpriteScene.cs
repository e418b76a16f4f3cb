/*
 * Times the drawing of many sprites whose places and turns change before every picture, and prints
 * the median time and the bytes per picture. Measure creates the sprites once, lets one frame
 * pass, then moves and draws them 300 times. At the end it checks that the draw list holds one
 * quad for each sprite.
 */
using System.Diagnostics;

namespace Quorvane.Bench;

/// <summary>Sprites in all places, turned all ways, put into one sorted draw list.</summary>
static class SpriteScene
{
    const int Pictures = 300;

    public static void Measure(string name, int sprites)
    {
        var host = new Host(new HostOptions());
        new SceneObject("camera") { Position = new Vector3(0, 0, -100) }.Add<Camera>();
        string[] arts = ["bullets/80007", "bullets/pellet", "enemies/dart", "effects/halo"];
        var all = new SceneObject[sprites];
        for (var i = 0; i < sprites; i++)
        {
            all[i] = new SceneObject("sprite");
            var sprite = all[i].Add<Sprite>();
            sprite.Art = Assets.Get<Art>(arts[i % arts.Length]);
            sprite.Order = i % 3;
            // i % 4 also chooses the art, so each depth holds one art, spread over three orders.
            Move(all[i], i % 4);
        }
        host.Frame();
        var times = new List<double>(Pictures);
        long bytes = 0;
        for (var picture = 0; picture < Pictures; picture++)
        {
            // Moving comes before the clock starts, so the times hold only Draw. The depth is
            // passed back unchanged.
            foreach (var one in all)
                Move(one, one.Position.Z);
            // Bytes count from picture 150 on, hence the division by half of Pictures below, while
            // the times cover all 300.
            if (picture == Pictures / 2)
                bytes = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            host.Draw();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        if (host.Draw().Quads.Length != sprites)
            throw new InvalidOperationException("Some sprites are missing from the list");
        times.Sort();
        Console.WriteLine($"{name}Ms: {times[Pictures / 2]:0.000}");
        Console.WriteLine($"{name}BytesPerPicture: {bytes / (Pictures / 2)}");
    }

    static void Move(SceneObject one, float z) => one.Place(new Vector3(Chance.Range(-5f, 5f), Chance.Range(-9f, 9f), z), Chance.Range(0f, 360f));
}
