/*
 * Sets the object's fade to its full strength when enabled and lowers it evenly to zero over its
 * life, then leaves it alone.
 */
namespace Quorvane.Combat;

/// <summary>Lets a light that was switched on die away.</summary>
public sealed class Afterglow : Component
{
    public float life = 0.4f, strength = 0.7f;

    float age;

    public override void OnEnable()
    {
        age = 0;
        Show();
    }

    public override void OnFrame()
    {
        if (age >= life)
            return;
        age += Time.Delta;
        Show();
    }

    /// <summary>
    /// Halfway through its life a strength of 0.7 shows as 0.35. The clamp catches the last frame,
    /// in which age runs past life.
    /// </summary>
    void Show() => Object.Fade = strength * Math.Clamp(1 - age / life, 0, 1);
}
