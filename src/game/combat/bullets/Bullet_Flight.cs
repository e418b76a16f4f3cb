namespace Quorvane.Combat;

/// <summary>
/// What straight bullets, rockets and missiles share: a life with a border, and the look ahead
/// that keeps fast flights from passing through thin targets.
/// </summary>
public abstract class Bullet_Flight : Bullet_Object
{
    static readonly Vector2[] middle = [Vector2.Zero];
    static readonly List<Hit> onTheWay = [];

    /// <summary>Whether the bullet may still report a hit.</summary>
    public bool actived;

    /// <summary>While true the bullet neither moves nor hits nor ends.</summary>
    public bool stop = true;

    public bool throughShield;

    /// <summary>The places on the bullet from which it looks ahead, and the least distance that each one looks.</summary>
    public Vector2[] checkPoints = middle;
    public float pointRadius = 0.2f;

    /// <summary>The bullet ends outside of it.</summary>
    public Boundary border = new(-10, 10, -15, 15);

    public float rootBltSpd;
    public Vector3 velocityVector;

    protected float lifeTime;
    protected bool linecastOn;

    public override void OnTriggerBegin(Collider other)
    {
        if (!stop && Counts(other))
            Strike(other, Position, false);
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

    protected void Advance(float length)
    {
        var from = Position;
        var to = from + velocityVector * length;
        if (linecastOn && HitDetected(from, to, bulletInfo.targetLayer, out var hit)
            && Strike(hit.Collider, hit.Point.WithZ(from.Z), true))
            return;
        Position = to;
        EndIfOver(to);
    }

    /// <summary>Ends the flight when its time has run out or it has left its border.</summary>
    protected void EndIfOver(Vector3 at)
    {
        if (stop || border.Holds(at) && !Time.Reached(lifeTime))
            return;
        stop = true;
        OnDestroyed();
    }

    /// <summary>Whether something lies on the way of this step, seen from any of the points.</summary>
    protected bool HitDetected(Vector3 pointStart, Vector3 pointEnd, Layer targetLayer, out Hit hit2D)
    {
        hit2D = default;
        var step = (pointEnd - pointStart).XY();
        var length = step.Length();
        if (length == 0)
            return false;
        var reach = step * MathF.Max(1, pointRadius / length);
        foreach (var point in checkPoints)
        {
            var from = point == Vector2.Zero ? pointStart.XY() : Object.ToWorld(point.WithZ()).XY();
            if (Sees(from, from + reach, targetLayer, out hit2D))
                return true;
        }
        return false;
    }

    protected bool Counts(Collider other) => IsTarget(other) && !(throughShield && other.Object.Tag == Tag.Shield);

    bool Sees(Vector2 from, Vector2 to, Layer targetLayer, out Hit hit2D)
    {
        if (!Physics.Line(from, to, targetLayer, out hit2D))
            return false;
        if (Counts(hit2D.Collider) && hit2D.Collider.Object != Object)
            return true;
        // A shield that the bullet passes may stand before, or around, what it is meant for.
        Physics.AllOnLine(from, to, targetLayer, onTheWay);
        foreach (var hit in onTheWay)
        {
            if (!Counts(hit.Collider) || hit.Collider.Object == Object)
                continue;
            hit2D = hit;
            return true;
        }
        return false;
    }
}
