namespace Quorvane.Enemies;

/// <summary>A layer of the map whose children move down together.</summary>
public sealed record MapLayer(SceneObject parentLayer, float speed);
