/*
 * Ties a boss fight to animation clips: Appear gives each clip event a gun, a slash or the sword
 * volley to work, then plays the entrance. OnAppeared starts Open, which waits for that clip
 * before it sets the source of the hit points. The first OnGunDie switches the guns off, takes
 * back the swords and triggers the clip Die, while animEvents.die leads to Defeat. Slashes are
 * launched here, but take their target layer from the SwordVolley.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.First;

/// <summary>The small sword bearer. It breaks out of a platform before the warning comes, and from then on its clips lead the fight.</summary>
public sealed class Boss6_Mini_Director : BossDirector
{
    const int Slash = 80166;
    const float SlashSide = 3.25f, SlashSpeed = 20, SlashLife = 10, Down = -180;

    [Plays("Appear", ends: nameof(BossClips.OnAnimationEndedEvent)), Plays("Die", ends: nameof(Boss6_Mini_AnimationEvents.Pool))]
    public Animator animatorParent = null!;
    public Boss6_Mini_AnimationEvents animEvents = null!;
    public SwordVolley swords = null!;

    /// <summary>The guns in its right fist and in its chest.</summary>
    public SceneObject gun1Right = null!, gun2C = null!;

    /// <summary>Slashes start at its height.</summary>
    public SceneObject gun1LeftPoint = null!;

    /// <summary>Before the run makes it stronger.</summary>
    public float slashDamage = 500;

    readonly Damager slashDamager = new();
    Wait entrance;

    protected override bool HasFixedTrack => false;
    protected override float Prelude => 5;

    public override void Appear(Action appeared)
    {
        // Handlers are set before Play, so that no event of the clip goes by unheard, and assigned
        // rather than added, so that a repeated Appear can't double a shot.
        animEvents.die = Defeat;
        animEvents.onAttack1RightStartEvent = () => gun1Right.SetActive(true);
        animEvents.onAttack1RightStopEvent = () => gun1Right.SetActive(false);
        animEvents.onAttack1Left1Event = () => ShootSlash(-SlashSide);
        animEvents.onAttack1Left2Event = () => ShootSlash(SlashSide);
        animEvents.onAttack2CStartEvent = () => gun2C.SetActive(true);
        animEvents.onAttack2CStopEvent = () => gun2C.SetActive(false);
        animEvents.onAttack3Event = () => swords.Begin();
        // Open waits for this later; it is set before base.Appear so that it is there however soon
        // OnAppeared comes.
        entrance = animEvents.Play("Appear");
        base.Appear(appeared);
    }

    public override void OnGunDie(SceneObject part)
    {
        CountDeath();
        OpenHitBoxes(false);
        // Only a call that finds countTurn at 0 goes on; later deaths are still counted, but don't
        // trigger Die again.
        if (countTurn++ > 0)
            return;
        gun1Right.SetActive(false);
        gun2C.SetActive(false);
        swords.Revoke();
        animatorParent.Trigger("Die");
    }

    protected override void OnAppeared() => StartRoutine(Open());

    protected override void OnDefeat()
    {
        VibrateCamera.ActionVibrateStatic(30, 0.3f);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        PayAndStay();
    }

    IEnumerable<Wait> Open()
    {
        yield return entrance;
        SetHpSource(0);
    }

    void ShootSlash(float x)
    {
        // The x is used as it stands, -3.25 or 3.25, and isn't added to the boss's position; only
        // the height follows gun1LeftPoint.
        AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot16);
        Shots.Launch(Slash, new Vector3(x, gun1LeftPoint.Position.Y, GameLayer.layerBullet), Down, null, BulletForceType.Enemy, null, swords.playerLayer,
            SlashSpeed, SlashLife, OnBulletNormalCollided, null, false);
    }

    void OnBulletNormalCollided(SceneObject target, Vector3 place)
    {
        // Worked out at the moment of the hit, so one damager serves every slash in flight.
        slashDamager.damage = Enemy_Get_Datas.GetDamagePowered(slashDamage);
        Hits.Hurt(target, slashDamager);
    }
}
