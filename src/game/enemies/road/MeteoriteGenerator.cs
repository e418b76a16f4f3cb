using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Sends a meteor across the scenery from time to time.</summary>
public sealed class MeteoriteGenerator : Component
{
    // Scenery must not draw from the chance of the game.
    static readonly RandomStream chance = new(2);

    const int FirstId = 92000, Kinds = 10;
    const float FirstAfter = 1, Shortest = 1 / 60f;

    // All of them from least to most.
    public Vector2 minmaxSpdMove = new(1.5f, 4), minmaxSpdRotate = new(-40, 40), minmaxZ = new(0, 4), minmaxColor = new(0.35f, 0.6f), minmaxTime = new(2, 5);
    public float minX = -5, maxX = 5, minY = 12, maxY = 12;

    public override void OnStart() => Delay(nameof(SpawnMeteorite), FirstAfter, MathF.Max(Shortest, Between(minmaxTime)));

    public void SpawnMeteorite()
    {
        if (PoolingManager.GetObject(FirstId + chance.Range(0, Kinds)) is not { } made)
            return;
        made.Scale = new Vector2(Scale.X);
        made.Get<Meteorite>()!.SetMeteorInfo(Between(minmaxSpdMove), Between(minmaxSpdRotate), Between(minmaxColor), Angle,
            new Vector3(chance.Range(minX, maxX), chance.Range(minY, maxY), Position.Z + Between(minmaxZ)));
        made.SetActive(true);
    }

    static float Between(Vector2 range) => chance.Range(range.X, range.Y);
}
