namespace Quorvane.Core;

/// <summary>Shows a share by how much of the picture beside it is visible.</summary>
public sealed class ProgressBar : Component
{
    public Sprite? ren;

    public float value
    {
        get => (ren ??= Get<Sprite>())?.Fill ?? 0;
        set
        {
            ren ??= Get<Sprite>();
            if (ren != null)
                ren.Fill = Math.Clamp(value, 0, 1);
        }
    }
}
