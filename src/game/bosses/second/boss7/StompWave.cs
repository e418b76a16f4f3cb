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
        var crest = root.Add<BoxCollider>();
        (crest.Size, crest.Hears) = (new Vector2(1.5f, 0.4f), Layer.Player);
        // It runs right over the ship: one hit is enough.
        var hazard = root.Add<Boss6_Sword>();
        (hazard.enterDamage, hazard.stayDamage) = (500, 0);
        root.Add<Effect_Timer>().lifeTime = LongestLife;
        return root;
    });
}
