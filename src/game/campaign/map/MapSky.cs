using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>Clouds between the ground and the road. They drift, and slide by faster than the ground when the map is dragged.</summary>
sealed class MapSky : Widget
{
    const float Nearer = 1.25f, Lap = 26;

    /// <summary>How cloudy each zone is; there is no air in orbit and among the asteroids.</summary>
    static readonly float[] cover = [0.3f, 0.14f, 0.3f, 0.22f, 0.3f, 0.2f, 0.45f, 0, 0, 0.16f];

    /// <summary>Start, height, size and speed of each cloud.</summary>
    static readonly (float X, float Y, float Scale, float Speed)[] clouds =
        [(0, 4.5f, 1.5f, 0.16f), (7, -1.5f, 1.9f, 0.22f), (12, 7.2f, 1.3f, 0.12f), (17, 1.8f, 1.6f, 0.19f), (22, -5.6f, 1.8f, 0.14f)];

    readonly Sprite[] pictures = new Sprite[clouds.Length];

    public override void OnLate()
    {
        var map = Object.Parent!.Position.X;
        for (var i = 0; i < clouds.Length; i++)
        {
            var way = clouds[i].X + map * Nearer + Time.Real * clouds[i].Speed;
            var x = way - MathF.Floor(way / Lap) * Lap - Lap / 2;
            pictures[i].Position = pictures[i].Position with { X = x };
            pictures[i].Color = Color.White.WithAlpha(CoverAt(x - map));
        }
    }

    static float CoverAt(float x)
    {
        var zone = Math.Clamp(x / MapRoad.ZoneWidth - 0.5f, 0, cover.Length - 1);
        var left = Math.Min((int)zone, cover.Length - 2);
        return Maths.Lerp(cover[left], cover[left + 1], zone - left);
    }

    protected override void Layout()
    {
        for (var i = 0; i < clouds.Length; i++)
        {
            pictures[i] = Object.Picture(0, clouds[i].Y, "terrain/harbour/cloud");
            (pictures[i].Scale, pictures[i].FlipX) = (new Vector2(clouds[i].Scale), i % 2 == 1);
        }
    }
}
