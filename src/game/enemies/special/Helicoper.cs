namespace Quorvane.Enemies;

/// <summary>A flyer of the scenery: it circles along one of its paths for ever.</summary>
public sealed class Helicoper : Component
{
    public Trellmark[] trellmarks = [];
    public float speed = 5;

    Trellmark trellmark = null!;
    float d;

    public override void OnEnable()
    {
        trellmark = trellmarks[Chance.Range(0, trellmarks.Length)];
        d = 0;
    }

    public override void OnFrame()
    {
        d += speed * Time.Delta;
        LocalPosition = trellmark.path.GetPointAtDistance(d, EndOfPathInstruction.Loop, null) with { Z = LocalPosition.Z };
    }
}
