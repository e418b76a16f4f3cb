using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The rings that bosses send out, by pool id. Their picture measures 1, so their scale is their width.</summary>
static class RingKinds
{
    const float Radius = 0.5f, Thickness = 0.034f, Spin = 24;

    /// <summary>Of each physics step; the edge needs some twenty to pass over the ship.</summary>
    const float Damage = 13;

    // Two bows of small colliders along the edge; between them the ship slips through.
    static readonly float[] angles = [0, 26, -26, 52, -52, 180, 154, -154, 128, -128];

    [Registers]
    static void Register()
    {
        Templates.Add(90013, () => Build<Circle_Scaler>(90013, 8));
        Templates.Add(90025, () => Build<Circle_Scaler>(90025, 10));
        Templates.Add(90044, () => Build<Circle_ScaleOut>(90044, 20));
    }

    static SceneObject Build<T>(int id, float speed) where T : Circle_Ring, new()
    {
        var root = new SceneObject("ring") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = id;
        root.Add<SortGroup>().Order = 1;
        root.Add<Sprite>().Art = Assets.Get<Art>("bosses/6/shock");
        foreach (var angle in angles)
            Hazards.AddCircle(root, Thickness).Offset = Maths.Right(angle) * Radius;
        var spin = root.Add<Rotate>();
        spin.speedRotate = Spin;
        var ring = root.Add<T>();
        (ring.rotateScript, ring.layerMask, ring.damage) = (spin, Layer.Player, Damage);
        (ring.startScale, ring.endScale, ring.speedScale) = (0, 20, speed);
        return root;
    }
}
