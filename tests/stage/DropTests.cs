using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class DropTests
{
    readonly ShootingRange field = new();
    readonly Items_Manager drops;
    readonly Dictionary<int, int> collected = [];

    public DropTests()
    {
        field.ship.Add<Dummy>();
        drops = new SceneObject("drops").Add<Items_Manager>();
        drops.RegisterListener(EventID.CollectItems, item =>
        {
            var id = ((SceneObject)item!).Get<IPooling>()!.GetID();
            collected[id] = collected.GetValueOrDefault(id) + 1;
        });
        field.host.Frame();
    }

    sealed class Enemy : Component, IPooling
    {
        public int Id;
        public int GetID() => Id;
    }

    [Theory]
    [InlineData(1, 1, 0, 0.1f)]
    [InlineData(5, 0, 1, 0.1f)]
    [InlineData(7, 2, 1, 0.5f)]
    [InlineData(10, 5, 1, 0.5f)]
    [InlineData(4, 4, 0, 1.2f)]
    [InlineData(24, 4, 4, 1.5f)]
    public void Coins_fall_apart_by_their_number(int coins, int small, int big, float radius) =>
        Assert.Equal(new CoinSplit(small, big, radius), CoinSplit.Of(coins, [0.1f, 0.5f, 1.2f, 1.5f]));

    /// <summary>Ends one enemy after the other, one every quarter of a second, and counts what they leave besides coins.</summary>
    Dictionary<int, int> Kill(int id, int times)
    {
        var enemy = new SceneObject("enemy") { Position = new Vector3(0, 5, 0) }.Add<Enemy>();
        enemy.Id = id;
        var items = new List<Sub_Item>();
        var left = new Dictionary<int, int>();
        for (var i = 0; i < times; i++)
        {
            drops.PostEvent(EventID.BusrtItems, new[] { enemy.Object });
            items.Clear();
            Scenes.All(items);
            foreach (var item in items)
            {
                if (item.GetID() > 70002)
                    left[item.GetID()] = left.GetValueOrDefault(item.GetID()) + 1;
                PoolingManager.PoolObject(item.Object);
            }
            field.Run(0.25f);
        }
        return left;
    }

    [Fact]
    public void A_first_stage_gives_what_a_beginner_can_use()
    {
        GP_Datas.Instance.countAllEnemies = 1000;
        var left = Kill(30001, 400);
        Assert.Equal([70004, 70010], left.Keys.Order());

        // Six seconds must lie between two power-ups, and the field was open for a hundred.
        Assert.InRange(left[70004], 8, 17);
    }

    [Fact]
    public void Bosses_and_the_last_enemies_leave_only_coins()
    {
        GP_Datas.Instance.countAllEnemies = 1000;
        Assert.Empty(Kill(39001, 60));
        GP_Datas.Instance.spawnCount = 995;
        Assert.Empty(Kill(30001, 60));
    }

    [Fact]
    public void The_first_droid_comes_for_certain_and_once()
    {
        GP_Datas.Instance.countAllEnemies = 1000;
        Store.Set("DROID_UNLOCKED102", 1);
        field.Run(13);
        Assert.Equal(1, Kill(30001, 20)[71002]);
    }

    SceneObject Put(int id, float x, float y)
    {
        Items_Manager.BurstTo(id, new Vector2(x, y), new Vector2(x, y));
        var items = new List<Sub_Item>();
        Scenes.All(items);
        return items[^1].Object;
    }

    [Fact]
    public void The_magnet_pulls_what_is_near_and_a_victory_everything()
    {
        var (near, far) = (Put(70001, 2, -6), Put(70001, 4, 0));
        field.Run(1);
        Assert.False(near.ActiveInTree);
        Assert.True(far.ActiveInTree);
        Assert.InRange(far.Position.Y, -4.2f, -3.9f);

        far.Position = new Vector3(5, 9, -2);
        drops.PostEvent(EventID.OnVictory);
        field.Run(2);
        Assert.False(far.ActiveInTree);
        Assert.Equal(2, collected[70001]);
    }

    [Fact]
    public void What_a_lost_collector_had_claimed_comes_to_the_ship()
    {
        var item = Put(70006, 0, 6);
        var droid = new SceneObject("droid") { Position = new Vector3(4, 8, 0) };
        item.Get<IItem>()!.CollectTo(droid);
        field.Run(0.3f);
        Assert.True(item.Position.X > 0.5f);
        droid.SetActive(false);
        field.Run(0.1f);
        Assert.False(item.Get<IItem>()!.IsForceCollect());
    }

    [Fact]
    public void Nothing_follows_a_dead_ship()
    {
        var item = Put(70001, 1, -5);
        drops.PostEvent(EventID.OnPlayerDie);
        field.Run(5);
        Assert.Empty(collected);
        Assert.False(item.ActiveInTree);
    }
}
