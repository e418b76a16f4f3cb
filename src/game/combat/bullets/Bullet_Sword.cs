/*
 * Switches between rest and flight through stop, the collider and the aiming component. OnEnable
 * turns all three to rest and SwordCheck starts the aiming. SwordLaunch only triggers the
 * animation; the blade leaves in SwordShoot.
 */
using Quorvane.Enemies;

namespace Quorvane.Combat;

/// <summary>Hangs harmless in the air, turns to the ship, and flies ever faster once it is launched.</summary>
public sealed class Bullet_Sword : Bullet_SpeedUp, IBulletSword
{
    public Enemy_LookAtPlayer? lookatPlayer;
    [Plays("Launch", ends: nameof(SwordShoot))] public Animator? animator;
    public Collider? col2d;

    public Bullet_Sword() => delta = 20;

    public override void OnEnable()
    {
        stop = true;
        Arm(false);
        Aim(false);
    }

    public void SwordLaunch() => animator?.Trigger("Launch");
    public void SwordRevoke() => PoolBullet();

    void SwordCheck() => Aim(true);

    void SwordShoot()
    {
        // Aiming ends first, so that nothing turns the blade away from the angle that Head
        // receives.
        Aim(false);
        Head(Angle);
        Arm(true);
        stop = false;
    }

    void Aim(bool on)
    {
        if (lookatPlayer != null)
            lookatPlayer.Enabled = on;
    }

    void Arm(bool on)
    {
        if (col2d != null)
            col2d.Enabled = on;
    }
}
