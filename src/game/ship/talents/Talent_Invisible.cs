using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A zone that stays where it was dropped and knows whether the ship is inside.</summary>
public sealed class Talent_Invisible : Component
{
    const float CheckPause = 0.1f;

    /// <summary>Told when the zone has run out.</summary>
    public Action<Talent_Invisible>? poolCallback;
    public SceneObject? player;
    public float lifeTime = 4.5f, radius = 5;

    IEnumerable<Wait>? watch;

    public bool isTouching { get; private set; }

    public override void OnEnable()
    {
        isTouching = false;
        // The first child is the shimmer inside the border, which the lab makes wider.
        Object.Child(0).Scale = new Vector2(Player_Get_Datas.GetTalentInvisibleRanger());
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
