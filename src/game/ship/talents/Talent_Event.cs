namespace Quorvane.Ship;

/// <summary>Answers the clip of the laser where it only shows itself and burns nothing.</summary>
public sealed class Talent_Event : Component
{
    public void ActiveLaser() { }
    public void Off() { }
}
