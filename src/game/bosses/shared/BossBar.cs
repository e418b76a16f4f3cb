using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>
/// What is left of a boss, one bar a turn. It lies along the lower edge of the picture, where no boss ever comes,
/// and below all that flies.
/// </summary>
public sealed class BossBar : Component
{
    const float Width = 7.4f, Height = 0.34f, Gap = 0.06f, Margin = 0.46f, RowPitch = 0.6f, BadgeScale = 0.62f;
    const float FadeSpeed = 3, Draining = 1.5f;
    static readonly Color current = Color.Hex("FF4A32"), later = Color.Hex("8E1C34");

    // In endless runs the next boss may come while one still lives.
    static readonly List<BossBar> shown = [];

    /// <summary>Whose hit points it shows, in the order of the turns.</summary>
    public Enemy_Datas[] healths = [];

    SceneObject? holder;
    Bar[] bars = [];
    BossEntrance boss = null!;

    public override void OnStart()
    {
        boss = Get<BossEntrance>()!;
        holder = new SceneObject("boss bar") { Layer = Layer.Default, Fade = 0 };
        holder.Add<SortGroup>().Order = -1;
        bars = new Bar[healths.Length];
        var pitch = Width / bars.Length;
        for (var i = 0; i < bars.Length; i++)
            (bars[i] = holder.Bar(Width / 2 - pitch * (i + 0.5f), 0, pitch - Gap, Height)).Value = 1;
        holder.Picture(-Width / 2 - Height, 0, "bosses/badge", 0).Scale = new Vector2(BadgeScale);
        shown.Add(this);
    }

    public override void OnDisable()
    {
        shown.Remove(this);
        holder?.Destroy();
        holder = null;
    }

    public override void OnLate()
    {
        if (!Exists(holder))
            return;
        var lives = false;
        for (var i = 0; i < bars.Length; i++)
        {
            // One whose turn has not come has no hit points yet.
            var share = healths[i].StartHpPoint > 0 ? healths[i].CurrentHealthPoint / healths[i].StartHpPoint : 1;
            bars[i].Value = Maths.MoveTowards(bars[i].Value, share, Draining * Time.Delta);
            bars[i].Color = lives ? later : current;
            lives |= share > 0;
        }
        holder!.Fade = Maths.MoveTowards(holder.Fade, lives && boss.HasAppeared ? 1 : 0, FadeSpeed * Time.Delta);
        if (Camera.Main is { } camera)
            holder.Position = (camera.Position.XY() + new Vector2(Height / 2, Margin - Field.HalfHeight + RowPitch * shown.IndexOf(this))).WithZ();
        if (!lives && holder.Fade == 0)
            Enabled = false;
    }

    [ProcessReset]
    static void ResetStatics() => shown.Clear();
}
