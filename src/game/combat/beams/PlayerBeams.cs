using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The overdrive beams of the ship, wider by level.</summary>
static class PlayerBeams
{
    const int Levels = 7;

    [Registers]
    static void Register()
    {
        for (var level = 1; level <= Levels; level++)
        {
            var size = 3 + 0.6f * level;
            Templates.Add("Prefabs/PlayerSkills/PlasmaBeamLv" + level, () => Build(size));
        }
    }

    static SceneObject Build(float size)
    {
        var root = new SceneObject("PlasmaBeam");
        // A beam at angle 0 points to the right.
        var beam = new SceneObject("beam", root) { LocalAngle = 90, LocalPosition = new Vector3(0, 0.9f, 0) }.Add<Beam>();
        beam.layerMask = Layer.Enemy;
        beam.beamSize = size;
        return root;
    }
}
