using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Fires its record once, when it has come down to the upper edge of the picture; arrows warn a little earlier.</summary>
public sealed class Call_Point : Component
{
    public const float SpawnHeight = Field.Top;
    const float WarnHeight = 12.6f, ArrowDepth = -2.5f, Notice = 1.5f;
    const int Arrow = 90009;

    public Action? onSpawn;
    public Call_Data? dataScript;

    /// <summary>Their local places are places in the picture.</summary>
    public SceneObject[] warningPoints = [];

    bool spawned, warning;
    float heldUntil;

    public override void OnEnable()
    {
        spawned = warning = false;
        heldUntil = 0;
    }

    public override void OnPhysics()
    {
        if (dataScript == null || spawned || GP_States.gameState == GameState.Endgame)
            return;
        var height = Position.Y;
        if (!warning && height <= WarnHeight)
        {
            warning = true;
            ShowArrows();
        }
        if (warning && IsHeld() || height > SpawnHeight)
            return;
        spawned = true;
        onSpawn?.Invoke();
    }

    /// <summary>Whether a speed boost holds back what is due. Its arrows show again at the end of the boost, and leave time to see them.</summary>
    public bool IsHeld()
    {
        if (MapController.IsRushing)
            heldUntil = float.MaxValue;
        else if (heldUntil == float.MaxValue)
        {
            heldUntil = warningPoints.Length > 0 ? Time.Now + Notice : 0;
            ShowArrows();
        }
        return !Time.Reached(heldUntil);
    }

    void ShowArrows()
    {
        foreach (var point in warningPoints)
            ShowArrow(point.LocalPosition + point.Parent!.LocalPosition);
    }

    static void ShowArrow(Vector3 at)
    {
        if (PoolingManager.GetObject(Arrow, at with { Z = ArrowDepth }) is not { } arrow)
            return;
        arrow.Scale = new Vector2(at.X > 0 ? -1 : 1, 1);
        arrow.SetActive(true);
    }
}
