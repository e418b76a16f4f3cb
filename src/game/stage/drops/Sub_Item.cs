/*
 * Passes calls on to the Item_Movement beside it, so movementScript must be set first, as
 * PickUps.Build does.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>A pick-up as droids and drops know it.</summary>
public sealed class Sub_Item : Sub_Object, IItem
{
    public Item_Movement movementScript = null!;

    public void BurstOut(Vector2 center, Vector2 target) => movementScript.BurstOut(center, target);
    public void CollectTo(SceneObject target) => movementScript.CollectTo(target);
    public bool IsForceCollect() => movementScript.forceTarget;
}
