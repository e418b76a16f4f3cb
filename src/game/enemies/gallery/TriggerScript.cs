namespace Quorvane.Enemies;

/// <summary>Turns the particles beside it red when they enter one of their zones, and green when they leave it.</summary>
public sealed class TriggerScript : Component
{
    public override void OnEnable()
    {
        var ps = Get<Particles>()!;
        (ps.EnterColor, ps.LeaveColor) = (new Color(1, 0, 0), new Color(0, 1, 0));
    }
}
