namespace Quorvane.Combat;

/// <summary>
/// What straight bullets, rockets and missiles share: a life with a border, and the look ahead
/// that keeps fast flights from passing through thin targets.
/// </summary>
public abstract class Bullet_Flight : Bullet_Object
{
    const float PointRadius = 0.2f;

    static readonly List<Hit> onTheWay = [];

    /// <summary>Whether the bullet may still report a hit.</summary>
    public bool actived;

    /// <summary>While true the bullet neither moves nor hits nor ends.</summary>
    public bool stop = true;

    public bool throughShield;

    /// <summary>Its children are the points from which the bullet looks ahead; without any it looks from its own place.</summary>
    public SceneObject? parentPoints;
    public SceneObject[] checkPoints = [];

    /// <summary>The least distance that each point looks ahead.</summary>
    public float[] pointRadius = [];

    /// <summary>The bullet ends outside of it.</summary>
    public Boundary border = new(-10, 10, -15, 15);

    public float rootBltSpd;
    public Vector3 velocityVector;

    protected float lifeTime;
    protected bool linecastOn;
    protected Hit hit2D;

    public override void OnCreate()
    {
        if (checkPoints.Length > 0) return;
        checkPoints = new SceneObject[Math.Max(1, parentPoints?.ChildCount ?? 0)];
        checkPoints[0] = Object;
        for (var i = 0; i < parentPoints?.ChildCount; i++) checkPoints[i] = parentPoints.Child(i);
    }

    public override void OnPhysics()
    {
        if (stop || !IsOver()) return;
        stop = true;
        OnDestroyed();
    }

    public override void OnTriggerBegin(Collider other)
    {
        if (!stop && Counts(other)) Strike(other, Position, false);
    }

    /// <summary>Hits something that touched the bullet or lies on its way. True when that was the end of the flight.</summary>
    protected abstract bool Strike(Collider hit, Vector3 at, bool onTheWay);

    /// <summary>Ends without a hit.</summary>
    protected abstract void OnDestroyed();

    protected void Fly(float startAngle, float startSpeed, float startLifetime)
    {
        Head(startAngle);
        rootBltSpd = startSpeed;
        lifeTime = Time.Now + startLifetime;
        actived = true;
        stop = false;
    }

    protected void Head(float angle) => velocityVector = Maths.Up(angle).WithZ();

    protected bool IsOver() => Time.Reached(lifeTime) || !border.Holds(Position);

    protected void Advance(float length)
    {
        var from = Position;
        var to = from + velocityVector * length;
        if (linecastOn && HitDetected(from, to, bulletInfo.targetLayer)
            && Strike(hit2D.Collider, hit2D.Point.WithZ(from.Z), true)) return;
        Position = to;
    }

    /// <summary>Whether something lies on the way of this step, seen from any of the points.</summary>
    protected bool HitDetected(Vector3 pointStart, Vector3 pointEnd, Layer targetLayer)
    {
        var step = (pointEnd - pointStart).XY();
        var length = step.Length();
        if (length == 0) return false;
        for (var i = 0; i < checkPoints.Length; i++)
        {
            var radius = i < pointRadius.Length ? pointRadius[i] : PointRadius;
            var from = checkPoints[i].Position.XY();
            if (Sees(from, from + step * MathF.Max(1, radius / length), targetLayer)) return true;
        }
        return false;
    }

    protected bool Counts(Collider other) => IsTarget(other) && !(throughShield && other.Object.Tag == Tag.Shield);

    bool Sees(Vector2 from, Vector2 to, Layer targetLayer)
    {
        if (!Physics.Line(from, to, targetLayer, out hit2D)) return false;
        if (Counts(hit2D.Collider) && hit2D.Collider.Object != Object) return true;
        // A shield that the bullet passes may stand before, or around, what it is meant for.
        onTheWay.Clear();
        Physics.AllOnLine(from, to, targetLayer, onTheWay);
        foreach (var hit in onTheWay)
        {
            if (!Counts(hit.Collider) || hit.Collider.Object == Object) continue;
            hit2D = hit;
            return true;
        }
        return false;
    }
}
