/*
 * Picks a pattern by weight, has it laid out and takes back its unseen coins when the time is up.
 */
namespace Quorvane.Enemies;

/// <summary>Lays one of its patterns of coins in front of the ship during a speed boost.</summary>
public sealed class BootsFastSpawner : Component
{
    BootsFastSpawnBonus[] spawnBonuses = [];
    BootsFastSpawnBonus? spawnBonus;

    public override void OnCreate()
    {
        var found = new List<BootsFastSpawnBonus>();
        Object.GetAll(found);
        spawnBonuses = [.. found];
    }

    public void CallBonus(float time)
    {
        if (spawnBonuses.Length == 0)
            return;
        spawnBonus = Pick();
        spawnBonus.Action();
        // A timer left from an earlier call would end the new pattern too soon.
        CancelDelayed(nameof(CancelBonus));
        Delay(nameof(CancelBonus), time);
    }

    public void CancelBonus() => spawnBonus?.StopAction();

    BootsFastSpawnBonus Pick()
    {
        var sum = 0;
        foreach (var bonus in spawnBonuses)
            sum += bonus.seed;
        // With weights 3, 3 and 2, r runs from 0 to 7; r = 4 goes to 1, then to -2, and picks the
        // second.
        var r = Chance.Range(0, sum);
        foreach (var bonus in spawnBonuses)
            if ((r -= bonus.seed) < 0)
                return bonus;
        return spawnBonuses[0];
    }
}
