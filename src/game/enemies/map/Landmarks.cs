namespace Quorvane.Enemies;

/// <summary>
/// Deals pieces of scenery onto a scrolling layer, left and right, just before they come into view.
/// They are dealt like cards: none returns before half of the others have passed, and none lies on another.
/// </summary>
public sealed class Landmarks : Component
{
    // Both reach past the field, so that a shake shows no cut edge and no piece that is being laid.
    const float HalfWidth = 5.85f, Reach = 14, SizeSpread = 0.12f, OffField = 0.2f;
    const int Slots = 24;

    /// <param name="Top">Turns on the pivot of the piece, by <paramref name="Turn"/> degrees a second.</param>
    public sealed record Piece(Art Art, bool IsShore, Art? Top = null, float Turn = 0);

    public Piece[] pieces = [];
    public RandomStream chance = null!;

    /// <summary>What the map scrolls; the pieces go with it.</summary>
    public SceneObject way = null!;
    public Color tint = Color.White;
    public float gap, scale = 1;

    readonly (Sprite Piece, Sprite Top, float Turn)[] slots = new (Sprite, Sprite, float)[Slots];
    float freeLeft, freeRight;
    int dealt;

    public override void OnStart()
    {
        for (var i = 0; i < Slots; i++)
        {
            var piece = new SceneObject("piece", Object).Add<Sprite>();
            var top = new SceneObject("top", piece.Object).Add<Sprite>();
            (piece.Color, top.Color, top.Order) = (tint, tint, 1);
            slots[i] = (piece, top, 0);
        }
        (freeLeft, freeRight) = (-Reach + chance.Range(0, gap), -Reach + chance.Range(0, gap));
    }

    public override void OnLate()
    {
        LocalPosition = LocalPosition with { Y = way.LocalPosition.Y };
        while (pieces.Length > 0 && Math.Min(freeLeft, freeRight) + LocalPosition.Y < Reach)
            Lay(Draw());
        foreach (var (_, top, turn) in slots)
            if (turn != 0)
                top.Object.Angle += turn * Time.Delta;
    }

    // Each half of the deck is shuffled by itself, so that the last card of a round is never the first of the next.
    Piece Draw()
    {
        var next = dealt % pieces.Length;
        var end = dealt >= pieces.Length && next < pieces.Length / 2 ? pieces.Length / 2 : pieces.Length;
        var picked = chance.Range(next, end);
        (pieces[next], pieces[picked]) = (pieces[picked], pieces[next]);
        return pieces[next];
    }

    void Lay(Piece piece)
    {
        var spans = piece.Art.Size.X * scale >= 2 * HalfWidth;
        var zoom = scale * (spans ? 1 : 1 - chance.Range(0, SizeSpread));
        var size = piece.Art.Size * zoom;
        var side = freeLeft < freeRight ? -1 : 1;
        var outmost = HalfWidth - size.X * (piece.IsShore ? 0.5f : 0.5f - OffField);
        var x = spans ? 0 : piece.IsShore ? outmost : chance.Range(Math.Min(size.X / 2, outmost), outmost);
        var takesBoth = x < size.X / 2;
        var bottom = takesBoth ? Math.Max(freeLeft, freeRight) : Math.Min(freeLeft, freeRight);
        if (takesBoth || side < 0)
            freeLeft = bottom + size.Y + gap * chance.Range(0.3f, 1.7f) * (takesBoth ? 0.5f : 1);
        if (takesBoth || side > 0)
            freeRight = bottom + size.Y + gap * chance.Range(0.3f, 1.7f) * (takesBoth ? 0.5f : 1);

        ref var slot = ref slots[dealt++ % Slots];
        (slot.Piece.Art, slot.Top.Art, slot.Turn) = (piece.Art, piece.Top, piece.Turn);
        slot.Piece.FlipX = piece.IsShore ? side > 0 : chance.Range(0, 2) == 1;
        slot.Piece.Scale = new Vector2(zoom);
        slot.Piece.LocalPosition = new Vector3(side * x, bottom + size.Y / 2, 0);
    }
}
