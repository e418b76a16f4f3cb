using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Fires its record once, when it has come down to the upper edge of the picture; arrows warn a little earlier.</summary>
public sealed class Call_Point : Component
{
    public const float SpawnHeight = Field.Top;
    const float WarnHeight = 12.6f, ArrowDepth = -2.5f;
    const int Arrow = 90009;

    public Action? onSpawn;
    public Call_Data? dataScript;

    /// <summary>Their local places are places in the picture.</summary>
    public SceneObject[] warningPoints = [];

    bool spawned, warning;

    public override void OnEnable() => spawned = warning = false;

    public override void OnPhysics()
    {
        if (dataScript == null || spawned || GP_States.gameState == GameState.Endgame)
            return;
        var height = Position.Y;
        if (!warning && height <= WarnHeight)
        {
            warning = true;
            foreach (var point in warningPoints)
                ShowArrow(point.LocalPosition + point.Parent!.LocalPosition);
        }
        if (height > SpawnHeight)
            return;
        spawned = true;
        onSpawn?.Invoke();
    }

    static void ShowArrow(Vector3 at)
    {
        if (PoolingManager.GetObject(Arrow, at with { Z = ArrowDepth }) is not { } arrow)
            return;
        arrow.Scale = new Vector2(at.X > 0 ? -1 : 1, 1);
        arrow.SetActive(true);
    }
}
