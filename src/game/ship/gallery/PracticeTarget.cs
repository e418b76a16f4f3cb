/*
 * Builds a target that stands still, reports full health whatever hits it, and answers damage with
 * a short flash. Put places this component and the picture on a root and the collider on a child,
 * whose Obj_Collider points back to the root.
 */
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Something to shoot at that never falls: it flashes when it is hit.</summary>
sealed class PracticeTarget : Component, IDamageable, IHealth, IAlive
{
    const float FlashTime = 3 / 60f, Health = 1e9f;

    Sprite? body;
    float flash;

    public static SceneObject Put(float x, float y, string art = "enemies/gunship", bool isShip = false)
    {
        var root = new SceneObject("target") { Position = new Vector3(x, y, isShip ? GameLayer.layerPlayer : GameLayer.layerEnemy) };
        (root.Layer, root.Tag) = isShip ? (Layer.Player, Tag.Player) : (Layer.Enemy, Tag.Enemy);
        var target = root.Add<PracticeTarget>();
        target.body = root.Add<Sprite>();
        target.body.Art = Assets.Get<Art>(art);
        // As with enemies, what is hit lies below what is hurt.
        var hitBox = new SceneObject("hit box", root) { Tag = root.Tag };
        hitBox.Add<CircleCollider>().Radius = 0.6f;
        hitBox.Add<Obj_Collider>().rootTransform = root;
        return root;
    }

    public override void OnFrame()
    {
        // Keeps falling below zero between hits; only its sign counts, and a hit sets it to 0.05
        // seconds again, so hits in a row do not add up.
        flash -= Time.Delta;
        body!.White = flash > 0 ? 0.5f : 0;
    }

    public void TakeDamage(Damager damager, bool ignoreInvincible) => flash = FlashTime;
    public void Destroyed() { }
    public float GetStartHealth() => Health;
    public float GetCurrentHealth() => Health;
    public void GainHealth(float amount) { }
    public bool IsAlive() => true;
    public void SetDieCallback(Action<SceneObject> dieCallback) { }
}
