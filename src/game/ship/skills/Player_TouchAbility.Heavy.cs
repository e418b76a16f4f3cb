/*
 * Grows and launches the plasma ball and the bomb of a charge. StartSkill sets the level,
 * OnPhysics calls GrowHeavy once the shortest charge is reached, and BurstSkill calls LaunchHeavy.
 * Size and damage come from the shared duration, which Stop leaves as it is for the launch.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

// Two further levels of the charge, which no key starts: a ball of plasma, and a bomb that flies to the middle. Both grow while they are held.
public sealed partial class Player_TouchAbility
{
    public const int RocketLevel = 2, PlasmaLevel = 3, BombLevel = 4;

    const int PlasmaBall = 80004, Bomb = 80006, BombFlash = 91000, BombWave = 99000;
    const float startScale = 0.5f, maxScale = 2, Growth = 15, speedPlasma = 10, lifetimePlasma = 15, plasmaDamage = 2000;
    const float BombSpeed = 10, BombLife = 2, BombDamage = 1000, WaveScale = 2.5f;

    /// <summary>What grows on the ship.</summary>
    public SceneObject bltEnergy = null!, empBomb = null!;

    /// <summary>
    /// With a full charge of 3 seconds, 1.5 seconds give 0.5 + 1.5 * 1.5 / 3 = 1.25.
    /// </summary>
    float PlasmaScale => startScale + duration * (maxScale - startScale) / Full;
    float BombScale => duration - ShortestCharge;

    void GrowHeavy()
    {
        var held = crtLevel == PlasmaLevel ? bltEnergy : empBomb;
        // A hidden ball still has the size of its last charge, so growth begins at 0 and closes
        // part of the gap in each step.
        var size = crtLevel == PlasmaLevel ? Maths.Lerp(held.ActiveSelf ? held.Scale.X : 0, PlasmaScale, Growth * Time.Delta) : BombScale;
        held.Scale = new Vector2(size);
        held.SetActive(true);
    }

    void LaunchHeavy()
    {
        var isPlasma = crtLevel == PlasmaLevel;
        var (start, size) = isPlasma ? (bltEnergy.Position, PlasmaScale) : (empBomb.Position, BombScale);
        // Two seconds give 4000 for the ball and 2000 for the bomb. Each shot has its own Damager,
        // since rocket hits overwrite the shared one.
        var charged = new Damager(duration * (isPlasma ? plasmaDamage : BombDamage));
        // The ball flies at angle 0, the bomb from its start towards the origin.
        var shot = Shots.Launch(isPlasma ? PlasmaBall : Bomb, start with { Z = GameLayer.layerBullet }, isPlasma ? 0 : Maths.AngleOf(-start.XY()) - 90, null,
            BulletForceType.Ally, null, targetLayer, isPlasma ? speedPlasma : BombSpeed, isPlasma ? lifetimePlasma : BombLife,
            (hit, _) => Hits.Hurt(hit, charged), isPlasma ? null : (_, at) => Detonate(at, size), false);
        shot?.Scale = new Vector2(size);
        // The trail grows with the charge up to 0.5, reached at 3 seconds.
        shot?.Get<Trail>()?.Life = MathF.Min(duration / 6, 0.5f);
    }

    /// <summary>
    /// The size is the one taken at launch, because a new charge may have changed duration by now.
    /// </summary>
    static void Detonate(Vector3 at, float size)
    {
        Effects.Show(BombFlash, at)?.Scale = new Vector2(size);
        Effects.Show(BombWave, at)?.Scale = new Vector2(WaveScale * size);
    }
}
