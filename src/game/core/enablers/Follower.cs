namespace Quorvane.Core;

/// <summary>Holds another component back while something else leads its object.</summary>
public sealed class Follower : Component
{
    public Component script = null!;

    public void OnFollower() => script.Enabled = false;
    public void OffFollower() => script.Enabled = true;
}
