using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>
/// The core of a boss glows while shots can hurt it and is dark while they can't, so the fight can be read from it.
/// All that hangs below its object is the light.
/// </summary>
public sealed class BossCore : Component
{
    const float Change = 3, Beat = 1.4f, BeatDepth = 0.22f;

    readonly List<Collider> targets = [];
    float level;

    public override void OnStart()
    {
        if (GetInParents<BossEntrance>() is not { } boss)
            return;
        var proxies = new List<Obj_Collider>();
        boss.Object.GetAll(proxies, true);
        foreach (var proxy in proxies)
            if (proxy.Get<Collider>() is { } target)
                targets.Add(target);
    }

    public override void OnFrame()
    {
        level = Maths.MoveTowards(level, CanBeHurt() ? 1 : 0, Change * Time.Delta);
        var light = level * (1 - BeatDepth + BeatDepth * MathF.Sin(Time.Now * Beat * MathF.Tau));
        for (var i = 0; i < Object.ChildCount; i++)
            Object.Child(i).Fade = light;
    }

    bool CanBeHurt()
    {
        foreach (var target in targets)
            if (target.Enabled && target.ActiveInTree)
                return true;
        return false;
    }
}
