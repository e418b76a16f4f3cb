using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>A word that pops up over something in battle and goes back to the pool. What others wrote on it is gone the next time.</summary>
public sealed class BattleText : Sub_Object
{
    const float Life = 0.7f, Rise = 1.1f, PopTime = 0.12f, FadeTime = 0.25f;

    public Label label = null!;
    public string text = "";

    float age;

    public override void OnEnable()
    {
        age = 0;
        Show();
    }

    public override void OnDisable() => label.SetText(text);

    public override void OnFrame()
    {
        age += Time.Delta;
        Show();
        if (age >= Life)
            PoolingManager.PoolObject(Object);
    }

    void Show()
    {
        var pop = Math.Min(1, age / PopTime);
        label.Object.Scale = new Vector2(1.5f - 0.5f * pop);
        label.Object.LocalPosition = new Vector3(0, Rise * age / Life, 0);
        Object.Fade = Math.Min(1, (Life - age) / FadeTime);
    }
}
