/*
 * Launches pooled icons, called seeds, that pass a scattered point on their way to a target. The
 * static calls reach the component through Instance and do nothing when it does not exist. Show
 * stores the callback and starts ShowControl, which sends off one seed a frame and leaves its
 * flight to EffectMove. A seed hides itself at the end, which is what lets TakeSeed hand it out
 * again.
 */
namespace Quorvane.Core;

/// <summary>Lets icons spring out one after another, scatter and fly to a counter.</summary>
public sealed class BonusEffect : Component
{
    const float Jitter = 0.5f;

    /// <summary>The one of the scene.</summary>
    public static BonusEffect? Instance;

    /// <summary>How far the icons scatter.</summary>
    public float radius = 1;
    public int countSeed = 50;
    public DualValue speedSeed = new(4, 6), size = new(0.4f, 0.7f);
    /// <summary>
    /// Each seed invokes it when its own flight ends, so a burst of 50 icons can call it 50 times.
    /// </summary>
    public Action? onEnd;

    readonly List<EffectMove> listSeed = [];
    SceneObject? allSeed;

    public static void ShowStatic(SceneObject start, SceneObject target, Art? iconBonus, Action? onEnd, float objScale = -1, int number = -1)
    {
        if (Exists(Instance))
            Instance!.Show(start, start.Position, target, iconBonus, onEnd, objScale, number);
    }

    public static void ShowStatic(Vector3 start, SceneObject target, Art? iconBonus, Action? onEnd)
    {
        if (Exists(Instance))
            Instance!.Show(null, start, target, iconBonus, onEnd, -1, -1);
    }

    public static void SetSeedActiveStatic(bool active)
    {
        if (Exists(Instance))
            Instance!.allSeed?.SetActive(active);
    }

    public override void OnCreate()
    {
        Instance = this;
        allSeed = new SceneObject("All Seed") { Layer = Layer.UI };
        allSeed.Add<SortGroup>().Order = 2;
    }

    void Show(SceneObject? start, Vector3 place, SceneObject target, Art? icon, Action? end, float objScale, int number)
    {
        onEnd = end;
        // Only a negative number means the usual burst; 0 shows no icon at all.
        StartRoutine(ShowControl(start, place, target, icon, objScale, number < 0 ? countSeed : number));
    }

    IEnumerable<Wait> ShowControl(SceneObject? start, Vector3 place, SceneObject target, Art? icon, float objScale, int count)
    {
        for (var i = 0; i < count && Exists(target); i++)
        {
            // Follows a moving start; once that is gone, the remaining icons leave from its last
            // known place.
            if (Exists(start))
                place = start!.Position;
            var from = place + new Vector3(Chance.Range(-Jitter, Jitter), Chance.Range(-Jitter, Jitter), 0);
            var seed = TakeSeed();
            seed.onEnd = onEnd;
            seed.Scale = new Vector2(objScale < 0 ? size.Draw() : objScale);
            seed.Position = from;
            seed.Get<Sprite>()!.Art = icon;
            seed.SetActive(true);
            seed.Move(from + MyPhysics2D.GetMultipleVector3(Chance.Range(0, 360), radius), target, speedSeed.Draw());
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Makes a new seed only when none is free, so the pool grows to the most that were ever needed
    /// at once.
    /// </summary>
    EffectMove TakeSeed()
    {
        foreach (var seed in listSeed)
            if (!seed.ActiveInTree)
                return seed;
        var made = new SceneObject("Seed", allSeed);
        // Kept hidden until ShowControl has set its picture, size and place.
        made.SetActive(false);
        made.Add<Sprite>().Order = 10;
        listSeed.Add(made.Add<EffectMove>());
        return listSeed[^1];
    }

    [ProcessReset]
    static void ResetStatics() => Instance = null;
}
