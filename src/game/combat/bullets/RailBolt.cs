namespace Quorvane.Combat;

/// <summary>The picture of a heavy bolt: it leaves light behind, pushes rings into the air, and may fly beside the line of its bullet.</summary>
public sealed class RailBolt : Component
{
    const float Apart = 0.44f, Behind = 0.35f, FirstRing = 1.7f, RingsApart = 4.4f;

    public SceneObject body = null!;

    RailTrail? trail;
    Vector3 start;
    float nextRing;

    /// <summary>Bolts of one volley fly as one; this shows them side by side, the middle one ahead.</summary>
    public void SetPlace(int index, int count)
    {
        var side = index - (count - 1) / 2f;
        body.LocalPosition = new Vector3(side * Apart, -Behind * MathF.Abs(side), 0);
        if (index > 0)
            nextRing = float.MaxValue;
    }

    public override void OnEnable()
    {
        (start, nextRing) = (Position, FirstRing);
        trail = RailTrail.Behind(body);
    }

    public override void OnFrame()
    {
        if (trail == null || Vector3.Distance(start, Position) < nextRing)
            return;
        Effects.Show(Effects.AirRing, start + Maths.Up(Angle).WithZ() * nextRing, Angle);
        nextRing += RingsApart;
    }

    public override void OnDisable()
    {
        trail?.Release();
        trail = null;
        body.LocalPosition = Vector3.Zero;
    }
}
