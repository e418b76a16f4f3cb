using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Lays a dark blue veil over the battle while time is slow; the ship shines through it, but not between the panels of the pause.</summary>
public sealed class GP_Effects : Component
{
    const float Darkest = 0.8f, Speed = 6;
    const int AboveVeil = 3;

    static readonly Color veil = new(0.035f, 0.043f, 0.169f);

    public Sprite coverRenderer = null!;

    /// <summary>Holds the ships.</summary>
    public SceneObject parentPlayers = null!;

    bool isLifted;

    public override void OnFrame()
    {
        // Stopped at once, darkened softly.
        var dark = Maths.MoveTowards(coverRenderer.Color.A, Math.Clamp(1 - Time.Scale, 0, Darkest), Speed * Time.RealDelta);
        coverRenderer.Color = veil.WithAlpha(dark);
        var shines = dark > 0 && !BoardManager.IsOpenBoard(BoardID.BoardPause);
        if (isLifted != shines)
            Lift(isLifted = shines);
    }

    void Lift(bool overVeil)
    {
        for (var i = 0; i < parentPlayers.ChildCount; i++)
            if (parentPlayers.Child(i).Get<SortGroup>() is { } ship)
                ship.Order = overVeil ? AboveVeil : 0;
    }
}
