namespace Quorvane.Enemies;

/// <summary>Swings its object from side to side.</summary>
public sealed class Sway : Component
{
    public float reach = 1, period = 3;

    float since;

    public override void OnEnable() => since = Time.Now;
    public override void OnFrame() => LocalPosition = LocalPosition with { X = reach * MathF.Sin((Time.Now - since) / period * MathF.Tau) };
}
