using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>Marks a part for as long as shots can hurt it, with a ring that runs down with its hit points. A badly hurt part smokes.</summary>
public sealed class WeakPoint : Component
{
    const float Smallest = 1.1f, Largest = 1.7f, Share = 0.85f, Change = 4, Closing = 0.7f, SmokesBelow = 0.45f;
    const int Above = 30;
    static readonly Color whole = Color.Hex("FFE2B8"), worn = Color.Hex("FF5A2C");

    public Collider target = null!;

    Enemy_Datas datas = null!;
    SceneObject? mark;
    SceneObject smoke = null!;
    Sprite gauge = null!;
    float level, size;

    public override void OnCreate()
    {
        if (!Host.HasPicture)
            return;
        datas = Get<Enemy_Datas>()!;
        var across = target is BoxCollider box ? MathF.Min(box.Size.X, box.Size.Y) : 2 * ((CircleCollider)target).Radius;
        size = Math.Clamp(across * Share, Smallest, Largest);
        mark = new SceneObject("weak point", Object) { Fade = 0 };
        Draw("bosses/gauge", Above);
        gauge = Draw("bosses/gauge-fill", Above + 1);
        gauge.FillMode = FillMode.Ring;
        smoke = new SceneObject("smoke", Object);
        smoke.SetActive(false);
        smoke.Add<Smoulder>().size = 0.7f;
    }

    public override void OnLate()
    {
        if (mark == null)
            return;
        var share = datas.CurrentHealthPoint / datas.StartHpPoint;
        level = Maths.MoveTowards(level, target.Enabled ? 1 : 0, Change * Time.Delta);
        (gauge.Fill, gauge.Color) = (share, Color.Lerp(worn, whole, share));
        smoke.SetActive(target.Enabled && share < SmokesBelow);

        // It closes in on its part, upright however that is turned or mirrored.
        var mirror = new Vector2(Object.WorldScale.X < 0 ? -1 : 1, 1);
        (mark.Fade, mark.Scale, mark.Angle) = (level, mirror * size * (1 + Closing * (1 - level)), 0);
    }

    Sprite Draw(string art, int order)
    {
        var sprite = new SceneObject(art, mark).Add<Sprite>();
        (sprite.Art, sprite.Order) = (Assets.Get<Art>(art), order);
        return sprite;
    }
}
