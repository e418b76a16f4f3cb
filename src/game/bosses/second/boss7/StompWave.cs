using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>The crest that runs over the ground when a foot of the stomper comes down. Whoever sends it moves it.</summary>
static class StompWave
{
    public const int Id = 90026;

    const float LongestLife = 5;

    [Registers]
    static void Register() => Templates.Add(Id, () =>
    {
        var root = new SceneObject("wave") { Layer = Layer.Default };
        root.Add<ObjectPool>().id = Id;
        root.Add<SortGroup>().Order = 1;
        root.Add<Sprite>().Art = Assets.Get<Art>("bosses/7/wave");
        Hazards.AddBox(root, new Vector2(1.5f, 0.4f), Hazards.Blow);
        root.Add<Effect_Timer>().SetLifeTime(LongestLife);
        return root;
    });
}
