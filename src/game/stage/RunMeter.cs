/*
 * Adds kills, coins and lost health to the run's report as events arrive, keeping the last totals
 * to find each change.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Keeps the figures of the program's report up to date during a run.</summary>
public sealed class RunMeter : Component
{
    int coins;
    float health;

    public override void OnStart()
    {
        // A later boss wave begins with the coins of earlier waves, which must not count again.
        coins = GP_Datas.coinCount;
        GP_Datas.Instance.eventKillEnemy += _ => RunFigures.Current.Kills++;
        this.RegisterListener(EventID.AddCoin, OnAddCoin);
        this.RegisterListener(EventID.OnPlayerUpdateHp, OnUpdateHealth);
    }

    void OnAddCoin(object? _)
    {
        RunFigures.Current.Coins += GP_Datas.coinCount - coins;
        coins = GP_Datas.coinCount;
    }

    void OnUpdateHealth(object? now)
    {
        // Only drops count: health reported as 100, then 70, adds 0, then 30.
        RunFigures.Current.Damage += Math.Max(health - (float)now!, 0);
        health = (float)now!;
    }
}
