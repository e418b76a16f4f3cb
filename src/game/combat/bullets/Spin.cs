namespace Quorvane.Combat;

/// <summary>Turns a picture round; what flies below it keeps its angle.</summary>
public sealed class Spin : Component
{
    /// <summary>Degrees in a second, to the left.</summary>
    public float speed = 900;

    public override void OnFrame() => LocalAngle += speed * Time.Delta;
}
