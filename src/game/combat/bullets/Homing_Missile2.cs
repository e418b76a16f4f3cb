namespace Quorvane.Combat;

/// <summary>Turns from the start, within an arc if it has one, and looks for a new target when it has lost its own.</summary>
public sealed class Homing_Missile2 : Missile
{
    /// <summary>The most it may turn away from its launch angle; 0 or less: no limit.</summary>
    public float maxLerpValue = -1;

    /// <summary>Chooses only targets above itself.</summary>
    public bool targetHigh;

    float rotation;

    public Homing_Missile2() => border = new Boundary(-20, 20, -25, 25);

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        this.throughShield = throughShield;
        rotation = Angle;
        timeToCheck = Time.Now + timeDelay;
    }

    protected override void Search()
    {
        if (Time.Now < timeToCheck)
            return;
        var found = FindTargets();
        if (targetHigh)
            for (var i = found.Count - 1; i >= 0; i--)
                if (found[i].Position.Y <= Position.Y)
                    found.RemoveAt(i);
        if (found.Count == 0)
            return;
        target = targetHigh ? found[0].Object : found[Chance.Range(0, found.Count)].Object;
        timeToLockAngle = Time.Now + timeToBlock;
    }

    protected override void Follow(Vector3 goal)
    {
        if (IsLockedNow || IsMaxAngleLerp())
            return;
        TurnTo(goal);
        if (isHoming && IsClose(goal))
            spdLerp++;
    }

    protected override void LoseTarget()
    {
        if (isHoming)
            target = null;
    }

    bool IsMaxAngleLerp() => maxLerpValue > 0 && MathF.Abs(Maths.Turn(rotation, Angle)) >= maxLerpValue;
}
