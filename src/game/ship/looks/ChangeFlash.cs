using Quorvane.Combat;

namespace Quorvane.Ship;

/// <summary>The flash of a ship that changes. It hides itself; its ship keeps it for the next time.</summary>
public sealed class ChangeFlash : Sub_Effect
{
    const float Life = 0.5f;

    public override void OnEnable()
    {
        CancelDelayed();
        Delay(nameof(OnHide), Life);
    }
}
