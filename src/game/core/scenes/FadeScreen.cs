namespace Quorvane.Core;

/// <summary>Covers the whole picture before a scene change and uncovers it after one. Nothing can be pressed meanwhile.</summary>
public sealed class FadeScreen : Component
{
    const float StartAfter = 0.1f;

    /// <summary>The fade of the newest scene; it may be gone, so test it with Exists.</summary>
    public static FadeScreen? instance;

    public Sprite? fadeRenderer, iconRenderer;

    /// <summary>Lies in front of everything and keeps fingers away.</summary>
    public Collider? col2d;

    Routine fadeCoroutine;

    public static bool IsFading => Exists(instance) && instance!.col2d is { IsActive: true };

    /// <summary>Covers the picture and goes on; at once in a scene that can't be covered.</summary>
    public static void Hide(Action then, float spd)
    {
        if (Exists(instance))
            instance!.FadeOut(then, spd);
        else
            then();
    }

    /// <summary>Uncovers the picture of a new scene.</summary>
    public static void Reveal(float spd, Action? then = null)
    {
        if (Exists(instance))
            instance!.FadeIn(then, spd);
        else
            then?.Invoke();
    }

    /// <param name="callback">Runs when the picture is covered.</param>
    /// <param name="spd">Alpha per second of real time.</param>
    public void FadeOut(Action? callback, float spd)
    {
        Cover(true);
        fadeCoroutine = StartRoutine(FadeTo(0, 1, callback, spd));
    }

    public void FadeIn(Action? callback, float spd)
    {
        Cover(true);
        fadeCoroutine = StartRoutine(FadeTo(1, 0, () =>
        {
            callback?.Invoke();
            Cover(false);
        }, spd));
    }

    public override void OnCreate() => instance = this;

    void Cover(bool on)
    {
        fadeCoroutine.Stop();
        if (col2d != null)
            col2d.Enabled = on;
    }

    IEnumerable<Wait> FadeTo(float alphaFrom, float alphaTo, Action? callback, float spd)
    {
        Show(alphaFrom);
        yield return Wait.RealSeconds(StartAfter);
        for (var alpha = alphaFrom; alpha != alphaTo;)
        {
            alpha = Maths.MoveTowards(alpha, alphaTo, spd * Time.RealDelta);
            // A new picture is readable long before its fade has run out.
            Show(alphaTo == 0 ? alpha * alpha : alpha);
            yield return Wait.Frame;
        }
        callback?.Invoke();
    }

    void Show(float alpha)
    {
        if (fadeRenderer != null)
            fadeRenderer.Color = fadeRenderer.Color.WithAlpha(alpha);
        if (iconRenderer != null)
            iconRenderer.Color = iconRenderer.Color.WithAlpha(alpha);
    }

    [ProcessReset]
    static void ResetStatics() => instance = null;
}
