namespace Quorvane.Core;

/// <summary>Makes a panel reach from its own anchored place to another one.</summary>
public sealed class PanelScaler : Stretcher
{
    public SceneObject point = null!;
    public UIObjectAnchors? pointAnchors;
    public Action? callback;

    public override void OnStart()
    {
        Get<UIObjectAnchors>()?.ObjectAnchor();
        pointAnchors?.ObjectAnchor();
        Stretch(height: Math.Abs(Position.Y - point.Position.Y));
        callback?.Invoke();
    }
}
