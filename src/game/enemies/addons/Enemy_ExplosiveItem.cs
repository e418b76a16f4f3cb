/*
 * Takes the pooled object idItem when Enemy_Destroy reports the death and activates it at the
 * enemy's place, moved to the item layer's depth.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Leaves one certain thing behind.</summary>
public sealed class Enemy_ExplosiveItem : Component
{
    public int idItem;

    public override void OnCreate() =>
        Get<Enemy_Destroy>()!.onDestroyed += () => PoolingManager.GetObject(idItem, Position with { Z = GameLayer.layerItem })?.SetActive(true);
}
