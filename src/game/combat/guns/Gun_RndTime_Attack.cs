namespace Quorvane.Combat;

/// <summary>As the spraying gun, with a first shot at a time that nobody can tell.</summary>
public sealed class Gun_RndTime_Attack : Gun_RandomAngle_Attack
{
    public float timeRndMin, timeRndMax = 1;

    public override void OnEnable()
    {
        base.OnEnable();
        timeToStart = Time.Now + Chance.Range(timeRndMin, timeRndMax);
    }
}
