namespace Quorvane.Combat;

/// <summary>Base of the components beside a gun that tie it to its owner's clips and parts.</summary>
public abstract class GunAdapter : Component
{
    /// <summary>The gun; without one, that on the same object.</summary>
    public Gun_Attack attackScript = null!;
    public Action? startShootEvent, stopShootEvent;

    public override void OnStart() => attackScript ??= Get<Gun_Attack>()!;
}
