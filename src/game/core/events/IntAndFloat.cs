namespace Quorvane.Core;

/// <summary>Payload that its poster fills; who posts every frame may reuse it.</summary>
public sealed class IntAndFloat
{
    public int intVal;
    public float floatVal;
}
