namespace Quorvane.Hangar;

/// <summary>Covers that close over a place, let its content change unseen, and open again.</summary>
public sealed class FadeCover : Component
{
    const float Speed = 5;

    /// <summary>The colour of a cover on a panel.</summary>
    public static readonly Color OnPanel = Color.Hex("17305C");

    public readonly List<Drawable> covers = [];

    Routine fade;
    float alpha;

    /// <summary>Changes the content behind the covers. A change that comes while another is on its way takes its place.</summary>
    public void Swap(Action change)
    {
        fade.Stop();
        fade = StartRoutine(Fade(change));
    }

    /// <summary>Opens all covers at once.</summary>
    public void Clear()
    {
        fade.Stop();
        Show(0);
    }

    public override void OnCreate() => Show(alpha);

    IEnumerable<Wait> Fade(Action change)
    {
        while (alpha < 1)
        {
            Show(alpha + Speed * Time.Delta);
            yield return Wait.Frame;
        }
        change();
        while (alpha > 0)
        {
            Show(alpha - Speed * Time.Delta);
            yield return Wait.Frame;
        }
    }

    void Show(float value)
    {
        alpha = Math.Clamp(value, 0, 1);
        foreach (var cover in covers)
        {
            cover.Color = cover.Color.WithAlpha(alpha);
            cover.SetActive(alpha > 0);
        }
    }
}
