/*
 * Listens for spawned enemies and drops gifts from the top of the field for a boss or mini-boss.
 * Each gift depends on an upgrade of its own, so one boss can bring both.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Stage;

/// <summary>With the right upgrades, every boss and mini-boss comes with a super power-up, and with health once it has hurt the ship.</summary>
sealed class BossGifts : Component
{
    const int SuperPower = 70005, Health = 70006;
    const float Height = 10, HealthAfter = 0.5f;

    public override void OnStart() => this.RegisterListener(EventID.OnSpawnEnemy, OnSpawnEnemy);

    void OnSpawnEnemy(object? enemy)
    {
        // Anything that isn't a scene object with a pool id is passed over.
        if ((enemy as SceneObject)?.Get<IPooling>()?.GetID() is not { } id || !EnemyIds.IsBossOrMiniBoss(id))
            return;
        if (Board_Items.GetStatPoints(2, 2) > 0)
            Drop(SuperPower);
        if (Board_Items.GetStatPoints(3, 1) > 0)
            StartRoutine(DropHealth());
    }

    static IEnumerable<Wait> DropHealth()
    {
        // Checks each frame and goes on once health is below its starting value; a ship already
        // hurt gets the gift after half a second.
        while (GP_Datas.Instance.player.Get<IHealth>() is { } ship && ship.GetCurrentHealth() >= ship.GetStartHealth())
            yield return Wait.Frame;
        yield return Wait.Seconds(HealthAfter);
        Drop(Health);
    }

    static void Drop(int id)
    {
        var place = new Vector2(Chance.Range(-4, 4), Height);
        Items_Manager.BurstTo(id, place, place);
    }
}
