using Quorvane.Ship;

namespace Quorvane.Hangar;

/// <summary>Lets the ship of a preview sway about its place and fire from time to time, in real time.</summary>
public sealed class PlanePreviewMove : Component
{
    /// <summary>Multiplies the pace of the swaying.</summary>
    public float intensitySpeed = 1;

    Animator? skeletonAnimation;
    Player_Attack? player_Attack;
    Vector3 root;
    float t, speed;
    bool isMove;
    Routine firing;

    public override void OnCreate()
    {
        player_Attack = GetInChildren<Player_Attack>();
        skeletonAnimation = GetInChildren<Animator>();
        root = LocalPosition;
    }

    public override void OnEnable()
    {
        StopRoutines();
        StartRoutine(Wander());
        Attack(false);
        firing = StartRoutine(Fire(Chance.Range(3f, 5f)));
    }

    public override void OnFrame()
    {
        if (!isMove)
            return;
        LocalPosition = root + new Vector3(MathF.Cos(2 * t), 2 * MathF.Sin(t), 0);
        t += speed * intensitySpeed * Time.RealDelta;
    }

    /// <summary>Fires with the weapon of a rank and shows it off.</summary>
    public void ShowRank(int rank)
    {
        // A window that opens makes the main cannon wait, and a new rank ends that wait: so the window comes first.
        // A pulse weapon opens it by itself with the rank.
        if (player_Attack is not PulseWeapon)
            Attack(true);
        player_Attack?.SetPlayerRank(rank);
        firing.Stop();
        firing = StartRoutine(EndWindow());
        skeletonAnimation?.Set(0, "Show");
        skeletonAnimation?.Queue(0, "Idle2", true, 0.667f);
    }

    void Move(bool move)
    {
        isMove = move;
        speed = Chance.Range(0.2f, 0.5f) * (Chance.Range(0, 2) == 0 ? 1 : -1);
    }

    void Attack(bool attack)
    {
        if (player_Attack == null)
            return;
        if (attack)
        {
            player_Attack.StartAttack(false);
            return;
        }
        player_Attack.StopAttack();
        // A silent weapon doesn't watch how long its super power lasts.
        player_Attack.EndSuperPower();
    }

    IEnumerable<Wait> Wander()
    {
        while (true)
        {
            Move(true);
            yield return Wait.RealSeconds(Chance.Range(3f, 8f));
            Move(false);
            yield return Wait.RealSeconds(Chance.Range(3f, 8f));
        }
    }

    IEnumerable<Wait> Fire(float after)
    {
        yield return Wait.RealSeconds(after);
        Attack(true);
        firing = StartRoutine(EndWindow());
    }

    IEnumerable<Wait> EndWindow()
    {
        yield return Wait.RealSeconds(Chance.Range(1.5f, 3f));
        Attack(false);
        firing = StartRoutine(Fire(Chance.Range(8f, 15f)));
    }
}
