using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Leaves something on the ground where a boss was defeated; it goes away with the map.</summary>
public sealed class CallBossEfxDie : Component
{
    /// <summary>The template of what stays.</summary>
    public string effDieSource = BossRemains.Path;

    /// <summary>Drawings of the pieces that lie there, the largest first.</summary>
    [Needs(3)] public string[] remains = [];

    Enemy_Destroy? enemy_Destroy;

    public override void OnCreate() => enemy_Destroy = Get<Enemy_Destroy>();

    public override void OnStart()
    {
        if (enemy_Destroy != null)
            enemy_Destroy.onDestroyed += CallEfx;
    }

    public void CallEfx()
    {
        if (Templates.Make(effDieSource) is not { } effect)
            return;
        effect.Get<BossRemains>()?.Lay(remains);
        effect.Position = Position + new Vector3(0, 1, 0);
        if (MapController.Ground is { } ground)
            effect.SetParent(ground);
    }
}
