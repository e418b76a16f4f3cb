/*
 * Starts each rocket that the base class releases in the way typeRocket asks for: moved in to its
 * marker, set down at it, or set at height 14 pointing down.
 */
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Brings rockets to where they aim or wait.</summary>
public sealed class Rocket_Spawner : SequentialSpawner
{
    const float Top = 14, Down = -90;

    public TypeRocket typeRocket;

    protected override bool Launch(SceneObject enemy, int slot)
    {
        var point = dataScript.PointOf(slot);
        var place = point.LocalPosition;
        if (enemy.Get<IMove>() is not { } mover || enemy.Get<ITransform>() is not { } placed)
            return false;
        switch (typeRocket)
        {
            case TypeRocket.MoveInThenCheckPlayer:
                mover.SetMoveLinearly(place, point.LocalAngle);
                break;
            case TypeRocket.AttackAfterEffectHasAngle:
                placed.SetPositionAndAngle(place, point.LocalAngle);
                break;
            case TypeRocket.AttackAfterEffect:
                // X comes from the marker's world position, while depth is its local Z.
                placed.SetPositionAndAngle(new Vector3(point.Position.X, Top, place.Z), Down);
                break;
            default:
                // The ship's column is read once, at launch; without a ship the rocket is set at X
                // 0.
                var ship = GP_Datas.Instance.player;
                placed.SetPositionAndAngle(new Vector3(Exists(ship) ? ship.Position.X : 0, Top, 0), Down);
                break;
        }
        return true;
    }
}
