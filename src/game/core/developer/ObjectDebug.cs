namespace Quorvane.Core;

public static class ObjectDebug
{
    /// <summary>The first camera that sees a place; null when none does.</summary>
    public static Camera? FindCameras(Vector3 position)
    {
        foreach (var camera in Camera.All)
        {
            var away = position - camera.Position;
            if (Math.Abs(away.X) < camera.Size * camera.Aspect && Math.Abs(away.Y) < camera.Size && away.Z > 0)
                return camera;
        }
        return null;
    }
}
