namespace Quorvane.Enemies;

/// <summary>A background that stays in its place while its texture moves.</summary>
public sealed record BackgroundLoop(Sprite renderer, float speed);
