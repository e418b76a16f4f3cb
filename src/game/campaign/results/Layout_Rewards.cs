using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>Lays out boxes in centred rows that shrink to fit, and lets the panel behind them grow.</summary>
public sealed class Layout_Rewards : Component
{
    const float Smallest = 0.5f;

    /// <summary>Side of a box that doesn't have to shrink, and the gap between two.</summary>
    public float boxSize = 1.9f, spacing = 0.25f;

    /// <summary>Width available to a row.</summary>
    public float length = 9.4f;
    public int maxColumnCount = 6;

    /// <summary>More room between two rows.</summary>
    public float lineGap;

    /// <summary>The panel, and its size with a single row; its upper edge stays where it is.</summary>
    public Sprite? bgRenderer;
    public Vector2 sizeBg;

    /// <summary>Places the first boxes, or all that are shown when the number is 0.</summary>
    public void OnUpdateList(int count = 0)
    {
        var boxes = new List<SceneObject>();
        for (var i = 0; i < Object.ChildCount; i++)
            if (count > 0 ? i < count : Object.Child(i).ActiveSelf)
                boxes.Add(Object.Child(i));
        if (boxes.Count == 0)
            return;

        var columns = Math.Min(boxes.Count, maxColumnCount);
        var scale = Math.Clamp((length - spacing * (columns - 1)) / columns / boxSize, Smallest, 1);
        var pitch = scale * boxSize + spacing;
        for (var i = 0; i < boxes.Count; i++)
        {
            var (row, column) = Math.DivRem(i, maxColumnCount);
            boxes[i].LocalPosition = new Vector3(pitch * (column - (columns - 1) / 2f), -(spacing + boxSize + lineGap) * row, 0);
            boxes[i].Scale = new Vector2(scale * boxSize / Box_Rewards.Size);
        }
        if (bgRenderer == null)
            return;
        var rows = (boxes.Count - 1) / maxColumnCount;
        var grown = (boxSize + spacing + lineGap) * rows;
        var top = bgRenderer.LocalPosition.Y + (bgRenderer.Size?.Y ?? sizeBg.Y) / 2;
        bgRenderer.Size = sizeBg + new Vector2(0, grown);
        bgRenderer.LocalPosition = bgRenderer.LocalPosition with { Y = top - bgRenderer.Size.Value.Y / 2 };
    }
}
