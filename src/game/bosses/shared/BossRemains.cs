using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>What a boss leaves on the ground: burning pieces of its hull.</summary>
static class BossRemains
{
    public const string Path = "Prefabs/SceneObjects/BossRemains";

    static readonly (string Art, float X, float Y, float Angle, float Size)[] pieces =
        [("bosses/1/wing-torn", -0.9f, 0.3f, 35, 0.55f), ("bosses/1/tail-torn", 1.1f, -0.5f, 200, 0.6f), ("bosses/1/cannon-torn", 0.3f, 0.9f, 120, 0.6f)];

    [Registers]
    static void Register() => Templates.Add(Path, Build);

    static SceneObject Build()
    {
        var root = new SceneObject("boss remains");
        root.Add<SortGroup>().Order = -1;
        root.Add<Effect_Timer>().poolType = PoolTypes.Border;
        if (!Host.HasPicture || !MapController.HasGround)
            return root;
        foreach (var (art, x, y, angle, size) in pieces)
        {
            var piece = new SceneObject("piece", root) { LocalPosition = new Vector3(x, y, 0), LocalAngle = angle, Scale = new Vector2(size) };
            var sprite = piece.Add<Sprite>();
            (sprite.Art, sprite.Color) = (Assets.Get<Art>(art), Color.Hex("6A5A66"));
            piece.Add<Smoulder>();
        }
        return root;
    }
}
