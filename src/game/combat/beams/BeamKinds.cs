/*
 * Hands Templates one builder function for each overdrive level, keyed by path, and one for the
 * falling laser, keyed by pool id.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The overdrive beams of the ship, wider by level, and the laser that falls on some challenges.</summary>
static class BeamKinds
{
    const int Levels = 7, FallingLaser = 90042;
    const float FieldHeight = 20, WarnTime = 1, FallingLaserLife = 4;

    [Registers]
    static void Register()
    {
        for (var level = 1; level <= Levels; level++)
        {
            // Declared inside the loop, so each builder captures its own size: 3.6 at level 1, 7.2
            // at level 7.
            var size = 3 + 0.6f * level;
            Templates.Add("Prefabs/PlayerSkills/PlasmaBeamLv" + level, () => Overdrive(size));
        }
        Templates.Add(FallingLaser, Falling);
    }

    static SceneObject Overdrive(float size)
    {
        var root = new SceneObject("PlasmaBeam");
        // A beam at angle 0 points to the right.
        var beam = new SceneObject("beam", root) { LocalAngle = 90, LocalPosition = new Vector3(0, 0.9f, 0) }.Add<Beam>();
        // No impactCallback is set here; until a holder sets one, the beam stops at nothing and
        // reports nothing.
        beam.layerMask = Layer.Enemy;
        beam.beamSize = size;
        return root;
    }

    /// <summary>
    /// It begins with its pause of 1 second, all of it within the laser's warning time, so the thin
    /// line shows before anything is hurt.
    /// </summary>
    static SceneObject Falling()
    {
        var root = new SceneObject("falling laser");
        root.Add<ObjectPool>().id = FallingLaser;
        root.Add<Sub_Effect>();
        root.Add<Effect_Timer>().SetLifeTime(FallingLaserLife);
        root.Add<SortGroup>().Order = 1;
        var laser = root.Add<Laser>();
        laser.pointA = root;
        // As a child, the end follows the root, 20 units below it.
        laser.pointB = new SceneObject("end", root) { LocalPosition = new Vector3(0, -FieldHeight, 0) };
        (laser.laserActived, laser.timeOff, laser.timeOn, laser.dmg) = (false, WarnTime, FallingLaserLife, 10);
        return root;
    }
}
