namespace Quorvane.Core;

/// <summary>Takes the colours from the picture beside it.</summary>
public sealed class SetGraysale : Component
{
    public float amount = 1;

    public override void OnStart() => Get<Sprite>()!.Grey = amount;
}
