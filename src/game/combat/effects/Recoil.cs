namespace Quorvane.Combat;

/// <summary>Jerks a part back when its gun fires, and lets it return.</summary>
public sealed class Recoil : Component
{
    const float BackTime = 2 / 60f;

    /// <summary>How far back, against the way the part points at angle 0.</summary>
    public Vector2 way = new(0, 0.08f);

    public float returnTime = 8 / 60f;

    Vector3 rest;
    float age = float.MaxValue;

    public override void OnCreate() => rest = LocalPosition;

    public void Kick() => age = 0;

    public override void OnFrame()
    {
        if (age >= BackTime + returnTime)
            return;
        age += Time.Delta;
        var share = age < BackTime ? age / BackTime : 1 - (age - BackTime) / returnTime;
        LocalPosition = rest + (way * Math.Clamp(share, 0, 1)).WithZ();
    }
}
