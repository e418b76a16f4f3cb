/*
 * Stays unarmed until Enemy_Movement reports the end of its path, then turns to the ship and
 * shoots. A timer started in OnEnable calls Leave after timeLeave seconds, wherever the helicopter
 * is by then. Leave disarms it, stops the path and hands over to FlyAway, which destroys it at the
 * side.
 */
using Quorvane.Combat;

namespace Quorvane.Enemies;

/// <summary>Hovers at the end of its path and shoots at the ship; after a while it turns away and leaves sideways.</summary>
public sealed class Enemy_Helicopter : Component
{
    const float Side = 10, Growth = 0.25f;

    public Enemy_LookAtPlayer rotateScript = null!;
    public Gun_Attack? attackScript;
    public float timeLeave = 20;

    bool leave;

    public override void OnCreate() => Get<Enemy_Movement>()!.moveEndedEvent += OnMoveEnded;

    public override void OnEnable()
    {
        SetArmed(false);
        leave = false;
        Delay(nameof(Leave), timeLeave);
    }

    public override void OnDisable()
    {
        CancelDelayed(nameof(Leave));
        StopRoutines();
    }

    public void OnMoveEnded()
    {
        // A path end reported after Leave must not arm it again.
        if (!leave)
            SetArmed(true);
    }

    void SetArmed(bool armed)
    {
        rotateScript.Enabled = armed;
        if (attackScript != null)
            attackScript.Enabled = armed;
    }

    void Leave()
    {
        leave = true;
        rotateScript.LerpToDefault();
        if (attackScript != null)
            attackScript.Enabled = false;
        Get<Enemy_Movement>()!.StopMove();
        StartRoutine(FlyAway());
    }

    IEnumerable<Wait> FlyAway()
    {
        // Exactly at X 0 it goes left, to -10.
        var goal = Position with { X = Position.X > 0 ? Side : -Side };
        for (var speed = 1f; !Maths.Same(Position, goal);)
        {
            Position = Maths.MoveTowards(Position, goal, speed * Time.Delta);
            // Grows per unpaused frame: 1, 1.25, 1.5 and so on.
            if (Time.Scale > 0)
                speed += Growth;
            yield return Wait.Frame;
        }
        Get<Enemy_Destroy>()!.Destroy(DestroyType.WhenDone);
    }
}
