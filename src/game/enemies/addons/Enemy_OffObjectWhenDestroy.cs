/*
 * Subscribes once, at creation, to Enemy_Destroy and then deactivates offObject, which may be
 * unset, and each entry of offObjects, none of which may be null.
 */
namespace Quorvane.Enemies;

/// <summary>Hides other objects when the enemy dies.</summary>
public sealed class Enemy_OffObjectWhenDestroy : Component
{
    public SceneObject? offObject;
    public SceneObject[] offObjects = [];

    public override void OnCreate() => Get<Enemy_Destroy>()!.onDestroyed += Hide;

    void Hide()
    {
        offObject?.SetActive(false);
        foreach (var one in offObjects)
            one.SetActive(false);
    }
}
