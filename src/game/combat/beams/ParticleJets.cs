namespace Quorvane.Combat;

/// <summary>The particles of flame throwers and plasma jets: they fly the way their object points, and hit.</summary>
public static class ParticleJets
{
    static readonly Color heat = Color.Hex("FFC070"), ember = Color.Hex("E2402F");

    public static Particles Add(SceneObject on, Layer hits, float speed = 9)
    {
        var jet = on.Add<Particles>();
        jet.Art = Assets.Get<Art>("effects/halo");
        (jet.Rate, jet.Life, jet.Speed, jet.Spread) = (40, new Vector2(0.35f, 0.45f), new Vector2(speed * 0.9f, speed), 14);
        (jet.StartSize, jet.EndSize, jet.StartColor, jet.EndColor) = (new Vector2(0.7f, 0.9f), 2.4f, heat, ember);
        (jet.Hits, jet.HitRadius, jet.Aligned, jet.Glow) = (hits, 0.25f, true, 1);
        return jet;
    }
}
