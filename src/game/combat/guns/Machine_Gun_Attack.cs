using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The volley gun of ordinary enemies.</summary>
public class Machine_Gun_Attack : VolleyGun
{
    /// <summary>Whether the gun waits until it is on the screen.</summary>
    public enum TypeDelay { Border, Timer }

    /// <summary>Seconds from each activation to the first volley.</summary>
    public float delayShoot = 1;
    public TypeDelay typeDelay;
    public GunData[] allGunDatas = [];
    public bool isStunned;
    public Action? eventStart, eventEnded;

    public override void OnEnable()
    {
        TakeRhythm(allGunDatas);
        base.OnEnable();
        isStunned = false;
        timeToShot = Time.Now + delayShoot;
    }

    protected override void OnStartTurnShoot() => eventStart?.Invoke();
    protected override void OnEndTurnShoot() => eventEnded?.Invoke();
    protected override bool IsSilenced => isStunned;
    protected override bool MayFire() => typeDelay != TypeDelay.Border || Field.Holds(Position);
}
