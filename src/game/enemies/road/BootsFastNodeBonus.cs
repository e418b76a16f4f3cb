using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>The place of one coin in a pattern.</summary>
public sealed class BootsFastNodeBonus : Component
{
    public int id = 70011;

    SceneObject? bonus;

    public void Spawn(Vector3 offset)
    {
        bonus = PoolingManager.GetObject(id, Position + offset);
        bonus?.SetActive(true);
    }

    /// <summary>Takes the coin back if it can't be seen.</summary>
    public void DestroyBonus()
    {
        if (Exists(bonus) && bonus!.ActiveInTree && !Field.Holds(bonus.Position))
            PoolingManager.PoolObject(bonus);
        bonus = null;
    }
}
