/*
 * Feeds the record of a run directly, by Init and by posted events, without a battle around it.
 * The record and its counters are shared statics, so the constructor makes a new Host before each
 * test, and the tests then read the counters back.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class RunRecordTests
{
    public RunRecordTests() => _ = new Host(new HostOptions());

    /// <summary>
    /// Its id can be changed, so that one object can die under two different ids.
    /// </summary>
    sealed class Enemy : Component, IPooling
    {
        public int Id;
        public int GetID() => Id;
    }

    [Fact]
    public void A_run_takes_the_chosen_items_and_later_fight_waves_take_none()
    {
        Stage_Datas.SetItemSelected(1, true);
        GameDatas.OverDrive = 0;
        GP_Datas.Instance.Init();
        Assert.Equal([false, true, false, false], GP_Datas.listUseItems);
        Assert.Equal(2, Stage_Datas.GetItemCount(1));
        // The run has one charge although the stock was set to 0.
        Assert.Equal(1, GP_Datas.countOverdrive);

        GP_Datas.coinCount = 9;
        (GameMode.playMode, GameMode.waveIndex) = (PlayMode.FightBoss, 1);
        GP_Datas.Instance.Init();
        // Init for a later wave of a boss fight keeps the 9 coins and takes no further item.
        Assert.Equal((9, 2), (GP_Datas.coinCount, Stage_Datas.GetItemCount(1)));
    }

    [Fact]
    public void Kills_are_counted_by_pool_id()
    {
        var record = GP_Datas.Instance;
        record.Init();
        var enemy = new SceneObject("enemy").Add<Enemy>();
        record.PostEvent(EventID.OnSpawnEnemy, enemy.Object);
        record.PostEvent(EventID.OnSpawnEnemy, enemy.Object);
        // The same object spawned twice is listed once.
        Assert.Single(record.listActiveEnemies);

        record.PostEvent(EventID.OnEnemyDie, enemy.Object);
        enemy.Id = 37500;
        record.PostEvent(EventID.OnEnemyDie, enemy.Object);
        // Two deaths were posted, under id 0 and under 37500, and one of them counts.
        Assert.Equal((1, 100, 30), (GP_Datas.killCount, GP_Datas.pvpScores, GP_Datas.droneExpRewarded));
        record.PostEvent(EventID.OnPoolEnemy, enemy.Object);
        Assert.Empty(record.listActiveEnemies);
    }

    [Fact]
    public void Abilities_count_up_to_their_limit()
    {
        GP_Datas.allAbilities.AddRange([0, 0, 11, 11, 11, 11, 11, 11, 11]);
        // Seven entries of 11 count as 6 and two of 0 as 1; an ability that is not in the list
        // gives 0.
        Assert.Equal((1, 6, 0), (GP_Datas.GetNumberAbility(0), GP_Datas.GetNumberAbility(11), GP_Datas.GetNumberAbility(5)));
    }
}
