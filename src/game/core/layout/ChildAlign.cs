namespace Quorvane.Core;

/// <summary>Lines up the children of its object in a row or a column, from where the first one lies.</summary>
public sealed class ChildAlign : Component
{
    public bool verticle;
    public int direction = 1;
    public float distance;

    /// <param name="includeInactive">Whether hidden children keep their places free.</param>
    public void SetAlign(bool includeInactive)
    {
        if (Object.ChildCount == 0)
            return;
        var at = Object.Child(0).LocalPosition;
        var pitch = (verticle ? Vector3.UnitY : Vector3.UnitX) * (distance * direction);
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var child = Object.Child(i);
            if (!includeInactive && !child.ActiveSelf)
                continue;
            child.LocalPosition = at;
            at += pitch;
        }
    }
}
