/*
 * Layout builds a tiled ground, an empty icon and label, and one pressable area over the whole
 * banner; Set fills them later, so it needs Layout to have run.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>A banner that opens a link.</summary>
public sealed class AdUrl : Widget
{
    public const float Width = 3.3f, Height = 1.1f;

    string url = "";
    Sprite icon = null!;
    Label label = null!;

    public void Set(string picture, string text, string link)
    {
        // The picture is a bare name: "ships" becomes "icons/menu/ships".
        icon.Show("icons/menu/" + picture);
        label.SetText(text);
        url = link;
    }

    /// <summary>
    /// The link is read at the press, so the area made in Layout opens whatever Set stored last.
    /// </summary>
    public void OnClickUrl() => App.OpenLink(url);

    protected override void Layout()
    {
        var ground = Object.Picture(0, 0, "terrain/orbit/far");
        (ground.Fit, ground.Size, ground.Tiling) = (Fit.Tiled, new Vector2(Width, Height), new Vector2(0.8f, 0.15f));
        ground.Add<SliderOtherGame>();
        icon = Object.Icon(-1.1f, 0, "", 0.8f);
        label = Object.Text(0.45f, 0, "", TextStyles.ButtonBlue, 3.4f, 2.1f);
        Object.Pressable(Width, Height, OnClickUrl).type = ButtonType.None;
    }
}
