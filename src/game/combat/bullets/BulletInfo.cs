namespace Quorvane.Combat;

/// <summary>How a bullet was launched.</summary>
public record struct BulletInfo(Layer targetLayer, float startSpeed, float startLifetime, float startAngle);
