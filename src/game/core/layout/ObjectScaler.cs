namespace Quorvane.Core;

public static class ObjectScaler
{
    /// <summary>The largest half height of a camera that layouts count with.</summary>
    public const float clampCamSize = 12.42f;
}
