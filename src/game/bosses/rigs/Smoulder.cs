/*
 * Builds two emitters on child objects at creation: smoke that swells and fades, and embers that
 * turn from orange to red. Both are set up once in OnCreate, the one place where size is read, so
 * a later change of size has no effect.
 */
namespace Quorvane.Bosses;

/// <summary>Smoke and embers from where something was torn off.</summary>
public sealed class Smoulder : Component
{
    static readonly Color smoke = Color.Hex("4A4250"), ember = Color.Hex("FFB36A"), cold = Color.Hex("E2402F");

    /// <summary>How much burns.</summary>
    public float size = 1;

    public override void OnCreate()
    {
        if (!Host.HasPicture)
            return;
        // Rate, radius and first size grow with size, while the end size stays 2.4. At size 0.7
        // the rate is 6.3 and the radius 0.175.
        var cloud = Emit("smoke", "effects/smoke", 9 * size);
        (cloud.Life, cloud.Speed, cloud.Spread, cloud.Radius) = (new Vector2(0.7f, 1.3f), new Vector2(0.5f, 1.2f), 60, 0.25f * size);
        (cloud.StartSize, cloud.EndSize, cloud.Spin) = (new Vector2(0.35f, 0.7f) * size, 2.4f, new Vector2(-60, 60));
        (cloud.StartColor, cloud.EndColor) = (smoke.WithAlpha(0.55f), smoke.WithAlpha(0));

        var sparks = Emit("embers", "effects/halo", 14 * size);
        (sparks.Life, sparks.Speed, sparks.Radius) = (new Vector2(0.25f, 0.7f), new Vector2(0.6f, 2.4f), 0.2f * size);
        (sparks.StartSize, sparks.EndSize, sparks.Gravity, sparks.Glow) = (new Vector2(0.12f, 0.3f), 0.3f, new Vector2(0, 1.5f), 1);
        (sparks.StartColor, sparks.EndColor) = (ember, cold);
    }

    Particles Emit(string name, string art, float rate)
    {
        var emitter = new SceneObject(name, Object).Add<Particles>();
        (emitter.Art, emitter.Rate, emitter.Order) = (Assets.Get<Art>(art), rate, 12);
        return emitter;
    }
}
