/*
 * Spreads a pooled row of laser drones, lets their beams hurt what they touch, and later sends the
 * row back to the pool. SetAttack starts it, and StopAttack acts only once after that. Drones and
 * beams belong together by their index.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A row of laser drones along the bottom of the field.</summary>
public sealed class Drone_Childs : Component
{
    const int Owner = 20004;
    const float Width = 10.88f, DemoWidth = 6.88f, LeaveTime = 1;

    readonly List<Drone_AutoRotate> drones = [];
    readonly List<Beam> beams = [];
    readonly Damager damager = new();
    bool isActive;

    /// <summary>
    /// Read on each enabling, so a reused row deals the current damage.
    /// </summary>
    public override void OnEnable() => damager.damage = Drone_Get_Datas.GetDroneSkillDamage(Owner);

    /// <summary>Shows as many drones as the rank has, and lets them fire.</summary>
    public void SetAttack(bool demo, int rank)
    {
        if (drones.Count == 0)
        {
            Object.GetAll(drones, true);
            Object.GetAll(beams, true);
        }
        var count = rank <= 2 ? 4 : rank == 3 ? 6 : 8;
        var cell = (demo ? DemoWidth : Width) / count;
        for (var i = 0; i < drones.Count; i++)
        {
            drones[i].SetActive(i < count);
            // Centres the row on its middle: four drones over 10.88 have cells of 2.72 and stand
            // at -4.08, -1.36, 1.36 and 4.08.
            drones[i].LocalPosition = new Vector3((i - (count - 1) / 2f) * cell, 0, 0);
        }
        SetActive(true);
        for (var i = 0; i < count; i++)
        {
            drones[i].SetRotate(Chance.Range(0, 100) < 50 ? -1 : 1);
            beams[i].impactCallback = OnImpact;
        }
        isActive = true;
    }

    public void StopAttack()
    {
        if (!isActive)
            return;
        isActive = false;
        foreach (var drone in drones)
            drone.Get<Animator>()!.Trigger("Hide");
        StartRoutine(Leave());
    }

    IEnumerable<Wait> Leave()
    {
        // The second between the trigger and the pool leaves time for the hiding to be seen.
        yield return Wait.Seconds(LeaveTime);
        PoolingManager.PoolObject(Object);
    }

    void OnImpact(SceneObject target) => Hits.Hurt(target, damager);
}
