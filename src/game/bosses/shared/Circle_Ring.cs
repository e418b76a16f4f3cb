using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>Base of the rings that bosses send out: they hurt at their edge, in every physics step of a touch, and spin while their size changes.</summary>
public abstract class Circle_Ring : Component
{
    public Rotate rotateScript = null!;

    /// <summary>Change of the scale per second.</summary>
    public float speedScale = 2;
    public float startScale = 20, endScale = 20;
    public Layer layerMask;

    /// <summary>Before the run makes it stronger.</summary>
    public float damage = 100;
    public float minAngle, maxAngle = 360;

    protected float scaleValue;

    readonly Damager damager = new();

    public override void OnEnable()
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        LocalAngle = Chance.Range(minAngle, maxAngle);
        rotateScript.SetSpeed(Chance.Range(0, 2) == 0 ? 1 : -1);
        scaleValue = startScale;
        SetScale();
    }

    public override void OnTriggerStay(Collider other)
    {
        if ((other.Object.Layer & layerMask) != 0)
            Hits.Hurt(other, damager);
    }

    public void SetScale() => Scale = new Vector2(scaleValue);
}
