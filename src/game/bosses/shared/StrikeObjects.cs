/*
 * Registers factories for two pooled objects, a mark and a rocket that differ in speed and
 * pictures. Make gives each root its pool id, sort group and mover, and Draw hangs the pictures
 * below it as children, so one picture can be scaled, turned or animated without changing the root
 * that moves.
 */
using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The mark under which a boss's rocket will land, and that rocket.</summary>
static class StrikeObjects
{
    const int Mark = 90007, Rocket = 90008;
    const float MarkSpeed = 10, RocketSpeed = 16;

    [Registers]
    static void Register()
    {
        Templates.Add(Mark, () =>
        {
            var root = Make(Mark, "strike mark", MarkSpeed);
            // As wide as the strike reaches.
            Draw(root, "effects/marker", 2.8f, Color.Hex("FF5A4AB0")).Add<Pulse>();
            Draw(root, "effects/halo", 3.6f, Color.Hex("FF3B2040")).Glow = 1;
            return root;
        });
        Templates.Add(Rocket, () =>
        {
            var root = Make(Rocket, "strike rocket", RocketSpeed);
            Draw(root, "bullets/rocket", 2.1f, Color.White);
            // The flame sits 0.6 below the root's centre, turned by 180 degrees to point
            // backwards, and its order of -1 is relative to the root's sort group.
            var flame = Draw(root, "bosses/1/flame", 0.75f, Color.White);
            (flame.LocalPosition, flame.LocalAngle, flame.Glow, flame.Order) = (new Vector3(0, -0.6f, 0), 180, 0.7f, -1);
            flame.Add<Flicker>();
            return root;
        });
    }

    static SceneObject Make(int id, string name, float speed)
    {
        var root = new SceneObject(name);
        root.Add<ObjectPool>().id = id;
        root.Add<SortGroup>().Order = 1;
        root.Add<ObjectMove>().speed = speed;
        return root;
    }

    static Sprite Draw(SceneObject root, string art, float size, Color color)
    {
        var sprite = new SceneObject(art, root) { Scale = new Vector2(size) }.Add<Sprite>();
        (sprite.Art, sprite.Color) = (Assets.Get<Art>(art), color);
        return sprite;
    }
}
