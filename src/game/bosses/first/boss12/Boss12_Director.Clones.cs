using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

// The last trick: the body is gone, a dozen masks burst out of its place, and it heals until they are.
public sealed partial class Boss12_Director
{
    const int Clone = 90049, Clones = 12;
    const float CloneTime = 0.08f, CloneLife = 10, FadeTime = 0.1f, RestTime = 0.5f, HealTime = 0.1f, HealBelow = 0.8f;

    /// <summary>What is seen when the body goes and when it comes back.</summary>
    public int idFxFadeIn = 91006, idFxFadeOut = 91006;

    /// <summary>Share of the last health part that it wins back ten times a second.</summary>
    public float hpHealPer1SecDivided10 = 0.002f;

    readonly List<SceneObject> clones = [];
    float timeToHeal;

    IEnumerable<Wait> Attack10(Action callback)
    {
        var (middle, front) = (body.Position, new Vector3(0, 0, 0.5f));
        Effects.Show(idFxFadeIn, middle - front);
        yield return Wait.Seconds(FadeTime);
        body.SetActive(false);
        clones.Clear();
        for (var i = 0; i < Clones; i++)
        {
            var at = MyPhysics2D.GetEllipseRandomizeVector(middle.XY(), 2, true, 1, 1.5f);
            if (PoolingManager.GetObject(Clone, at.WithZ(middle.Z)) is { } clone)
            {
                clone.SetActive(true);
                clone.Get<IAlive>()!.SetDieCallback(OnCloneDied);
                clones.Add(clone);
                clone.Get<Wukong_Child2>()!.SetMove(Maths.AngleOf(at - middle.XY()));
            }
            yield return Wait.Seconds(CloneTime);
        }
        for (var timeOff = Time.Now + CloneLife; !Time.Reached(timeOff) && clones.Count > 0;)
        {
            Heal();
            yield return Wait.Frame;
        }
        DismissClones();
        yield return Wait.Seconds(RestTime);
        Effects.Show(idFxFadeOut, middle - front);
        yield return Wait.Seconds(FadeTime);
        body.SetActive(true);
        callback();
    }

    void DismissClones()
    {
        foreach (var clone in clones)
            Dismiss(clone);
        clones.Clear();
    }

    void OnCloneDied(SceneObject clone)
    {
        Effects.Show(Explosion, clone.Position - new Vector3(0, 0, 0.5f));
        clones.Remove(clone);
    }

    void Heal()
    {
        var health = allHpParents[2].Get<IHealth>()!;
        if (!Time.Reached(timeToHeal) || health.GetCurrentHealth() >= HealBelow * health.GetStartHealth())
            return;
        timeToHeal = Time.Now + HealTime;
        health.GainHealth(hpHealPer1SecDivided10);
    }
}
