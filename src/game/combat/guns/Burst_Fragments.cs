namespace Quorvane.Combat;

/// <summary>The bullets of the volley gun beside it burst into a ring when they end without a hit.</summary>
public sealed class Burst_Fragments : Fragments
{
    public Burst_Fragments() => numberFragment = 6;

    public override void OnCreate()
    {
        if (Get<VolleyGun>() is { } gun)
            gun.eventBulletDestroyed = (_, at) => BurstRing(at, 0);
    }
}
