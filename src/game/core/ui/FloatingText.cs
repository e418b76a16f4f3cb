namespace Quorvane.Core;

/// <summary>A text that comes up, stays for a moment of real time and goes back to the pool.</summary>
public sealed class FloatingText : Sub_Object
{
    const float Fading = 0.25f, NoticeFromTop = 0.72f;

    /// <summary>In front of popups, too.</summary>
    const float NoticeDepth = -85;

    static SceneObject? lastNotice;

    /// <summary>Seconds it lives, and units it rises in that time.</summary>
    public float life = 1.5f, rise;

    float age;

    /// <summary>Shows a short notice at the upper edge, where it hides no title and no button. It takes the place of the one before.</summary>
    public static void Show(string text, Color? color = null)
    {
        if (Exists(lastNotice) && lastNotice!.ActiveSelf)
            PoolingManager.PoolObject(lastNotice);
        var template = color == null ? UiTemplates.Notice : UiTemplates.ColoredNotice;
        lastNotice = PoolingManager.GetObject(template, 0, CameraScaler.Size - NoticeFromTop, NoticeDepth);
        if (lastNotice == null)
            return;
        var label = lastNotice.GetInChildren<Label>()!;
        label.SetText(text);
        label.Color = color ?? Color.White;
        lastNotice.SetActive(true);
    }

    public override void OnEnable()
    {
        age = 0;
        Object.Fade = 0;
    }

    public override void OnFrame()
    {
        age += Time.RealDelta;
        Position += new Vector3(0, rise * Time.RealDelta / life, 0);
        Object.Fade = Math.Clamp(Math.Min(age, life - age) / Fading, 0, 1);
        if (age >= life)
            PoolingManager.PoolObject(Object);
    }

    [ProcessReset]
    static void ResetStatics() => lastNotice = null;
}
