namespace Quorvane.Core;

/// <summary>Stretches a panel, or the window of a list, from its own anchored upper edge down to another anchored place.</summary>
public sealed class PanelScaler : Component
{
    public Sprite? objectScale;
    public BoxCollider? boxScale;
    public SceneObject? point;
    public UIObjectAnchors? pointAnchors;
    public Action? callback;

    public override void OnStart()
    {
        Get<UIObjectAnchors>()?.ObjectAnchor();
        pointAnchors?.ObjectAnchor();
        if (point != null)
        {
            var height = Math.Abs(Position.Y - point.Position.Y);
            if (objectScale != null)
                objectScale.Size = (objectScale.Size ?? objectScale.Art?.Size ?? Vector2.One) with { Y = height };
            if (boxScale != null)
                boxScale.Size = boxScale.Size with { Y = height };
        }
        callback?.Invoke();
    }
}
