using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Something to shoot at that never falls: it flashes when it is hit.</summary>
sealed class PracticeTarget : Component, IDamageable, IHealth, IAlive
{
    const float FlashTime = 3 / 60f, Health = 1e9f;

    Sprite? body;
    float flash;

    public static SceneObject Put(float x, float y, string art = "enemies/gunship")
    {
        var root = new SceneObject("target") { Layer = Layer.Enemy, Tag = Tag.Enemy, Position = new Vector3(x, y, GameLayer.layerEnemy) };
        var target = root.Add<PracticeTarget>();
        target.body = root.Add<Sprite>();
        target.body.Art = Assets.Get<Art>(art);
        root.Add<CircleCollider>().Radius = 0.6f;
        root.Add<Obj_Collider>().rootTransform = root;
        return root;
    }

    public override void OnFrame()
    {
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
