using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The warning before shots that no ship survives: an alarm, a line from each of them to the ship, and a sight on the ship
/// with arrows to both sides. They fly straight, so whoever keeps moving sideways is never hit.
/// </summary>
public sealed class LockOn : Component
{
    const int MostLines = 10;
    const float SightSize = 1.7f, Wide = 1.6f, ClosingTime = 0.8f, ArrowSide = 1.15f, ArrowSway = 0.12f;
    static readonly Color red = Color.Hex("FF3B30");

    readonly List<SceneObject> sources = new(MostLines);
    readonly WarningLine[] lines = new WarningLine[MostLines];
    readonly SceneObject[] arrows = new SceneObject[2];
    SceneObject sight = null!;
    float start;

    public override void OnCreate()
    {
        for (var i = 0; i < lines.Length; i++)
            lines[i] = new SceneObject("line", Object).Add<WarningLine>();
    }

    // The sight is no part of the boss: it must lie over the ship, and not fade with a clip.
    public override void OnStart()
    {
        sight = new SceneObject("sight") { Layer = Layer.Default };
        sight.Add<SortGroup>().Order = 1;
        Draw("effects/halo", 2.2f, Color.Hex("FF201060"), 0).Glow = 1;
        Draw("effects/marker", 1, red, 0);
        for (var i = 0; i < arrows.Length; i++)
            arrows[i] = Draw("bosses/8/dodge", 0.6f, Color.White, 180 * i).Object;
        sight.SetActive(false);
    }

    public override void OnDisable()
    {
        sources.Clear();
        sight?.SetActive(false);
    }

    public void Aim(SceneObject from)
    {
        if (sources.Count == 0)
        {
            start = Time.Now;
            AudioManager.PlayOneShot(AllClipName.Sfx_Alarm1);
        }
        sources.Add(from);
    }

    public void Release(SceneObject from) => sources.Remove(from);

    public override void OnLate()
    {
        var ship = GP_Datas.Instance.player;
        sources.RemoveAll(static source => !source.ActiveInTree);
        var count = Exists(ship) ? sources.Count : 0;
        var age = Time.Now - start;
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i].strength = 0;
            if (i >= count)
                continue;
            lines[i].Position = sources[i].Position;
            lines[i].PointAt(ship!.Position.XY(), WarningLine.Pulse(age) + 0.4f);
        }
        sight.SetActive(count > 0);
        if (count == 0)
            return;
        var open = 1 - MathF.Min(1, age / ClosingTime);
        (sight.Position, sight.Scale) = (ship!.Position with { Z = GameLayer.layerBullet }, new Vector2(SightSize * (1 + Wide * open * open)));
        for (var i = 0; i < arrows.Length; i++)
            arrows[i].LocalPosition = new Vector3((i == 0 ? 1 : -1) * (ArrowSide + ArrowSway * WarningLine.Pulse(age)), 0, 0);
    }

    Sprite Draw(string art, float size, Color color, float angle)
    {
        var sprite = new SceneObject(art, sight) { Scale = new Vector2(size), LocalAngle = angle }.Add<Sprite>();
        (sprite.Art, sprite.Color) = (Assets.Get<Art>(art), color);
        return sprite;
    }
}
