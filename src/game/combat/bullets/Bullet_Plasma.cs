namespace Quorvane.Combat;

/// <summary>Goes through everything and reports every hit. The shots of one volley can appear one by one and leave together.</summary>
public sealed class Bullet_Plasma : Bullet_Linearly
{
    const int HitEffect = 1090005;

    /// <summary>Seconds from the shot until it starts to move.</summary>
    public float delay;

    /// <summary>Hits in every step of a contact instead of once at its beginning.</summary>
    public bool hasTriggerStay;

    float t;

    // It goes through everything and hits by touch alone.
    public Bullet_Plasma() => offLinecastMode = true;

    /// <summary>Hides the bullet for some of the time before it starts to move.</summary>
    public void SetDelay(float hidden)
    {
        t = delay - hidden;
        SetActive(false);
        CancelDelayed(nameof(Active));
        Delay(nameof(Active), hidden);
    }

    public override void OnFrame()
    {
        if (t > 0)
            t -= Time.Delta;
        else if (actived && !stop)
            Advance(rootBltSpd * Time.Delta);
    }

    public override void OnTriggerBegin(Collider other)
    {
        if (!hasTriggerStay && !stop && IsTarget(other))
            OnCollision(other);
    }

    public override void OnTriggerStay(Collider other)
    {
        if (hasTriggerStay && !stop && IsTarget(other))
            OnCollision(other);
    }

    protected override void OnCollision(Collider hit)
    {
        if (actived)
            TellHit(hit, true);
        Effects.Show(HitEffect, hit.Position - Vector3.UnitZ);
    }

    void Active() => SetActive(true);
}
