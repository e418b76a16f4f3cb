using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>A child of the core in the ring. It may hold a laser, and it may charge at the ship: when it is told to, or over and over by itself.</summary>
public sealed class MB6_ChildDirector : Enemy_Appear
{
    const float ChargeSpeed = 18, ReturnSpeed = 26, AimTime = 1, RestTime = 0.15f;

    /// <summary>What its flights move; without one itself. Its first child is its picture.</summary>
    public SceneObject? moveParent;
    public Enemy_LookAtPlayer? lookatPlayer;

    /// <summary>Whether it charges by itself, and where it then returns to.</summary>
    public bool move;
    public Vector3 defaultPos = new(0, 5, 0);

    /// <summary>Its slot.</summary>
    public SceneObject? parentDF;
    public LinkLaser? line;
    public SceneObject[] allPosLine = [];

    /// <summary>Shows the way of a charge.</summary>
    public WarningLine? lane;

    Routine attackCoroutine;

    SceneObject Moved => moveParent ?? Object;

    public override void Appear(Action appeared)
    {
        appeared();
        if (move)
            attackCoroutine = StartRoutine(Hunt());
    }

    public void ActiveLine(bool active)
    {
        if (line == null)
            return;
        if (active)
            line.points = Array.ConvertAll(allPosLine, point => point.Position);
        line.SetActive(active);
    }

    public void StartAttackPlayer() => Begin(Charge());

    /// <summary>Takes its parent for its slot, and flies there.</summary>
    public void StopAttackPlayer(Action? callback)
    {
        parentDF = Object.Parent;
        Begin(GoHome(ChargeSpeed, callback));
    }

    public void OnDie() => StopRoutines();

    void Begin(IEnumerable<Wait> flight)
    {
        attackCoroutine.Stop();
        Object.SetParent(null);
        attackCoroutine = StartRoutine(flight);
    }

    IEnumerable<Wait> Hunt()
    {
        // A spawner places the boss only after it has switched it on.
        yield return Wait.FrameEnd;
        defaultPos = Object.Child(0).Position;
        while (true)
        {
            lookatPlayer!.StartTarget();
            for (var age = 0f; age < AimTime; age += Time.Delta)
            {
                ShowLane(ShipPlace, WarningLine.Pulse(age));
                yield return Wait.Frame;
            }
            lookatPlayer.StopTarget();
            foreach (var wait in Strike())
                yield return wait;
            foreach (var wait in Moves.To(Moved, defaultPos.XY(), ReturnSpeed))
                yield return wait;
        }
    }

    IEnumerable<Wait> Charge()
    {
        defaultPos = Object.Child(0).Position;
        foreach (var wait in Strike())
            yield return wait;
        yield return Wait.Seconds(RestTime);
        foreach (var wait in GoHome(ReturnSpeed, null))
            yield return wait;
    }

    IEnumerable<Wait> Strike()
    {
        var goal = ShipPlace;
        Moved.Angle = Maths.AngleOf(goal - Moved.Position.XY()) + 90;
        AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot20);
        foreach (var wait in Moves.To(Moved, goal, ChargeSpeed))
        {
            ShowLane(goal, 1);
            yield return wait;
        }
        ShowLane(goal, 0);
    }

    IEnumerable<Wait> GoHome(float speed, Action? arrived)
    {
        foreach (var wait in Moves.After(Moved, parentDF!, speed))
            yield return wait;
        Object.SetParent(parentDF);
        (LocalPosition, LocalAngle) = (Vector3.Zero, 0);
        arrived?.Invoke();
    }

    Vector2 ShipPlace => (Exists(GP_Datas.Instance.player) ? GP_Datas.Instance.player!.Position : Moved.Position).XY();

    void ShowLane(Vector2 to, float strength) => lane?.PointAt(to, strength);
}
