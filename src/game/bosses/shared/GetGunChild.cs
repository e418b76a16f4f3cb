using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Puts a gun with hit points of its own on the hull, and a new one at the next activation when that is destroyed.</summary>
public sealed class GetGunChild : Component
{
    public SceneObject? point;
    public int idChild = 31003;
    public SceneObject? gun;

    Action<SceneObject>? died;

    public override void OnEnable()
    {
        if (Exists(gun) || PoolingManager.GetObject(idChild) is not { } child)
            return;
        gun = child;
        child.SetParent(point ?? Object);
        child.LocalPosition = Vector3.Zero;
        // Those of the cast stand on the ground, this one on the hull.
        if (child.Get<SortGroup>() is { } group)
            group.Order = 0;
        // Its bar would lie over the hull; it shows its damage as the other parts do.
        if (child.Get<Enemy_Display>() is { hpProgressBarRenderer: { } bar } display)
        {
            bar.Parent!.SetActive(false);
            display.hpProgressBarRenderer = null;
            child.Add<WeakPoint>().target = child.GetInChildren<Collider>(true)!;
        }
        child.SetActive(true);
        child.Get<Enemy_Sub>()!.SetDieCallback(died ??= _ => gun = null);
    }
}
