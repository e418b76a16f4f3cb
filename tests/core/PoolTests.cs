/*
 * Checks how pooled copies are handed out, taken back and lost with their scene. Begin registers
 * two templates in a fresh scene, and the tests then pass copies between PoolingManager.GetObject
 * and PoolObject. The last test builds its own host, because it needs one scene with a pool and
 * one without.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class PoolTests
{
    static SceneObject Template(int id)
    {
        var root = new SceneObject("Thing");
        root.Add<ObjectPool>().id = id;
        root.Add<Sub_Object>();
        return root;
    }

    static void Begin()
    {
        Scene.Begin(() =>
        {
            Templates.Add(7, () => Template(7));
            // Registered under 8 while its ObjectPool keeps id 0, so a copy of it cannot be
            // matched to a pool when it is given back.
            Templates.Add(8, () => Template(0));
        });
    }

    [Fact]
    public void Copies_come_back_oldest_first_and_each_only_once()
    {
        Begin();
        var (a, b) = (PoolingManager.GetObject(7)!, PoolingManager.GetObject(7)!);
        Assert.False(a.ActiveSelf);
        a.SetActive(true);
        PoolingManager.PoolObject(a);
        PoolingManager.PoolObject(b);
        // Giving back a second time must not queue the copy twice, or the third request below
        // would return a again instead of a new copy.
        PoolingManager.PoolObject(a);
        Assert.Same(a, PoolingManager.GetObject(7, 1, 2, 3));
        Assert.Equal(new Vector3(1, 2, 3), a.Position);
        Assert.Same(b, PoolingManager.GetObject(7));
        var c = PoolingManager.GetObject(7);
        Assert.True(c != a && c != b);
    }

    [Fact]
    public void What_has_no_id_is_switched_off_but_never_handed_out_again()
    {
        Begin();
        var boss = PoolingManager.GetObject(8)!;
        boss.SetActive(true);
        PoolingManager.PoolObject(boss);
        Assert.False(boss.ActiveSelf);
        Assert.NotSame(boss, PoolingManager.GetObject(8));
        Assert.Null(PoolingManager.GetObject(123));
        Assert.Contains("No object prefabs. [123]", Log.Warnings);
    }

    [Fact]
    public void The_pool_of_a_scene_that_is_gone_gives_nothing()
    {
        var host = new Host(new HostOptions { Setup = Game.Setup });
        Templates.Add(7, () => Template(7));
        Scenes.Add(1, "With", () => SceneParts.AddPool());
        Scenes.Add(2, "Without", () => { });
        Scenes.Load(1);
        host.Frame();
        var copy = PoolingManager.GetObject(7);
        Scenes.Load(2);
        host.Frame();
        Assert.False(Exists(copy));
        Assert.Null(PoolingManager.GetObject(7));
    }
}
