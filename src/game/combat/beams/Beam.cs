using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>
/// A beam along its object's angle, where 0 points to the right. It tells its holder what it touches, and the
/// holder decides what that costs: once in each beat of game time, never while time stands still.
/// </summary>
public sealed class Beam : Component
{
    const float BeyondEdge = 2;

    static readonly List<Hit> hits = [];

    /// <summary>Told the object that was touched. Without it nothing stops the beam.</summary>
    public Action<SceneObject>? impactCallback;
    public Layer layerMask;
    public BeamType beamType;

    /// <summary>The beam is drawn at full length even when it touches something.</summary>
    public bool Through;
    public float MaxBeamLength = 20;
    public float beamSize = 3;

    /// <summary>Segments of a bouncing beam.</summary>
    public int maxReflexCount = 3;
    public bool isEnemy;

    /// <summary>It looks and reports once each time it is switched on, and then stays as it was.</summary>
    public bool OneShot;

    /// <summary>Pictures that take turns in place of the usual one, and the seconds of each.</summary>
    public Art[] BeamFrames = [];
    public float FrameStep = 0.05f;

    readonly List<Vector3> listPoints = [];
    BeamLine[] lines = [];
    float reach, lastReach;
    bool hasShot, isFree;

    public override void OnCreate()
    {
        lines = new BeamLine[beamType == BeamType.Reflex ? maxReflexCount : 1];
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i] = new SceneObject("segment", Object).Add<BeamLine>();
            lines[i].isEnemy = isEnemy;
        }
    }

    public override void OnEnable()
    {
        lastReach = reach = 0;
        hasShot = isFree = false;
    }

    // After everything has moved, so that the beam sits where its ship is drawn.
    public override void OnLate()
    {
        if (BeamFrames.Length > 0)
            foreach (var line in lines)
                line.art = BeamFrames[(int)(Time.Now / FrameStep) % BeamFrames.Length];
        if (hasShot)
        {
            Linger();
            return;
        }
        if (OneShot)
            hasShot = isFree = true;
        // A frame without a beat only draws.
        var reports = OneShot ? 1 : Time.Beats.Count;
        do
            Shoot(reports > 0);
        while (--reports > 0 && ActiveInTree);
        lastReach = reach;
    }

    void Shoot(bool reports)
    {
        if (beamType == BeamType.Single)
            ShootRay(reports);
        else
            ShootReflex(reports);
    }

    void Linger()
    {
        foreach (var line in lines)
            if (BeamLine.Lit.Contains(line))
                line.Show(line.From.WithZ(Position.Z), line.To.WithZ(Position.Z), beamSize * BeamLine.SizeUnit, false);
    }

    void ShootRay(bool reports)
    {
        var from = Position;
        var to = from + (Maths.Right(Angle) * MaxBeamLength).WithZ();
        var hit = impactCallback == null ? default : FirstTarget(from.XY(), to.XY());
        var touched = hit.Collider != null;
        // What stops it limits it until the next beat, so a target that moves away is lost for one; the picture doesn't show it.
        var reached = touched && (isFree || hit.Distance <= lastReach);
        if (reports)
            (isFree, reach) = (!reached || Through, hit.Distance);
        if (touched && !Through)
            to = hit.Point.WithZ(from.Z);
        lines[0].Show(from, to, beamSize * BeamLine.SizeUnit, touched);
        if (reached && reports)
            impactCallback!(hit.Collider!);
    }

    static Hit FirstTarget(Vector2 from, Vector2 to, Layer mask)
    {
        Physics.AllOnLine(from, to, mask, hits);
        foreach (var hit in hits)
            if (hit.Collider.Object.Tag != Tag.Shield && IsDamageable(hit.Collider))
                return hit;
        return default;
    }

    Hit FirstTarget(Vector2 from, Vector2 to) => FirstTarget(from, to, layerMask);

    void ShootReflex(bool reports)
    {
        FindCorners();
        for (var i = 0; i < lines.Length; i++)
        {
            if (i >= listPoints.Count - 1)
            {
                lines[i].Hide();
                continue;
            }
            var (from, to) = (listPoints[i], listPoints[i + 1]);
            lines[i].Show(from, to, beamSize * BeamLine.SizeUnit, i < listPoints.Count - 2);
            if (reports && impactCallback != null)
                ReportAll(from.XY(), to.XY());
        }
    }

    void ReportAll(Vector2 from, Vector2 to)
    {
        Physics.AllOnLine(from, to, layerMask, hits);
        foreach (var hit in hits)
            if (IsDamageable(hit.Collider))
                impactCallback!(hit.Collider);
    }

    /// <summary>From the object to the sides and back, until the beam leaves through the top or the bottom.</summary>
    void FindCorners()
    {
        listPoints.Clear();
        var at = Position;
        var way = Maths.Right(Angle);
        listPoints.Add(at);
        for (var i = 0; i < maxReflexCount; i++)
        {
            var toSide = MathF.Abs(way.X) < 0.0001f ? float.MaxValue : ((way.X > 0 ? Field.Side : -Field.Side) - at.X) / way.X;
            var toEdge = MathF.Abs(way.Y) < 0.0001f ? float.MaxValue : ((way.Y > 0 ? Field.Top : Field.Bottom) - at.Y) / way.Y;
            var leaves = toEdge <= toSide;
            at += (way * (leaves ? toEdge + BeyondEdge : MathF.Max(0, toSide))).WithZ();
            listPoints.Add(at);
            if (leaves)
                return;
            way.X = -way.X;
        }
    }

    static bool IsDamageable(Collider collider) => collider.Get<Obj_Collider>()?.GetIDamageable() is { } target && Exists(target);
}
