using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

// A drone skill that no drone has: shells rise from the bottom edge and burst into rings.
public sealed partial class Player_Ability
{
    const int BurstDrone = 20006, Fragments = 15;

    // By rank: the shell, its fragments, the seconds between two shells.
    static readonly (int Id, int Fragment, float Rate)[] shells = [(86006, 86009, 0.2f), (86007, 86010, 0.15f), (86008, 86011, 0.1f)];

    public void AttackBursts(int rank)
    {
        StopSkill();
        skillRoutine = StartRoutine(DroneSkill6(Math.Clamp(rank - 2, 0, 2)));
    }

    IEnumerable<Wait> DroneSkill6(int step)
    {
        var (id, fragment, rate) = shells[step];
        var onHit = MakeHit(BurstDrone);
        Action<SceneObject, Vector3> burst = (_, at) =>
        {
            for (var i = 0; i < Fragments; i++)
                Shots.Launch(fragment, at, (i + 0.5f) * 360 / Fragments, null, BulletForceType.Ally, null, targetLayer, 10, 5, onHit, null, true);
        };
        ActiveShield(true);
        for (var end = Time.Now + Drone_Get_Datas.GetDroneSkillAttackDuration(BurstDrone); !Time.Reached(end);)
        {
            var from = new Vector3(Chance.Range(-10, 10) * 0.5f, Field.Bottom, GameLayer.layerBullet);
            Shots.Launch(id, from, 0, null, BulletForceType.Ally, null, targetLayer, 16, Chance.Range(0.6f, 1.125f), onHit, burst, true);
            yield return Wait.Seconds(rate);
        }
        ActiveShield(false);
    }
}
