/*
 * Builds the two tentacle templates and registers each builder under its pool id. The growing one
 * starts from EnemySet.Make and so carries the parts of an enemy with health; the striking one is
 * put together by hand and has no health set. Both end by wiring the component that drives their
 * clips, which needs the animator to be on the root already, so the rig is built first.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>The tentacles of the deep-sea head: one grows and can be shot, the other strikes down a lane that it shows first.</summary>
static class TentacleKinds
{
    const int Growing = 90045, Striking = 90046;
    const float HitPoints = 40_000, LaneLength = 12;
    const string Ring = "bosses/11/ring";

    [Registers]
    static void Register()
    {
        Templates.Add(Growing, BuildGrowing);
        Templates.Add(Striking, BuildStriking);
    }

    static SceneObject BuildGrowing()
    {
        var root = EnemySet.Make<Enemy_Appear, Enemy_DestroyDelayed>("tentacle", Growing);
        root.Tag = Tag.Boss;
        root.Get<Enemy_Datas>()!.StartHealthPoint = HitPoints;
        var rig = Rigs.Build("tentacle", root);
        var body = rig.Node("body");
        body.Tag = Tag.Boss;
        body.Add<BoxCollider>().Size = new Vector2(1, 2.6f);
        body.Add<Obj_Collider>().rootTransform = root;
        Hazards.AddBox(rig.Node("sting"), new Vector2(0.5f, 0.9f), Hazards.Blade);
        var pictures = new List<Sprite>();
        rig.Node("root").GetAll(pictures, true);
        // Pictures that glow are left out, so the list holds just those with a Glow of 0. It is
        // filled from the rig, which must therefore be built before.
        root.Get<Enemy_Display>()!.hitableRenderers = [.. pictures.FindAll(picture => picture.Glow == 0)];
        var tentacle = root.Add<Tentacle_Destroy1>();
        (tentacle.delayDestroy, tentacle.animator) = (root.Get<Enemy_DestroyDelayed>()!, root.Get<Animator>()!);
        return root;
    }

    static SceneObject BuildStriking()
    {
        var root = new SceneObject("striking tentacle");
        root.Add<ObjectPool>().id = Striking;
        root.Add<SortGroup>();
        var rig = Rigs.Build("lash", root);
        rig.Node("lane").Add<WarningLine>().length = LaneLength;
        var chain = rig.Node("chain").Add<TailChain>();
        (chain.art, chain.count, chain.first, chain.spacing) = (Ring, 16, -0.45f, 0.66f);
        // Sixteen links at a spacing of 0.66 span 15 x 0.66 = 9.9, so a box of 10.6 reaches a
        // little past them; change the chain and this length has to follow.
        Hazards.AddBox(rig.Node("thorn"), new Vector2(0.6f, 10.6f), Hazards.Blade);
        var tentacle = root.Add<Tentacle_Destroy2>();
        (tentacle.parent, tentacle.animator) = (root, root.Get<Animator>()!);
        return root;
    }
}
