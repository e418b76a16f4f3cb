using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>A piece that breaks off a boss: it spins away, falls, and is gone with a small explosion.</summary>
public sealed class Debris : Component
{
    const int Explosion = 91009, SmallExplosion = 91008;
    const float Life = 1.1f, Fall = 2.2f, SmallAtEnd = 0.45f;

    static readonly Color dark = Color.Hex("5A4A58");

    Vector2 speed;
    float spin, age, size = 1;
    Sprite picture = null!;
    Color tint;

    /// <summary>Throws off what a part shows, or the given drawing in its place.</summary>
    public static void Throw(SceneObject? part, string? art = null)
    {
        if (part?.Get<Sprite>() is not { Art: { } shown } from || !part.ActiveInTree)
            return;
        var centre = from.Bounds.Centre;
        Effects.Show(Explosion, centre.WithZ(part.Position.Z - 1));

        var piece = new SceneObject("debris") { Position = part.Position, Angle = part.Angle, Scale = part.WorldScale };
        var picture = piece.Add<Sprite>();
        (picture.Art, picture.Color) = (art == null ? shown : Assets.Get<Art>(art), from.Color);
        piece.Add<Smoulder>().size = 0.8f;
        var debris = piece.Add<Debris>();
        (debris.picture, debris.tint) = (picture, from.Color);
        // Away from the middle of the body, pieces further out faster.
        var way = centre - (part.Parent?.Position.XY() ?? centre);
        debris.speed = new Vector2(way.X * 0.9f + MathF.Sign(way.X) * 0.6f, 1.2f);
        debris.spin = -MathF.Sign(way.X) * (60 + 40 * MathF.Abs(way.Y));
    }

    public override void OnFrame()
    {
        age += Time.Delta;
        speed.Y -= Fall * Time.Delta;
        Position += (speed * Time.Delta).WithZ();
        Angle += spin * Time.Delta;
        var left = 1 - age / Life;
        var now = SmallAtEnd + (1 - SmallAtEnd) * MathF.Max(left, 0);
        Scale *= now / size;
        size = now;
        picture.Color = tint * Color.Lerp(dark, Color.White, left);
        if (age < Life)
            return;
        Effects.Show(SmallExplosion, picture.Bounds.Centre.WithZ(Position.Z - 0.5f));
        Object.Destroy();
    }
}
