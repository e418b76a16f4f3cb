using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The light behind a heavy bolt. It stays a moment after the bolt has gone.</summary>
public sealed class RailTrail : Sub_Effect
{
    const int Id = 91015;
    const float Length = 12, Width = 0.9f, Fading = 0.3f;

    static readonly Color glow = Color.Hex("2FA4FF");

    Sprite light = null!;
    SceneObject? bolt;
    Vector3 start;
    float flown, alone;

    /// <summary>Lays a trail behind what has just been fired; null where nobody looks.</summary>
    public static RailTrail? Behind(SceneObject bolt)
    {
        if (!Host.HasPicture || PoolingManager.GetObject(Id, bolt.Position, bolt.Angle)?.Get<RailTrail>() is not { } trail)
            return null;
        trail.bolt = bolt;
        trail.Object.SetActive(true);
        return trail;
    }

    /// <summary>The bolt is gone: the trail fades where it is.</summary>
    public void Release() => bolt = null;

    public override void OnEnable()
    {
        flown = alone = 0;
        Draw(0);
    }

    public override void OnLate()
    {
        if (bolt != null)
        {
            // A bolt takes its place beside the others after its start.
            if (flown == 0)
                start = bolt.Position;
            Position = bolt.Position;
            flown = MathF.Max(Vector3.Distance(start, Position), 0.01f);
        }
        else
            alone += Time.Delta;
        if (alone < Fading)
            Draw(alone / Fading);
        else
            Pool();
    }

    void Draw(float gone)
    {
        light.Size = new Vector2(Width * (1 - 0.6f * gone), MathF.Min(flown, Length));
        light.Color = glow.WithAlpha(0.9f * (1 - gone));
    }

    [Registers]
    static void Register() => Templates.Add(Id, Build);

    static SceneObject Build()
    {
        var root = new SceneObject("Rail Trail") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = Id;
        var trail = root.Add<RailTrail>();
        trail.light = root.Add<Sprite>();
        (trail.light.Art, trail.light.Glow) = (Assets.Get<Art>("effects/trail"), 1);
        return root;
    }
}
