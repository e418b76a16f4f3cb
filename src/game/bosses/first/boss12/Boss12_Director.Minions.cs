/*
 * Runs the two groups of minions for the director: rockets bring the first four to their marks,
 * and CallChilds brings the later four in from the sides. A minion keeps its slot in allChilds or
 * allLastChilds until it dies, when the slot turns null and the control loops pass over it. The
 * MoveTo routines report through the shared counter arrived, on which the loop that started them
 * waits. EndTurn, Attack3 and Die end it all through StopMoves, DropChilds and StopLastChilds.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

// The armour that fights along: it lands with rockets in the second phase and flies in during the third.
// Four stand in four places and attack in pairs, by turns.
public sealed partial class Boss12_Director
{
    const int Rocket = 80148, Explosion = 91009, Dismissal = 91003;
    const float RocketSpeed = 10, RocketLife = 5, SwapSpeed = 6, EntrySpeed = 12;

    /// <summary>
    /// The index is the slot. Slots 0 and 2 attack together, then 1 and 3, so a landed pair mixes
    /// both ids while a called pair shares one.
    /// </summary>
    static readonly int[] landed = [90047, 90048, 90048, 90047], called = [90050, 90051, 90050, 90051];

    /// <summary>Where the rockets start, and the marks on which they land.</summary>
    [Needs(4)] public SceneObject[] pointRockets = [], pointTargets = [];

    /// <summary>The places of the last four, and where they come from.</summary>
    [Needs(4)] public SceneObject[] pointChilds = [];
    public SceneObject pointChildStartLeft = null!, pointChildStartRight = null!;

    /// <summary>Those that live, by their place.</summary>
    public readonly SceneObject?[] allChilds = new SceneObject?[4], allLastChilds = new SceneObject?[4];
    public int countChilds;

    /// <summary>Those that landed on the ship. They only stand there, for as long as the others fight.</summary>
    readonly List<SceneObject> strays = [];
    readonly Damager rocketDamager = new();
    readonly Routine[] listMoveCoroutine = new Routine[4];
    Routine controlChild, controlLastChilds;
    int arrived;

    void LaunchRockets()
    {
        for (var i = 0; i < pointRockets.Length; i++)
        {
            var from = pointRockets[i];
            pointTargets[i].SetActive(true);
            Shots.Launch(Rocket, from, from.Angle, null, BulletForceType.Enemy, pointTargets[i], targetLayer, RocketSpeed, RocketLife, OnRocketCollided, null);
        }
        AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot19);
        StartRoutine(HideMarks());
    }

    // A rocket that was shot down leaves its mark behind.
    IEnumerable<Wait> HideMarks()
    {
        yield return Wait.Seconds(RocketLife);
        Switch(pointTargets, false);
    }

    /// <summary>
    /// The target is either one of the marks or the ship. For the ship IndexOf gives -1, and the
    /// minion becomes a stray with the id landed[1].
    /// </summary>
    void OnRocketCollided(SceneObject target, Vector3 place)
    {
        var slot = Array.IndexOf(pointTargets, target);
        rocketDamager.damage = Enemy_Get_Datas.GetDamagePowered(dmgBltIdAttack6);
        Hits.Hurt(target, rocketDamager);
        // Counted before the checks below, so that a hit on the ship, or one that brings no
        // minion, still counts towards the four that ControlChilds waits for.
        countChilds++;
        // The second phase may be over before the last rocket lands.
        if (countTurn != 1 || Bring(slot < 0 ? landed[1] : landed[slot], target.Position) is not { } minion)
            return;
        if (slot < 0)
        {
            strays.Add(minion);
            return;
        }
        allChilds[slot] = minion;
        target.SetActive(false);
    }

    /// <summary>
    /// Gives null when the pool has nothing for the id. The callback is set on each call, since
    /// OnChildDied is what empties the slot later.
    /// </summary>
    SceneObject? Bring(int id, Vector3 at)
    {
        if (PoolingManager.GetObject(id, at with { Z = GameLayer.layerEnemy }) is not { } minion)
            return null;
        minion.SetActive(true);
        minion.Get<IAlive>()!.SetDieCallback(OnChildDied);
        return minion;
    }

    /// <summary>
    /// The lists are searched because the callback knows the minion but not its slot. A minion that
    /// is in none of them changes nothing.
    /// </summary>
    void OnChildDied(SceneObject minion)
    {
        Effects.Show(Explosion, minion.Position - new Vector3(0, 0, 0.5f));
        strays.Remove(minion);
        foreach (var all in (SceneObject?[][])[allChilds, allLastChilds])
            if (Array.IndexOf(all, minion) is >= 0 and var slot)
                all[slot] = null;
    }

    IEnumerable<Wait> ControlChilds()
    {
        while (countChilds < allChilds.Length)
            yield return Wait.Frame;
        yield return Wait.Seconds(2);
        for (var turn = 1; ; turn = 1 - turn)
        {
            Command(allChilds, turn, true);
            yield return Wait.Seconds(3);
            Command(allChilds, turn, false);
            // Those whose turn comes move to the places in front.
            StopMoves();
            // Odd marks go to the pair that attacks next, even marks to the pair that has just
            // finished. After turn 1, the minions of slots 0, 1, 2, 3 go to marks 1, 0, 3, 2;
            // after turn 0 they go to marks 0, 1, 2, 3. The slots themselves stay as they are, so
            // Command still finds the same pairs.
            var (front, back, moving) = (1, 0, 0);
            for (var i = 0; i < allChilds.Length; i++)
            {
                var place = i % 2 != turn ? front : back;
                if (i % 2 != turn)
                    front += 2;
                else
                    back += 2;
                // Empty slots start no move and are not counted, so the wait below is for living
                // minions alone. The marks are switched off by now, but their positions still
                // serve.
                if (allChilds[i] is { } minion)
                    listMoveCoroutine[moving++] = StartRoutine(MoveTo(minion, pointTargets[place].Position, SwapSpeed));
            }
            arrived = 0;
            while (arrived < moving)
                yield return Wait.Frame;
            yield return Wait.Seconds(2);
        }
    }

    /// <summary>
    /// The control routine is stopped first, so that it gives no more commands to minions that are
    /// being withdrawn. No effect is shown here, unlike in Dismiss.
    /// </summary>
    void DropChilds()
    {
        controlChild.Stop();
        Switch(pointTargets, false);
        foreach (var minion in (IEnumerable<SceneObject?>)[.. allChilds, .. strays])
            Withdraw(minion);
        Array.Clear(allChilds);
        strays.Clear();
    }

    void CallLastChilds() => Restart(ref controlLastChilds, CallChilds());

    IEnumerable<Wait> CallChilds()
    {
        arrived = 0;
        for (var i = 0; i < allLastChilds.Length; i++)
        {
            // Slots 0 and 1 enter from the left, 2 and 3 from the right. These moves are not kept
            // in listMoveCoroutine, so StopMoves does not reach them; they end by themselves in
            // MoveTo.
            allLastChilds[i] = Bring(called[i], (i < 2 ? pointChildStartLeft : pointChildStartRight).Position);
            if (allLastChilds[i] is { } minion)
                StartRoutine(MoveTo(minion, pointChilds[i].Position, EntrySpeed));
        }
        while (arrived < allLastChilds.Length)
            yield return Wait.Frame;
        yield return Wait.Seconds(1);
        for (var turn = 1; ; turn = 1 - turn)
        {
            Command(allLastChilds, turn, true);
            yield return Wait.Seconds(3.25f);
            Command(allLastChilds, turn, false);
            yield return Wait.Seconds(1);
        }
    }

    void StopLastChilds()
    {
        controlLastChilds.Stop();
        foreach (var minion in allLastChilds)
            Dismiss(minion);
        Array.Clear(allLastChilds);
    }

    /// <summary>
    /// Keeps an old move from pulling at a minion that is about to get a new one. A stopped move
    /// does not add to arrived.
    /// </summary>
    void StopMoves()
    {
        foreach (var move in listMoveCoroutine)
            move.Stop();
    }

    /// <summary>
    /// Ends on the exact target or as soon as the minion leaves the tree. Both count as an arrival,
    /// so a minion that dies on its way does not hold up the others. Only X and Y move; the depth
    /// is kept.
    /// </summary>
    IEnumerable<Wait> MoveTo(SceneObject objMove, Vector3 targetPos, float spd)
    {
        var target = targetPos.XY();
        while (objMove.ActiveInTree && objMove.Position.XY() != target)
        {
            objMove.Position = Maths.MoveTowards(objMove.Position.XY(), target, spd * Time.Delta).WithZ(objMove.Position.Z);
            yield return Wait.Frame;
        }
        arrived++;
    }

    /// <summary>
    /// Turn 0 reaches slots 0 and 2, turn 1 slots 1 and 3. The else belongs to the inner test of
    /// attacks, so an empty slot gets no call at all.
    /// </summary>
    static void Command(SceneObject?[] minions, int turn, bool attacks)
    {
        for (var i = turn; i < minions.Length; i += 2)
            if (minions[i]?.Get<Wukong_Child1>() is { } minion)
                if (attacks)
                    minion.StartAttack();
                else
                    minion.StopAttack();
    }

    /// <summary>
    /// Minions that are null or already inactive are passed over, so neither a second effect nor a
    /// second return to the pool comes from here.
    /// </summary>
    static void Dismiss(SceneObject? minion)
    {
        if (minion is not { ActiveInTree: true })
            return;
        Effects.Show(Dismissal, minion.Position - new Vector3(0, 0, 0.5f));
        Withdraw(minion);
    }

    // Its next life must not hear of this one's end.
    static void Withdraw(SceneObject? minion) => minion?.Get<Enemy_Destroy>()!.Pool();
}
