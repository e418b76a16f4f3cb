using System.Linq;
using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>The boss of a fight as a picture, put together from the same pieces as in battle.</summary>
public sealed class BossPicture : Widget
{
    const string First = "boss1";

    static readonly Color unknown = Color.Hex("0A1226");

    /// <summary>The bosses of the eight fights.</summary>
    static readonly int[] bosses = [2, 3, 4, 5, 7, 6, 8, 9];

    readonly List<(Sprite Sprite, Color Color)> pieces = [];
    int shown = -1;

    /// <summary>Whether the player has yet to meet it, and sees only its shape.</summary>
    public bool IsUnknown
    {
        set
        {
            foreach (var (sprite, color) in pieces)
                sprite.Color = !value ? color : sprite.Glow > 0 ? Color.Clear : unknown.WithAlpha(color.A);
        }
    }

    public void SetBoss(int boss)
    {
        if (shown == boss)
            return;
        shown = boss;
        for (var i = Object.ChildCount - 1; i >= 0; i--)
            Object.Child(i).Destroy();
        pieces.Clear();

        var rig = "boss" + bosses[boss];
        var model = new SceneObject("Model");
        model.SetActive(false);
        Rigs.Build(Assets.Files("rigs", ".json").Contains(rig) ? rig : First, model);
        var parts = new List<Sprite>();
        model.GetAll(parts);
        foreach (var part in parts.Where(part => part.Art != null).OrderBy(part => part.Order).ThenByDescending(part => part.Position.Z))
            Add(part);
        model.Destroy();
    }

    // The pieces lie side by side in one order, so that they can't rise above the rest of the screen.
    void Add(Sprite part)
    {
        var piece = Object.Draw<Sprite>(part.Position.X, part.Position.Y, part.Object.Name);
        (piece.Art, piece.Color, piece.Glow, piece.FlipX, piece.FlipY, piece.Size) = (part.Art, part.Color, part.Glow, part.FlipX, part.FlipY, part.Size);
        (piece.Object.LocalAngle, piece.Object.Scale) = (part.Angle, part.Object.WorldScale);
        pieces.Add((piece, part.Color));
    }
}
