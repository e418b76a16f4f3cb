using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Ship;

/// <summary>
/// A small companion's weapon. Once it has arrived it fires all the time; the nearest enemy only steers
/// the part that turns.
/// </summary>
public abstract class Drone_Attack : Component
{
    const float SearchTime = 0.5f, CriticalFactor = 5;
    const int MostFound = 15;

    static readonly List<Collider> found = [];

    /// <summary>The drone's id, which decides its damage.</summary>
    public int id;
    public SceneObject parentRotate = null!;

    /// <summary>Added to the aim, which is measured from the x axis; and the angle without a target.</summary>
    public float offsetAngle = -90, defaultAngle;
    public float lerpAngle = 8, checkRange = 5;
    public Layer targetLayer = Layer.Enemy;

    /// <summary>Shown when the run has the ability for it.</summary>
    public SceneObject? shieldObject;

    public bool isAttack;
    public SceneObject? target;

    protected readonly Damager damager = new();
    protected float damage, rotation, angle;
    float timeToCheck;

    public override void OnEnable() => damage = Drone_Get_Datas.GetBaseDamage(id, -1);

    public override void OnStart()
    {
        if (Scenes.Name == "Home")
        {
            Enabled = false;
            return;
        }
        shieldObject?.SetActive(GP_Datas.GetNumberAbility(RunAbility.GuardedDrones) > 0);
    }

    public override void OnPhysics()
    {
        if (!isAttack || timeToCheck >= Time.Now)
            return;
        timeToCheck = Time.Now + SearchTime;
        target = FindTarget();
    }

    public override void OnFrame()
    {
        if (isAttack)
            Aim();
    }

    public void StartAttack() => isAttack = true;
    public virtual void StopAttack() => isAttack = false;

    /// <summary>By how much an ability of the run shortens the pauses.</summary>
    protected static float Haste =>
        GP_Datas.GetNumberAbility(RunAbility.RapidDrones) is >= 1 and var stacks ? Player_Get_Datas.abi25AddDroneShotRate * stacks : 1;

    protected void Aim()
    {
        var wanted = defaultAngle;
        if (Exists(target))
            wanted = angle = Maths.AngleOf((target!.Position - parentRotate.Position).XY()) + offsetAngle;
        Turn(Maths.LerpAngle(rotation, wanted, lerpAngle * Time.Delta));
    }

    protected void Turn(float to) => parentRotate.LocalAngle = rotation = to;

    protected void Hit(SceneObject hit)
    {
        damager.damage = damage;
        var criticals = GP_Datas.GetNumberAbility(RunAbility.SharpEyes);
        var isCritical = criticals > 0 && Chance.Range(0f, 100f) < Player_Get_Datas.abi24CritRate * criticals;
        if (isCritical)
            damager.damage *= CriticalFactor;
        if (Hits.Hurt(hit, damager) && isCritical)
            Effects.Show(Effects.Critical, hit.Position - Vector3.UnitZ);
    }

    SceneObject? FindTarget()
    {
        found.Clear();
        Physics.AllInCircle(Position.XY(), checkRange, targetLayer, found, MostFound);
        return TargetFinder.Nearest(Position.XY(), found, checkRange, Enemy_Data_Balance.listStaticEmemies)?.Object;
    }
}
