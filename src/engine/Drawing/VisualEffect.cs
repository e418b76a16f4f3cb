namespace Quorvane.Engine;

/// <summary>A drawable that moves by itself.</summary>
public abstract class VisualEffect : Drawable, IEnrolled
{
    int IEnrolled.Place { get; set; } = -1;

    /// <summary>Comes once a frame, and only where somebody looks.</summary>
    internal abstract void Advance();

    /// <summary>Comes in each physics step.</summary>
    internal virtual void Step() { }

    internal override void ActivityChanged(bool active)
    {
        base.ActivityChanged(active);
        if (active)
            VisualEffects.All.Add(this);
        else
            VisualEffects.All.Remove(this);
    }
}
