namespace Quorvane.Bosses;

/// <summary>Comes to rest where its entrance expects it, wherever its layout has released it.</summary>
public sealed class RestingPlace : Component
{
    public float height = 5.4f;

    public override void OnStart() => Position = Position with { Y = height };
}
