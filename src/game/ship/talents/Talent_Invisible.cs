using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A zone that stays where it was dropped and knows whether the ship is inside.</summary>
public sealed class Talent_Invisible : Component
{
    const float CheckPause = 0.1f;

    /// <summary>The radius of its display at scale 1.</summary>
    const float DrawnRadius = 10;

    /// <summary>Told when the zone has run out.</summary>
    public Action<Talent_Invisible>? poolCallback;
    public SceneObject? player;
    public float lifeTime = 4.5f;

    IEnumerable<Wait>? watch;
    float radius;

    public bool isTouching { get; private set; }

    public override void OnEnable()
    {
        isTouching = false;
        var range = Player_Get_Datas.GetTalentInvisibleRanger();
        radius = DrawnRadius * range;
        Object.Child(0).Scale = new Vector2(range);
        StartRoutine(watch ??= Watch());
    }

    IEnumerable<Wait> Watch()
    {
        var timeToDie = Time.Now + lifeTime;
        yield return Wait.Frame;
        while (Exists(player) && !Time.Reached(timeToDie))
        {
            isTouching = Vector2.Distance(Position.XY(), player!.Position.XY()) < radius;
            yield return Wait.Seconds(CheckPause);
        }
        if (Exists(player))
            poolCallback?.Invoke(this);
        PoolingManager.PoolObject(Object);
    }
}
