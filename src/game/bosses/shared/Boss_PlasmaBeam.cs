using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>
/// A beam that shows two guide lines first, then opens, burns all that it covers and closes again: over and over by
/// itself, or when its holder says so.
/// </summary>
public sealed class Boss_PlasmaBeam : Component
{
    const float ScaleSpeed = 20, WarningTime = 0.9f, OpenTime = 4, PauseTime = 2;
    const float Narrowest = 0.2f, DrawnWidth = 2.2f, GuideSide = 0.45f;

    /// <summary>In each physics step, before the run makes it stronger.</summary>
    public float damage;

    /// <summary>Whether it fires by itself, and the seconds before it first does.</summary>
    public bool isStart;
    public float timedelay = 1;

    /// <summary>Its scale in the first flash, and when it is open.</summary>
    public float fxScale = 1, maxScale = 8;

    /// <summary>Units a second at which the guide lines of a commanded beam close in.</summary>
    public float spdLine = 1;

    /// <summary>Width of what it burns when it is open, and its length.</summary>
    public Vector2 size = new(0.3f, 20);
    public Layer targetLayer = Layer.Player;

    readonly Damager damager = new();
    BeamLine beam = null!;
    WarningLine line1 = null!, line2 = null!;
    Routine attackCoroutine;
    float scale;
    bool laserActived;

    public override void OnCreate()
    {
        beam = Add<BeamLine>();
        beam.isEnemy = true;
        line1 = AddGuide();
        line2 = AddGuide();
    }

    public override void OnEnable()
    {
        scale = 0;
        laserActived = false;
        ShowGuides(0, 0);
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        if (isStart)
            attackCoroutine = StartRoutine(LaserAttack());
    }

    public void StartAttack() => Begin(Attack());
    public void StopAttack() => Begin(EndAttack());

    public override void OnLate()
    {
        if (laserActived)
            beam.Show(Position, Position + (Way * size.Y).WithZ(), size.X * DrawnWidth * scale / maxScale, false);
        else
            beam.Hide();
    }

    public override void OnPhysics()
    {
        var width = size.X * scale / maxScale;
        if (laserActived && width > Narrowest)
            Hits.HurtOnLine(Position.XY(), Position.XY() + Way * size.Y, width, targetLayer, damager);
    }

    Vector2 Way => Maths.Up(Angle) * (Object.WorldScale.Y > 0 ? 1 : -1);

    void Begin(IEnumerable<Wait> sequence)
    {
        attackCoroutine.Stop();
        attackCoroutine = StartRoutine(sequence);
    }

    IEnumerable<Wait> LaserAttack()
    {
        yield return Wait.Seconds(timedelay);
        while (true)
        {
            foreach (var wait in Attack())
                yield return wait;
            yield return Wait.Seconds(OpenTime);
            foreach (var wait in EndAttack())
                yield return wait;
            yield return Wait.Seconds(PauseTime);
        }
    }

    IEnumerable<Wait> Attack()
    {
        scale = 0;
        laserActived = false;
        // The lines of a beam that fires by itself stand still and pulse; the others meet where it will be.
        var (side, age) = (isStart ? GuideSide : 1, 0f);
        while (isStart ? age < WarningTime : side > 0)
        {
            ShowGuides(side, WarningLine.Pulse(age));
            yield return Wait.Frame;
            age += Time.Delta;
            if (!isStart)
                side = Maths.MoveTowards(side, 0, spdLine * Time.Delta);
        }
        ShowGuides(0, 0);
        laserActived = true;
        foreach (var target in (float[])[fxScale, maxScale])
            while (scale != target)
            {
                scale = Maths.MoveTowards(scale, target, ScaleSpeed * Time.Delta);
                yield return Wait.Frame;
            }
    }

    IEnumerable<Wait> EndAttack()
    {
        ShowGuides(0, 0);
        while (scale != 0)
        {
            scale = Maths.MoveTowards(scale, 0, ScaleSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        laserActived = false;
    }

    void ShowGuides(float side, float strength)
    {
        line1.LocalPosition = new Vector3(-side, 0, 0);
        line2.LocalPosition = new Vector3(side, 0, 0);
        line1.strength = line2.strength = strength;
    }

    WarningLine AddGuide()
    {
        var guide = new SceneObject("guide", Object) { LocalAngle = 90 }.Add<WarningLine>();
        guide.length = size.Y;
        return guide;
    }
}
