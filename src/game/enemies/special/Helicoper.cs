namespace Quorvane.Enemies;

/// <summary>A flyer of the scenery: it circles along one of its paths for ever.</summary>
public sealed class Helicoper : Component
{
    // Flyers are only there for the eye, so the chance of the game must not know of them.
    static readonly RandomStream chance = new(1);

    public Trellmark[] trellmarks = [];
    public float speed = 5;

    Trellmark trellmark = null!;
    float d;

    public override void OnEnable()
    {
        trellmark = trellmarks[chance.Range(0, trellmarks.Length)];
        d = 0;
    }

    public override void OnFrame()
    {
        d += speed * Time.Delta;
        LocalPosition = trellmark.path.GetPointAtDistance(d, EndOfPathInstruction.Loop, null) with { Z = LocalPosition.Z };
    }
}
