/*
 * Registers a builder for each of two lightning objects under its template name. BuildBall makes a
 * spinning light with a fixed set of bolts, which its Lightning_Ball lays on targets in each
 * physics step. BuildStrike makes a root whose LightningPlayer4 turns and stretches it between two
 * objects.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>A ball of lightning, and a single bolt that strikes once.</summary>
public static class LightningKinds
{
    public const string Ball = "Prefabs/Lightning/Ball", Strike = "Prefabs/Lightning/Strike";

    const float Range = 5.5f;

    [Registers]
    static void Register()
    {
        Templates.Add(Ball, BuildBall);
        Templates.Add(Strike, BuildStrike);
    }

    static SceneObject BuildBall()
    {
        var root = new SceneObject("Lightning Ball");
        Light(root, "effects/plasma", 1.6f).Add<Rotate>().speedRotate = 240;
        // Lightning_Ball uses one bolt for each held target and holds up to MostTargets, so a
        // shorter array would be indexed past its end.
        var bolts = new Lightning[Lightning_Ball.MostTargets];
        for (var i = 0; i < bolts.Length; i++)
        {
            var bolt = bolts[i] = new SceneObject("bolt", root).Add<Lightning>();
            var line = bolt.lineRenderer = bolt.Add<Line>();
            (line.Art, line.Color, line.EndColor) = (Assets.Get<Art>("beams/lightning"), EffectParts.pale, EffectParts.stun);
            (line.Glow, line.Tiling, line.Width) = (1, 2, 1.6f);
            (bolt.rayMuzzle, bolt.rayImpact) = (Light(bolt.Object, "effects/halo", 1.4f), Light(bolt.Object, "effects/star", 1.4f));
            (bolt.AnimateUV, bolt.UVTime) = (true, -9);
        }
        // The ball starts with no bolts and a range of 0, so it finds nothing until both are set.
        // The root serves as the point from which targets are sought and bolts begin.
        var ball = root.Add<Lightning_Ball>();
        (ball.allBallLightning, ball.ranger) = ([new(root, bolts)], Range);
        return root;
    }

    static SceneObject BuildStrike()
    {
        var root = new SceneObject("Lightning Strike");
        root.Add<LightningPlayer4>();
        Rigs.Build("strike", root);
        return root;
    }

    static SceneObject Light(SceneObject on, string art, float size)
    {
        var light = on.Picture(0, 0, art, size);
        (light.Color, light.Glow) = (EffectParts.pale, 1);
        return light.Object;
    }
}
