/*
 * Releases the whole record in a single call, setting each enemy under the Carrier a subclass
 * names and adding the subclass's Turned to its marker's angle.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Base of the spawners that put their enemies onto something that moves.</summary>
public abstract class PinSpawner : Spawner
{
    const float Above = 4;

    public override void OnSpawn()
    {
        for (var i = 0; i < dataScript.Count; i++)
        {
            if (Release(i) is not { } enemy)
                continue;
            if (enemy.Get<ITransform>() is not { } placed)
            {
                Withdraw(enemy);
                continue;
            }
            var point = dataScript.PointOf(i);
            enemy.SetParent(Carrier);
            placed.SetAngle(point.Angle + Turned);
            placed.SetPosition(new Vector3(point.Position.X, point.Position.Y + Above, GameLayer.layerEnemyPinMap));
        }
        // Reached even when no slot could be filled, so whoever waits for the end is still told.
        End();
    }

    protected abstract SceneObject? Carrier { get; }
    protected virtual float Turned => 0;
}
