using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Puts all of them into the air at once; they move by themselves. Bosses come this way.</summary>
public sealed class AirFree_Spawner : Spawner
{
    /// <summary>Whether they appear at a height of their own instead of the marker's.</summary>
    public bool isBoss;
    public float yBoss;

    public override void OnSpawn()
    {
        for (var i = 0; i < dataScript.Count; i++)
        {
            var point = dataScript.PointOf(i);
            // Activated at its place: some watch the border from their first moment on.
            if (Release(i, point) is not { } enemy)
                continue;
            var place = point.Position;
            if (isBoss)
                place.Y = yBoss;
            enemy.Position = place;
            enemy.SetActive(true);
            if (enemy.Get<ITransform>() is { } placed)
            {
                placed.SetAngle(point.Angle);
                placed.SetPosition(place);
            }
            enemy.Position = enemy.Position with { Z = GameLayer.layerBoss };
        }
        End();
    }
}
