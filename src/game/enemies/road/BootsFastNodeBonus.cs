using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The place of one coin in a pattern.</summary>
public sealed class BootsFastNodeBonus : Component
{
    public int id = 70011;
    public Vector2 screenSize = new(10.8f, 19.2f);

    SceneObject? bonus;

    public void Spawn(Vector3 offset)
    {
        bonus = PoolingManager.GetObject(id, Position + offset);
        bonus?.SetActive(true);
    }

    /// <summary>Takes the coin back if it can't be seen.</summary>
    public void DestroyBonus()
    {
        if (Exists(bonus) && bonus!.ActiveInTree && IsOutCamera(bonus.Position))
            PoolingManager.PoolObject(bonus);
        bonus = null;
    }

    public bool IsOutCamera(Vector3 position)
    {
        var from = Vector2.Abs(position.XY() - (Camera.Main?.Position.XY() ?? Vector2.Zero));
        return from.X > screenSize.X / 2 || from.Y > screenSize.Y / 2;
    }
}
