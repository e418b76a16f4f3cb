namespace Quorvane.Core;

/// <summary>A text that comes up, stays for a moment of real time and goes back to the pool.</summary>
public sealed class FloatingText : Sub_Object
{
    const float Fading = 0.25f;

    /// <summary>Seconds it lives, and units it rises in that time.</summary>
    public float life = 1.5f, rise;

    float age;

    /// <summary>Shows a short notice above everything, near the lower edge unless told otherwise.</summary>
    public static void Show(string text, Color? color = null, float y = -6.2f)
    {
        if (PoolingManager.GetObject(UiTemplates.ColoredNotice, 0, y, UiTemplates.NoticeDepth) is not { } notice)
            return;
        var label = notice.GetInChildren<Label>()!;
        label.SetText(text);
        label.Color = color ?? Color.White;
        notice.SetActive(true);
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
}
