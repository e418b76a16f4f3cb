namespace Quorvane.Core;

/// <summary>Shrinks its object the further it is from the middle of the picture, sideways.</summary>
public sealed class Object_Scale : Component
{
    public float amount = 1;

    public override void OnFrame() => Scale = new Vector2(1 - Math.Clamp(Math.Abs(Position.X) * amount, 0, 1));
}
