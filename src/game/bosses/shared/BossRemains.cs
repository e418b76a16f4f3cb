/*
 * Registers the template of a wreck; once CallBossEfxDie has made one from it and called Lay, a
 * darkened, smouldering drawing hangs at each fixed place below its root.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>What a boss leaves on the ground: burning pieces of its own hull.</summary>
sealed class BossRemains : Component
{
    public const string Path = "Prefabs/SceneObjects/BossRemains";
    const float LargestScale = 0.6f;
    static readonly Color burnt = Color.Hex("6A5A66");
    static readonly (float X, float Y, float Angle, float Across)[] places = [(-0.9f, 0.3f, 35, 2), (1.1f, -0.5f, 200, 1.5f), (0.5f, 1.1f, 120, 1.2f)];

    /// <param name="pieces">A drawing for each place, the largest first.</param>
    public void Lay(string[] pieces)
    {
        if (!Host.HasPicture || !MapController.HasGround)
            return;
        // The places set the count, so a list with fewer drawings than places fails on the index,
        // and extra ones are ignored.
        for (var i = 0; i < places.Length; i++)
        {
            var (x, y, angle, across) = places[i];
            var art = Assets.Get<Art>(pieces[i])!;
            var piece = new SceneObject("piece", Object) { LocalPosition = new Vector3(x, y, 0), LocalAngle = angle };
            // Fits the longer side to the width of the place: at the first, a side of 4 gives 2 /
            // 4 = 0.5, while a side of 2 would give 1 and is held at 0.6.
            piece.Scale = new Vector2(MathF.Min(LargestScale, across / MathF.Max(art.Size.X, art.Size.Y)));
            var sprite = piece.Add<Sprite>();
            (sprite.Art, sprite.Color) = (art, burnt);
            piece.Add<Smoulder>();
        }
    }

    [Registers]
    static void Register() => Templates.Add(Path, () =>
    {
        var root = new SceneObject("boss remains");
        root.Add<SortGroup>().Order = -1;
        root.Add<Effect_Timer>().poolType = PoolTypes.Border;
        root.Add<BossRemains>();
        return root;
    });
}
