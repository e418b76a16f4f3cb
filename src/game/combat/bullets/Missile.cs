using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>
/// Flies the way it faces at one speed and turns towards a target: the one it was given, or one it finds itself.
/// The two kinds differ in when they search, when they stop turning and how they end.
/// </summary>
public abstract class Missile : Bullet_Flight
{
    const int MostFound = 10;

    static readonly List<Collider> listCols = [];

    /// <summary>How far it looks for targets.</summary>
    public float checkRange = 10;

    /// <summary>Seconds before it first turns, or looks for a target.</summary>
    public float timeDelay = 0.5f;

    /// <summary>A locked one stops turning after this time.</summary>
    public bool isLocked;
    public float timeToBlock = 0.5f;

    /// <summary>How quickly it turns at first.</summary>
    public float lerpAngle = 15;

    /// <summary>Closer to the target than this a homing one turns ever tighter; others give up.</summary>
    public float radiusFree = 2;
    public bool isHoming = true;

    public int[] allDestroyEffects = [91001, 91002, 91003];

    protected float spdLerp, timeToLockAngle, timeToCheck;

    // Some weapons switch a missile on before they set it.
    public override void OnEnable() => stop = false;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        spdLerp = lerpAngle;
        timeToLockAngle = Time.Now + timeToBlock;
        Fly(startAngle, startSpeed, startLifetime);
    }

    public override void OnPhysics()
    {
        EndIfOver(Position);
        if (actived && !stop && !Exists(target))
            Search();
    }

    public override void OnFrame()
    {
        if (!actived || stop || Time.Scale <= 0)
            return;
        Position += (Maths.Up(Angle) * (bulletInfo.startSpeed * Time.Delta)).WithZ();
        if (!Exists(target))
            return;
        if (target!.ActiveInTree)
            Follow(target.Position);
        else
            LoseTarget();
    }

    protected abstract void Search();
    protected abstract void Follow(Vector3 goal);
    protected virtual void LoseTarget() { }

    protected override bool Strike(Collider hit, Vector3 at, bool onTheWay)
    {
        if (actived)
            TellHit(hit);
        DestroyedEffect(at);
        return End();
    }

    protected override void OnDestroyed()
    {
        TellEnd();
        if (Field.Holds(Position))
            DestroyedEffect(Position);
        End();
    }

    protected virtual void DestroyedEffect(Vector3 at) => Effects.Show(allDestroyEffects[Chance.Range(0, allDestroyEffects.Length)], at);

    protected bool IsLockedNow => isLocked && Time.Now > timeToLockAngle;

    protected void TurnTo(Vector3 goal) => Angle = Maths.LerpAngle(Angle, AngleTo(goal), spdLerp * Time.Delta);

    protected bool IsClose(Vector3 goal) => Vector2.Distance(goal.XY(), Position.XY()) < radiusFree;

    /// <summary>What it could aim at round here, in a list that the next search uses again.</summary>
    protected List<Collider> FindTargets()
    {
        Physics.AllInCircle(Position.XY(), checkRange, bulletInfo.targetLayer, listCols, MostFound);
        for (var i = listCols.Count - 1; i >= 0; i--)
            if (!Field.Holds(listCols[i].Position))
                listCols.RemoveAt(i);
        return listCols;
    }

    bool End()
    {
        actived = false;
        stop = true;
        PoolBullet();
        return true;
    }
}
