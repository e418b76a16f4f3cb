/*
 * Runs the escort ship of a challenge: its health, its bar, its flash when hit, its drift and its
 * end. OnEnable sets health from the challenge level, hooks TakeDamage to the collisions of
 * Ship_Physics and starts Move. Weapon hits arrive at the same TakeDamage through Sub_ShipProtect.
 * When health reaches zero, the ship goes back to the pool and ChallangeFailedEvent is posted.
 */
using Quorvane.Campaign;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The slow freighter that a challenge asks to protect. Its end is the end of the run.</summary>
public sealed class ShipProtect : Component
{
    const int Explosion = 91005, Sign = 90040;
    const float Health = 2000, HealthPerLevel = 0.48f;
    const float From = -18, Place = -5.5f, EntrySpeed = 3, StartWidth = 2;
    const float FlashTime = 0.05f, FlashLevel = 0.5f;

    /// <summary>The filling of the bar; its parent is the bar.</summary>
    public Sprite hpProgressBarRenderer = null!;
    public Vector2 size = new(1, 0.12f);
    public Sprite[] hitableRenderers = [];
    public Ship_Physics physicsScript = null!;
    public float hpCrt, hpMax;

    Routine movingCoroutine;

    public override void OnEnable()
    {
        // Each level adds 48% of the base: level 0 gives 2000, level 5 gives (5 * 0.48 + 1) * 2000
        // = 6800.
        hpMax = hpCrt = (Board_Challange.GetChallangeLevel(0) * HealthPerLevel + 1) * Health;
        SetHpBar(1);
        physicsScript.onHit = TakeDamage;
        // Stopped first, so that two routines can't pull at Position when the ship is enabled
        // again.
        movingCoroutine.Stop();
        movingCoroutine = StartRoutine(Move());
    }

    public void TakeDamage(float damage)
    {
        // Later hits in the same life stop here, so the explosion and the failure come once.
        if (hpCrt <= 0)
            return;
        hpCrt = Math.Clamp(hpCrt - damage, 0, hpMax);
        SetHpBar(hpCrt / hpMax);
        OnHit();
        if (hpCrt > 0)
            return;
        Effects.Show(Explosion, Position);
        AudioManager.PlayOneShot(AllClipName.Sfx_PlayerDestroy);
        PoolingManager.PoolObject(Object);
        this.PostEvent(EventID.ChallangeFailedEvent);
    }

    /// <summary>Shows the bar once something is missing.</summary>
    public void SetHpBar(float amount)
    {
        SmallBar.Show(hpProgressBarRenderer, size, amount);
        hpProgressBarRenderer.Object.Parent!.SetActive(amount is > 0 and < 1);
    }

    public void OnHit()
    {
        SetWhite(FlashLevel);
        // Another hit within the 0.05 seconds starts the flash time anew.
        CancelDelayed(nameof(EndFlash));
        Delay(nameof(EndFlash), FlashTime);
    }

    void EndFlash() => SetWhite(0);

    void SetWhite(float level)
    {
        foreach (var sprite in hitableRenderers)
            sprite.White = level;
    }

    /// <summary>Comes in from below, then drifts: mostly near the middle, now and then far to one side.</summary>
    IEnumerable<Wait> Move()
    {
        Effects.Show(Sign, new Vector3(0, 6, 2));
        var place = new Vector3(Chance.Range(-StartWidth, StartWidth), Place, Position.Z);
        Position = place with { Y = From };
        while (!Maths.Same(Position, place))
        {
            // Covers a share of the remaining way each frame, so the ship slows down as it nears
            // its place.
            Position = Maths.Lerp(Position, place, EntrySpeed * Time.Delta);
            yield return Wait.Frame;
        }

        while (true)
        {
            var isNear = Chance.Range(0, 10) < 7;
            var speed = isNear ? 0.15f : Chance.Range(0.2f, 0.4f);
            // The last factor picks the side: a draw of 0 gives -1, left, and 1 gives 1, right.
            // Height and depth stay.
            place.X = isNear ? Chance.Range(-0.3f, 0.3f) : Chance.Range(1.8f, 3.5f) * (Chance.Range(0, 2) * 2 - 1);
            yield return Wait.Seconds(isNear ? Chance.Range(0.3f, 0.5f) : Chance.Range(0, 0.2f));
            while (!Maths.Same(Position, place))
            {
                Position = Maths.MoveTowards(Position, place, speed * Time.Delta);
                yield return Wait.Frame;
            }
        }
    }
}
