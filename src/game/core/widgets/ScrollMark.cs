namespace Quorvane.Core;

/// <summary>A thin bar beside an upright list that shows which part of it is seen. A list that fits has none.</summary>
public sealed class ScrollMark : Component
{
    const float Width = 0.1f, Shortest = 0.6f, Fits = 0.05f;

    ScrollView view = null!;
    Sprite track = null!, thumb = null!;

    /// <param name="x">Where it stands, seen from the middle of the list.</param>
    public static void AddTo(ScrollView view, float x)
    {
        var mark = view.Object.Group(x, 0, "Scroll Mark").Add<ScrollMark>();
        (mark.view, mark.track, mark.thumb) = (view, Strip(Palette.Locked.WithAlpha(0.35f)), Strip(Palette.Heading));

        Sprite Strip(Color color)
        {
            var strip = mark.Object.Picture(0, 0, "ui/white");
            (strip.Color, strip.Mask) = (color, MaskMode.None);
            return strip;
        }
    }

    public override void OnLate()
    {
        var (height, hidden) = (view.boxBound.Size.Y, view.GetBottom() - view.GetTop());
        track.Enabled = thumb.Enabled = hidden > Fits;
        if (hidden <= Fits)
            return;
        var length = Math.Max(Shortest, height * height / (height + hidden));
        var share = Math.Clamp((view.viewPort.LocalPosition.Y - view.GetTop()) / hidden, 0, 1);
        (track.Size, thumb.Size) = (new Vector2(Width, height), new Vector2(Width, length));
        thumb.LocalPosition = new Vector3(0, (height - length) * (0.5f - share), 0);
    }
}
