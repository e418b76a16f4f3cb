using Quorvane.Data;

namespace Quorvane.Shell;

/// <summary>Sets the size of the picture at the start. A desktop can draw all of it, so only the player's own choice makes it smaller.</summary>
public sealed class GraphicsAutoQualityLevel : Component
{
    public static void SetGraphicsLevel(int level) => Screen.Detail = GameDatas.percentGraphics[level];

    public override void OnCreate() => SetGraphicsLevel(GameDatas.GraphicsLevel);
}
