namespace Quorvane.Ship;

/// <summary>Width and height of what can be hit of a ship.</summary>
public sealed class Player_Size : Component
{
    public Vector2 size = new(0.75f, 0.9f);
}
