/*
 * Chase closes in until the distance is below Touch, then BreakItself damages the jellyfish's own
 * enemy. Enemy_DestroyDelayed holds StartToDie, which plays the death clip and stops the chase,
 * and IsDie as its condition. The clip's end calls OnDestroyed, which deals the damage and makes
 * IsDie true.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Chases the ship faster and faster, and bursts when it touches it or is shot; the burst hurts a ship that is near.</summary>
public sealed class Jellyfish : ShipHunter
{
    const float Touch = 0.5f;

    [Plays("Die", ends: nameof(OnDestroyed))] public Animator anim = null!;
    public Collider col = null!;
    public float spdStart = 12, spdMax = 20, spdPlus = 0.05f;
    public float dmg = 500;

    Enemy_DestroyDelayed? delayDestroy;
    float spd;
    bool isChecking, isDie;

    public override void OnEnable()
    {
        // The hooks are set once; the state below is reset at each enable.
        if (delayDestroy == null)
        {
            delayDestroy = parentMove.Get<Enemy_DestroyDelayed>()!;
            delayDestroy.dieEventDelayStart = StartToDie;
            delayDestroy.condition = IsDie;
        }
        isChecking = true;
        isDie = false;
        spd = spdStart;
        col.Enabled = true;
    }

    public override void OnFrame()
    {
        if (!isChecking || Time.Scale == 0)
            return;
        if (IsOutside)
            Leave();
        else if (HasTarget)
            Chase();
    }

    public bool IsDie() => isDie;

    /// <summary>The end of its death clip.</summary>
    public void OnDestroyed()
    {
        // Measured at the end of the clip, so a ship that gets out of radius in time is spared.
        if (HasTarget && Distance < radius)
            HurtShip(dmg);
        isDie = true;
    }

    void Chase()
    {
        // Taken before the step, so a touch counts one frame after the step that caused it.
        var distance = Distance;
        parentMove.Position = Maths.MoveTowards(parentMove.Position.XY(), Target!.Position.XY(), spd * Time.Delta).WithZ(GameLayer.layerEnemy);
        // From 12 to 20 in steps of 0.05 takes about 160 frames.
        if (spd < spdMax)
            spd += spdPlus;
        if (distance < Touch)
            BreakItself();
    }

    void StartToDie()
    {
        anim.Trigger("Die");
        col.Enabled = false;
        isChecking = false;
    }
}
