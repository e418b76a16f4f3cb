using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>Fires volleys that know their target: the ship.</summary>
public sealed class Enemy_Rocket_Attack : VolleyGun
{
    /// <summary>Seconds from each activation to the first volley.</summary>
    public float timeDelay = 3;

    float timeDelayed;

    public override void OnEnable()
    {
        base.OnEnable();
        timeDelayed = Time.Now + timeDelay;
    }

    protected override SceneObject? Aim => GP_Datas.Instance.player;
    protected override bool MayFire() => Time.Reached(timeDelayed);
}
