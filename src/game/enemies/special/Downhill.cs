namespace Quorvane.Enemies;

/// <summary>Rolls down faster than the ground below it moves.</summary>
public sealed class Downhill : Component
{
    public float speed = 1.6f;

    public override void OnFrame() => LocalPosition -= new Vector3(0, speed * Time.Delta, 0);
}
