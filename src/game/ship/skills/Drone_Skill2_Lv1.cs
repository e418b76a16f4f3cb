using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>The dome of the second drone: bullets end at it, and enemies inside burn.</summary>
public sealed class Drone_Skill2_Lv1 : BulletBreaker
{
    const int Owner = 20002, Parts = 30;
    const float GrowTime = 0.25f;

    readonly Damager damager = new();
    float size;
    bool isHidden;

    public override void OnEnable()
    {
        size = 0;
        isHidden = false;
        Show();
    }

    public override void OnFrame()
    {
        size = Maths.MoveTowards(size, isHidden ? 0 : 1, Time.Delta / GrowTime);
        Show();
        if (isHidden && size == 0)
            PoolingManager.PoolObject(Object);
    }

    /// <summary>Closes the dome; it goes back to the pool by itself.</summary>
    public void Hide() => isHidden = true;

    protected override void Touch(SceneObject touched)
    {
        if (touched.Get<Obj_Collider>() is not { } proxy)
            return;
        damager.damage = Drone_Get_Datas.GetDroneSkillDamage(Owner) / Parts;
        if (proxy.GetIHealth() is { } health)
            damager.damage = MathF.Min(damager.damage, health.GetStartHealth());
        Hits.Hurt(touched, damager);
    }

    void Show() => Scale = new Vector2(size);
}
