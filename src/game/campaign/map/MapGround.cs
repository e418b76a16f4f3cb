using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Campaign;

/// <summary>The ten worlds under the road, side by side. Those behind closed gates lie in the dark.</summary>
sealed class MapGround : Widget
{
    const int Zones = ZoneGates.Count, Around = 1;
    const float Margin = 0.9f, Overlap = 2, RiseTime = 1.2f;

    static readonly Color beyond = new(0.36f, 0.4f, 0.5f);

    readonly Sprite[] grounds = new Sprite[Zones + 2 * Around];
    readonly float[] light = new float[Zones + 2 * Around];

    /// <summary>The ground of a zone without anything on it.</summary>
    public static Art? Far(int zone) => TerrainFile.Read(zone) is { } theme ? Assets.Get<Art>($"terrain/{theme.Name}/far") : null;

    /// <summary>Lights the zones up to the highest open one.</summary>
    /// <param name="slowly">Whether the player watches it happen.</param>
    public void Light(bool slowly)
    {
        for (var i = 0; i < grounds.Length; i++)
        {
            var wanted = i - Around <= Stage_Datas.ZoneUnlocked ? 1 : 0;
            if (!slowly)
                Show(i, wanted);
            else if (light[i] != wanted)
                StartRoutine(Rise(i));
        }
    }

    IEnumerable<Wait> Rise(int ground)
    {
        while (light[ground] < 1)
        {
            Show(ground, Math.Min(light[ground] + Time.RealDelta / RiseTime, 1));
            yield return Wait.Frame;
        }
    }

    void Show(int ground, float share)
    {
        light[ground] = share;
        grounds[ground].Color = Color.Lerp(beyond, Color.White, share);
        grounds[ground].Grey = 0.75f * (1 - share);
    }

    // Taller pictures than usual see more of the ground than was drawn.
    public override void OnCreate()
    {
        var height = Math.Max(grounds[0].Art?.Size.Y ?? 0, 2 * (Camera.Main?.Size ?? 0) + Margin);
        foreach (var ground in grounds)
            ground.Size = new Vector2(MapRoad.ZoneWidth + Overlap, height);
    }

    protected override void Layout()
    {
        for (var i = 0; i < grounds.Length; i++)
            grounds[i] = Object.Picture((i - Around + 0.5f) * MapRoad.ZoneWidth, 0, $"terrain/map/{Math.Clamp(i - Around, 0, Zones - 1)}");
        grounds[0].FlipX = grounds[^1].FlipX = true;
    }
}
