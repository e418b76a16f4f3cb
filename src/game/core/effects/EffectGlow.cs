namespace Quorvane.Core;

/// <summary>Sweeps a band of light across the picture beside it, every few seconds.</summary>
public sealed class EffectGlow : Component
{
    const float SweepStep = 0.04f;

    public bool randomShine = true;
    public float speedLight = 1;

    /// <summary>Seconds between two sweeps when they are not random.</summary>
    public float timeRepeat = 5;

    Sprite? sprite;

    public override void OnEnable()
    {
        sprite ??= Get<Sprite>();
        if (sprite == null)
            return;
        sprite.Shine = 0;
        StartRoutine(Sweep());
    }

    public override void OnDisable() => StopRoutines();

    IEnumerable<Wait> Sweep()
    {
        while (true)
        {
            yield return Wait.Seconds(randomShine ? Chance.Range(5, 10) : timeRepeat);
            for (var place = 0f; place < 1; place += speedLight * SweepStep)
            {
                sprite!.Shine = place;
                yield return Wait.Frame;
            }
            sprite!.Shine = 0;
            yield return Wait.Frame;
        }
    }
}
