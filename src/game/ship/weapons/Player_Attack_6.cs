using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>A saw that trails the ship and cuts whatever it touches; its main cannon lets smaller ones go hunting.</summary>
public sealed class Player_Attack_6 : Player_Attack
{
    const int HunterId = 88007;
    const float MostLag = 0.5f, SmallSize = 0.8f, GrowSpeed = 4, ShrinkSpeed = 18, FullSpin = 600, SpinStep = 20, HunterPause = 0.2f;

    /// <summary>The saw, which moves by itself.</summary>
    public SceneObject sawParent = null!;
    public Sprite sawRenderer = null!;

    /// <summary>Its drawings, the second for super power.</summary>
    public Art?[] sawSprites = [];
    public Saw_Physics sawPhysics = null!;
    public float speedSawLerp = 28;

    float speedRotate, size = SmallSize;
    Vector2 estimatePosition;
    Action<SceneObject>? onHunterHit;

    protected override bool IsMelee => true;

    public override void OnCreate()
    {
        base.OnCreate();
        sawPhysics.onCollision = OnCollision;
        onHunterHit = OnMainBltCollision;
    }

    public override void OnEnable()
    {
        base.OnEnable();
        estimatePosition = Position.XY();
        if (demo)
            SawAppear();
    }

    public override void OnDisable() => sawParent.SetActive(false);

    public override void OnPhysics()
    {
        if (!MayFire())
            return;
        if (MainCannonDue())
            MainCannonAttack();
        if (isSuper)
            CheckResetSuperPowerUp();
    }

    // It follows its own last place, not the ship it hangs on, so that it lags behind.
    public override void OnFrame()
    {
        var ship = Position.XY();
        var lag = new Vector2(MostLag);
        estimatePosition = Vector2.Clamp(Maths.Lerp(estimatePosition, ship, speedSawLerp * Time.Delta), ship - lag, ship + lag);
        sawParent.Position = estimatePosition.WithZ(sawParent.Position.Z);
        speedRotate = Maths.MoveTowards(speedRotate, stopAttack ? 0 : FullSpin, stopAttack ? FullSpin : SpinStep);
        sawParent.LocalAngle = (sawParent.LocalAngle + speedRotate * Time.Delta) % 360;
        sawParent.Scale = new Vector2(Maths.MoveTowards(sawParent.Scale.X, stopAttack ? SmallSize : size, (stopAttack ? ShrinkSpeed : GrowSpeed) * Time.Delta));
    }

    public override void StartAttack(bool _isStart)
    {
        if (IsVictory || playerIngameScript is { IsBusy: true })
            return;
        timeToShotMainCannon = _isStart ? 0 : Time.Now + timeRateMainCannon;
        base.ResumeAttack();
        SawAppear();
    }

    // Only the touch charge stops the saw; it cuts on through all other skills.
    public override void SkillOn(bool _touchAbility)
    {
        if (_touchAbility)
            base.SkillOn(true);
    }

    public override void SkillOff(bool _touchAbility)
    {
        if (_touchAbility)
            base.SkillOff(true);
    }

    public override void ResumeAttack()
    {
        if (!IsVictory)
            base.ResumeAttack();
    }

    public override void LevelUp()
    {
        base.LevelUp();
        SetSizeSaw();
    }

    public override void SuperPowerUp()
    {
        base.SuperPowerUp();
        SetSizeSaw();
    }

    protected override void OnResetSuperPowerUp() => SetSizeSaw();

    void SawAppear()
    {
        sawParent.SetActive(true);
        sawParent.Scale = new Vector2(SmallSize);
        speedRotate = 0;
        SetSizeSaw();
    }

    void SetSizeSaw()
    {
        var isSuper = this.isSuper;
        sawPhysics.layerMask = isSuper ? Layer.Enemy | Layer.Bullet : Layer.Enemy;
        sawRenderer.Art = sawSprites[isSuper ? 1 : 0];
        size = (isSuper, demo) switch { (true, true) => 1.5f, (true, false) => 3, (false, true) => 1.2f, _ => MathF.Min(2.3f + 0.1f * Level, 2.8f) };
        size *= 1 + addRangeByDevice / 10;
    }

    void MainCannonAttack()
    {
        for (var i = 0; i < rank - 1; i++)
        {
            if (PoolingManager.GetObject(HunterId, Position with { Z = demo ? Position.Z + 0.1f : GameLayer.layerBullet }) is not { } saw)
                return;
            var teeth = saw.Get<Saw_Physics>()!;
            teeth.onCollision = onHunterHit;
            teeth.layerMask = Layer.Enemy;
            saw.SetActive(true);
            saw.Get<HunterSaw>()!.Hunt(Object, i * HunterPause);
        }
    }

    void OnCollision(SceneObject other)
    {
        if (other.Get<Obj_Collider>()?.GetIDamageable() == null)
            return;
        Effects.Show(Effects.Spark, other.Position - new Vector3(0, 0, 0.4f), Chance.Range(0, 360));
        HitByWing(other);
    }

    void OnMainBltCollision(SceneObject other) => HitByMainCannon(other, 1);
}
