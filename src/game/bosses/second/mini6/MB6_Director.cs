using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The core in its ring of slots. It circles out of reach while its children feed a black hole and guard it;
/// when the hole has collapsed it lies open, and throws the darts of its ring at the ship.
/// </summary>
public sealed class MB6_Director : BossEntrance
{
    const float FlightSpeed = 3, ChildSpeed = 18, Growth = 1, SecondControllerDelay = 0.75f, ChargePause = 4;
    static readonly Vector3 anchor = new(0, 0, 5);

    public Enemy_Movement moveScript = null!;
    public Trellmark path = null!;

    /// <summary>The children that feed the hole, those that guard it, and where each goes.</summary>
    [Needs(2)] public SceneObject[] allChildBuff = [], childBuffPoints = [], allChildAttack = [], childAttackPoints = [];
    public MB6_ChildDirector[] laserBuff = [];

    /// <summary>What grows of the hole, what lives of it, and where it is hit.</summary>
    public SceneObject blackHole = null!, blackHoldObject = null!;
    public Collider blackHoldCol = null!;
    public Gun_Attack[] allClass1Guns = [];

    /// <summary>They fight for as long as the hole lives. Those that are not there from the start come with the guns.</summary>
    public MB6_ChildDirector[] allChildAttackPlayer = [];
    public Collider mainCol = null!;

    /// <summary>Holds the hole and its children, and stays where it is while the core flies.</summary>
    public SceneObject parentAlls = null!;
    public SceneObject gunSine = null!;

    /// <summary>Its children are the slots, and the first child of each is a dart.</summary>
    public SceneObject parentChildDfPoints = null!;
    public MB6_ChildDirector[] allChildDirector = [];

    /// <summary>The slot that each of the two controllers has sent last.</summary>
    public readonly int[] listIndexOld = [-1, -1];

    readonly List<int> lowSlots = [];
    Routine phaseOne;

    public override void OnStart()
    {
        parentAlls.SetParent(null);
        parentAlls.Position = anchor;
    }

    public void OnBlackHoldDestroyed()
    {
        // It may die before its guards have come.
        phaseOne.Stop();
        foreach (var child in laserBuff)
            child.ActiveLine(false);
        ArmClass1(false);
        Shatter(allChildAttackPlayer);
        mainCol.Enabled = true;
        gunSine.SetActive(true);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(40, 0.15f);
        StartRoutine(CallChild2());
    }

    public void OnDie()
    {
        mainCol.Enabled = false;
        gunSine.SetActive(false);
        StopRoutines();
        Shatter(allChildDirector);
        Shatter(laserBuff);
        parentChildDfPoints.SetActive(false);
        parentAlls.SetActive(false);
    }

    protected override void OnAppeared()
    {
        Get<IAlive>()!.SetDieCallback(_ => OnDie());
        phaseOne = StartRoutine(CallChilds());
    }

    IEnumerable<Wait> CallChilds()
    {
        foreach (var wait in FlyTo(path, FlightSpeed))
            yield return wait;
        moveScript.SetPathFollower(path);

        blackHoldObject.Get<IAlive>()!.SetDieCallback(_ => OnBlackHoldDestroyed());
        yield return Send(allChildBuff, childBuffPoints);
        foreach (var child in laserBuff)
            child.ActiveLine(true);
        foreach (var wait in Moves.Grow(blackHole, 1, Growth))
            yield return wait;
        blackHoldCol.Enabled = true;
        yield return Send(allChildAttack, childAttackPoints);
        ArmClass1(true);
        foreach (var child in allChildAttackPlayer)
            child.SetActive(true);
    }

    IEnumerable<Wait> CallChild2()
    {
        parentChildDfPoints.SetActive(true);
        allChildDirector = new MB6_ChildDirector[parentChildDfPoints.ChildCount];
        for (var slot = 0; slot < allChildDirector.Length; slot++)
            (allChildDirector[slot] = parentChildDfPoints.Child(slot).Child(0).Get<MB6_ChildDirector>()!).StopAttackPlayer(null);
        StartRoutine(ControlChildAttack(0));
        yield return Wait.Seconds(SecondControllerDelay);
        StartRoutine(ControlChildAttack(1));
    }

    IEnumerable<Wait> ControlChildAttack(int index)
    {
        while (true)
        {
            lowSlots.Clear();
            for (var slot = 0; slot < allChildDirector.Length; slot++)
                if (parentChildDfPoints.Child(slot).Position.Y < parentChildDfPoints.Position.Y)
                    lowSlots.Add(slot);
            if (lowSlots.Count == 0)
            {
                yield return Wait.Frame;
                continue;
            }
            // Neither its own last choice nor that of the other, as long as one is left.
            for (var i = 0; i < listIndexOld.Length && lowSlots.Count > 1; i++)
                lowSlots.Remove(listIndexOld[(index + i) % listIndexOld.Length]);
            listIndexOld[index] = lowSlots[Chance.Range(0, lowSlots.Count)];
            allChildDirector[listIndexOld[index]].StartAttackPlayer();
            yield return Wait.Seconds(ChargePause);
        }
    }

    Wait Send(SceneObject[] children, SceneObject[] points)
    {
        var flying = children.Length;
        for (var i = 0; i < children.Length; i++)
            StartRoutine(Moves.Beside(children[i], points[i], ChildSpeed, 0, () => flying--));
        return Wait.Until(() => flying == 0);
    }

    void ArmClass1(bool on)
    {
        foreach (var gun in allClass1Guns)
            gun.Enabled = on;
    }

    static void Shatter(MB6_ChildDirector[] children)
    {
        foreach (var child in children)
        {
            child.OnDie();
            Debris.Throw(child.Object.Child(0));
            child.SetActive(false);
        }
    }
}
