namespace Quorvane.Bosses.First;

/// <summary>Water that is drawn up from below the picture, before and while shots come that way.</summary>
public sealed class Undertow : Component
{
    public override void OnCreate()
    {
        if (!Host.HasPicture)
            return;
        var water = Add<Particles>();
        (water.Art, water.Rate, water.Order, water.Glow) = (Assets.Get<Art>("effects/streak"), 60, 0, 0.6f);
        (water.Life, water.Speed, water.Spread, water.Radius) = (new Vector2(0.9f, 1.3f), new Vector2(10, 15), 12, 5.6f);
        (water.StartSize, water.EndSize, water.Aligned) = (new Vector2(0.7f, 1.5f), 0.6f, true);
        (water.StartColor, water.EndColor) = (Color.Hex("FF8A6A70"), Color.Hex("FF5A4A00"));
    }
}
