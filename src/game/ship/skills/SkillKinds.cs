/*
 * Registers the templates for the dome and the drone squad. Register hands one builder for each to
 * Templates, and both builders start from Root, which adds the parts that they share.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>What the drones' skills bring into the field: the dome, and the squad of laser drones.</summary>
static class SkillKinds
{
    const int Dome = 99001, Squad = 99004, MostDrones = 8;
    const float DomeRadius = 1.9f, ShieldArtRadius = 1.22f, BeamSize = 0.9f;

    static readonly Color glow = Color.Hex("5CE3FF");

    [Registers]
    static void Register()
    {
        // The id given here must equal the one that the builder passes to Root for its ObjectPool.
        Templates.Add(Dome, BuildDome);
        Templates.Add(Squad, BuildSquad);
    }

    static SceneObject BuildDome()
    {
        var root = Root(Dome, "Dome");
        root.Add<CircleCollider>().Radius = DomeRadius;
        root.Add<Drone_Skill2_Lv1>().layerMask = Layer.Enemy | Layer.Bullet;
        // The art has a radius of 1.22, so a scale of 1.9 / 1.22, about 1.56, brings it to the
        // edge of the collider. A change of DomeRadius moves both.
        var cells = new SceneObject("cells", root)
        {
            LocalPosition = new Vector3(0, 0, -0.6f),
            Scale = new Vector2(DomeRadius / ShieldArtRadius)
        }.Add<Sprite>();
        (cells.Art, cells.Glow, cells.Color) = (Assets.Get<Art>("effects/shield"), 1, glow.WithAlpha(0.8f));
        return root;
    }

    static SceneObject BuildSquad()
    {
        var root = Root(Squad, "Squad");
        root.Add<Drone_Childs>();
        for (var i = 0; i < MostDrones; i++)
        {
            var drone = new SceneObject("drone " + i, root);
            drone.Add<SortGroup>();
            var turn = drone.Add<Drone_AutoRotate>();
            // Each drone gets a rig of its own, whose nodes "turning" and "laser" must exist: one
            // is what Drone_AutoRotate turns, the other carries the beam.
            var rig = Rigs.Build("squad", drone);
            turn.parentRotate = rig.Node("turning");
            DroneKinds.AddBeam(rig.Node("laser"), BeamSize);
        }
        return root;
    }

    static SceneObject Root(int id, string name)
    {
        var root = new SceneObject(name) { Layer = Layer.Default };
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Effect>();
        return root;
    }
}
