namespace Quorvane.Bosses.Second;

/// <summary>The gun platform. It sinks in from above and circles over the field until the last of its guns is gone.</summary>
public sealed class MB3_Director : PathDirector
{
    const float RestTime = 3;

    public SceneObject[] allGunCanHitTurn1 = [];

    /// <summary>They fight along, but don't count.</summary>
    public SceneObject[] allGunHideTurn1 = [];

    public override void OnGunDie(SceneObject part)
    {
        if (!CountQuietDeath())
            return;
        Switch(allGunHideTurn1, false);
        StartDying();
    }

    protected override void OnAppeared() => StartRoutine(BossAttack1());

    IEnumerable<Wait> BossAttack1()
    {
        yield return Wait.Seconds(RestTime);
        foreach (var wait in FlyTo(path))
            yield return wait;
        ArmGuns(allGunCanHitTurn1);
        Switch(allGunHideTurn1, true);
        moveScript.SetPathFollower(path);
    }
}
