namespace Quorvane.Core;

/// <summary>
/// What a battle shows once it has begun. It never asks a camera, since that comes closer before the launch and shakes
/// later. A taller screen shows more below.
/// </summary>
public static class Field
{
    public const float Side = UIObjectAnchors.haftOfW, Top = UIObjectAnchors.haftOfH;

    public static float HalfHeight => MathF.Min(CameraScaler.Size, ObjectScaler.clampCamSize);
    public static float Bottom => Top - 2 * HalfHeight;
    public static Vector2 Middle => new(0, Top - HalfHeight);
    public static Vector2 Size => new(2 * Side, 2 * HalfHeight);

    public static bool Holds(Vector3 place) => MathF.Abs(place.X) < Side && place.Y < Top && place.Y > Bottom;

    public static Vector3 Clamp(Vector3 place) => new(Math.Clamp(place.X, -Side, Side), Math.Clamp(place.Y, Bottom, Top), place.Z);
}
