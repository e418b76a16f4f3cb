/*
 * Builds the three templates of the meteor lord's fight: a meteor with health, a short-lived
 * marker and a bolt with a hazard circle. Register files each builder under the id that its object
 * also carries, so both numbers must change together. Boss8_Spawner takes 90027 from the pool to
 * fill its ring.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>What the meteor lord calls: the meteors of its ring, the lightning that it turns into, and the marks of its way.</summary>
static class Boss8_Objects
{
    const float MeteorHealth = 8000, MeteorScale = 0.9f, MeteorShare = 0.85f, MarkTime = 2, FlashTime = 5, FlashRadius = 0.55f, MeteorRadius = 0.4f;

    static readonly Color warning = Color.Hex("FF5A4A"), light = Color.Hex("FF4A78");

    [Registers]
    static void Register()
    {
        Templates.Add(90027, BuildMeteor);
        Templates.Add(90028, BuildMark);
        Templates.Add(90029, BuildFlash);
    }

    /// <summary>
    /// AddMeteor in Boss8_Spawner relies on finding a collider, an IAlive and an Enemy_Sub on the
    /// result. It keeps the collider off while the meteor flies out, and turns it on at its place.
    /// </summary>
    static SceneObject BuildMeteor()
    {
        var root = EnemySet.Make("meteor", 90027);
        var body = EnemySet.AddBody(root, Assets.Get<Art>("bosses/8/meteor"), MeteorScale, MeteorShare, Tag.Boss);
        // The body spins, not the root, because the spawner moves the root and hangs it in the
        // turning ring.
        body.Add<Rotate>().speedRotate = 40;
        Hazards.AddCircle(new SceneObject("touch", body), MeteorRadius, Hazards.Rock);
        root.Get<Enemy_Datas>()!.StartHealthPoint = MeteorHealth;
        // Whoever throws it decides from when on it can be hit.
        var physics = root.Get<Enemy_Physics>()!;
        (physics.autoCacheColliders, physics.allColliders) = (false, []);
        return root;
    }

    static SceneObject BuildMark()
    {
        var root = new SceneObject("flash mark") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = 90028;
        root.Add<Sub_Effect>();
        // Below the flash, whose order is 1, so a bolt covers the mark where they overlap.
        root.Add<SortGroup>().Order = -1;
        root.Add<Effect_Timer>().SetLifeTime(MarkTime);
        var picture = root.Add<Sprite>();
        (picture.Art, picture.Color) = (Assets.Get<Art>("effects/marker"), warning);
        root.Add<WarningLine>().strength = 0.8f;
        return root;
    }

    static SceneObject BuildFlash()
    {
        var root = new SceneObject("flash") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = 90029;
        root.Add<Sub_Effect>();
        root.Add<SortGroup>().Order = 1;
        root.Add<Effect_Timer>().SetLifeTime(FlashTime);
        // Half of the 2.4 picture is 1.2, more than twice this radius, so its outer part does not
        // hit.
        Hazards.AddCircle(root, FlashRadius, Hazards.Blow);
        var picture = root.Add<Sprite>();
        (picture.Art, picture.Size) = (Assets.Get<Art>("bosses/8/bolt"), new Vector2(2.4f));
        var trail = root.Add<Trail>();
        (trail.Art, trail.Color, trail.Width, trail.Life, trail.Glow) = (Assets.Get<Art>("effects/trail"), light, 1.4f, 0.35f, 1);
        return root;
    }
}
