namespace Quorvane.Core;

/// <summary>Lines the children up in a row or a column that begins where the first one stands.</summary>
public sealed class AlignChildren : Component
{
    public bool verticle;
    public int direction = 1;
    public float distance;

    public void SetAlign(bool includeInactive)
    {
        if (Object.ChildCount == 0)
            return;
        var (place, step) = (Object.Child(0).LocalPosition, (verticle ? Vector3.UnitY : Vector3.UnitX) * (direction * distance));
        for (var i = 0; i < Object.ChildCount; i++)
            if (includeInactive || Object.Child(i).ActiveSelf)
                (Object.Child(i).LocalPosition, place) = (place, place + step);
    }
}
