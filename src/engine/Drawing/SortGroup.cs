namespace Quorvane.Engine;

/// <summary>Keeps what hangs below it together when things are sorted for drawing.</summary>
public sealed class SortGroup : Component
{
    public int Order { get; set; }

    internal override void ActivityChanged(bool active) => Object.ForgetScope();
}
