using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Takes an effect back by itself.</summary>
public sealed class Effect_Timer : Component
{
    const float Bottom = -12;

    public float lifeTime = 2;
    public PoolTypes poolType;

    /// <summary>Counts real time, so that the effect also ends while the game is paused.</summary>
    public bool unscaledTime;

    bool outOfScene;
    float end;

    /// <summary>Counts from the next activation on.</summary>
    public void SetLifeTime(float lifeTime) => this.lifeTime = lifeTime;

    public override void OnEnable()
    {
        outOfScene = false;
        end = (unscaledTime ? Time.Real : Time.Now) + lifeTime;
    }

    public override void OnFrame()
    {
        if (outOfScene || !(poolType == PoolTypes.Border ? Position.Y < Bottom : IsOver))
            return;
        outOfScene = true;
        // Without a pool id the object is only switched off.
        PoolingManager.PoolObject(Object);
    }

    bool IsOver => unscaledTime ? Time.Real >= end - 0.002f : Time.Reached(end);
}
