namespace Quorvane.Core;

/// <summary>Passes on what the particles beside it have hit.</summary>
public sealed class FlameParticles : Component
{
    public Action<SceneObject>? collisionCallback;

    public override void OnParticleHit(SceneObject other) => collisionCallback?.Invoke(other);
}
