namespace Quorvane.Enemies;

/// <summary>Glides in from above and stays.</summary>
public sealed class StandInAppear : Enemy_Appear
{
    const float From = 13, To = 5.4f, Speed = 4;

    public override void Appear(Action appeared)
    {
        StartRoutine(GlideIn());
        appeared();
    }

    IEnumerable<Wait> GlideIn()
    {
        // Its spawner puts it in its place first.
        yield return Wait.Frame;
        for (var y = From; ; y -= Speed * Time.Delta)
        {
            Position = Position with { Y = MathF.Max(y, To) };
            if (y <= To)
                yield break;
            yield return Wait.Frame;
        }
    }
}
