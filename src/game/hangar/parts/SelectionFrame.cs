using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>The frame round the chosen cell of a list. It lies beside the cells and scrolls with them.</summary>
public sealed class SelectionFrame : Widget
{
    const float Speed = 24, Margin = 0.3f;

    SceneObject? cell;

    public static SelectionFrame Make(ItemGrid grid) => grid.Object.Parent!.Part<SelectionFrame>(0, 0);

    /// <summary>Glides to a cell; the first one has it at once.</summary>
    public void MoveTo(SceneObject cell)
    {
        if (this.cell == null)
            Position = Position with { X = cell.Position.X, Y = cell.Position.Y };
        this.cell = cell;
    }

    public override void OnLate()
    {
        if (cell != null)
            LocalPosition = Maths.Lerp(LocalPosition, cell.Parent!.LocalPosition + cell.LocalPosition, Math.Min(1, Speed * Time.RealDelta));
    }

    protected override void Layout() => Object.Sliced(0, 0, Cell.Size + Margin, Cell.Size + Margin, "ui/select");
}
