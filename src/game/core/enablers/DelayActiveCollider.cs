namespace Quorvane.Core;

/// <summary>Nothing touches its object in the first seconds.</summary>
public sealed class DelayActiveCollider : LateEnabler
{
    const float Seconds = 6;

    protected override void Begin() => EnableAfter(Get<Collider>()!, Seconds);
}
