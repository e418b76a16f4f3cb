namespace Quorvane.Hangar;

/// <summary>Lets a figure play its entrance each time it is switched on.</summary>
public sealed class LoadAnimation : Component
{
    public Animator skeAnim = null!;
    public string stateAppear = "";

    public override void OnEnable() => skeAnim.Set(0, stateAppear);
}
