using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

/// <summary>Base of the tests of one boss: it has just been released on an empty field.</summary>
public abstract class BossFight<TDirector> where TDirector : Component
{
    private protected readonly Battlefield field = new();
    protected readonly SceneObject boss;
    protected readonly TDirector director;

    protected BossFight(int id, float height = 5.4f)
    {
        boss = field.Take(id);
        boss.Position = new Vector3(0, height, 7);
        boss.SetActive(true);
        director = boss.Get<TDirector>()!;
    }

    protected static void Kill(params SceneObject[] parts)
    {
        foreach (var part in parts)
            part.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
    }

    /// <summary>All that are active in the scene.</summary>
    protected static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        Scenes.All(found);
        return found;
    }

    protected void Until(Func<bool> reached, float seconds = 30)
    {
        for (var i = 0; i < seconds * 60 && !reached(); i++)
            field.Frame();
        Assert.True(reached());
    }

    /// <summary>Runs until another clip plays that is no entrance or change, and names it.</summary>
    protected string NextAttack(Animator animator)
    {
        var before = animator.State;
        Until(() => animator.State != before && animator.State is not ("Hidden" or "Appear"));
        return animator.State;
    }
}
