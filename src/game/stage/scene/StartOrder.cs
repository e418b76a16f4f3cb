namespace Quorvane.Stage;

/// <summary>Who begins when in the battle scene. The launch comes last: it zooms the camera, whose size all others read first.</summary>
public static class StartOrder
{
    public const int Display = -50, Manager = -40, Ship = -30, Board = -20, Launch = 50;
}
