using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Blows up with a shockwave that also hurts its neighbours.</summary>
public sealed class Enemy_BombDie : Component
{
    /// <summary>Pool id of the wave.</summary>
    public int shockwave = 91004;

    Action<SceneObject>? explode;

    public override void OnEnable() => Get<IAlive>()!.SetDieCallback(explode ??= Explode);

    void Explode(SceneObject _) => PoolingManager.GetObject(shockwave, Position)?.SetActive(true);
}
