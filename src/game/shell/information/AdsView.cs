/*
 * Layout makes a page and a pip for each banner, and a lit pip that marks the current page.
 * ScrollRandom moves the view by a timer, while the view reports its centred page to OnViewCenter,
 * which moves the lit pip. Both write oldIndex, so the next move starts from where the player left
 * the view. Check HasBanners first, since Layout needs at least one banner.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>A carousel with a banner for each link that is set. It wanders to a neighbouring page every few seconds.</summary>
public sealed class AdsView : Widget
{
    const float PageSeconds = 5, PipPitch = 0.3f, PipY = -0.73f;

    readonly List<SceneObject> nodePos = [];
    ScrollView scrollView = null!;
    SceneObject nodeObj = null!;
    int oldIndex;

    public static bool HasBanners => Banners.Count > 0;

    /// <summary>
    /// The list is built anew at each read, without the banners whose link is empty; Layout
    /// therefore reads it once and keeps it.
    /// </summary>
    static List<(string Icon, string Text, string Link)> Banners => new List<(string, string, string Link)>
    {
        ("ships", "txt_ourgames", GameHyperlinks.LinkMoreGames), ("play", "Tide Warden", GameHyperlinks.LinkTideWarden),
        ("language", "txt_fanpage", GameHyperlinks.LinkFacebookPageAddress), ("star", "txt_rate", GameHyperlinks.LinkRateUs),
    }.FindAll(banner => banner.Link != "");

    public override void OnStart() => Delay(nameof(ScrollRandom), 0, PageSeconds);

    public void ScrollRandom()
    {
        if (nodePos.Count < 2 || scrollView.IsDragged)
            return;
        // The ends turn back and a page between them goes either way: of four pages, 0 leads to 1,
        // 3 leads to 2, and 1 leads to 0 or 2.
        oldIndex += oldIndex == 0 ? 1 : oldIndex == nodePos.Count - 1 ? -1 : Chance.Range(0, 2) == 0 ? 1 : -1;
        scrollView.MoveToIndex(oldIndex);
    }

    public void OnViewCenter(int index)
    {
        // An index beyond the ends is pulled back: with three pages, -1 becomes 0 and 3 becomes 2.
        oldIndex = Math.Clamp(index, 0, nodePos.Count - 1);
        nodeObj.Position = nodePos[oldIndex].Position;
    }

    protected override void Layout()
    {
        var banners = Banners;
        Object.Panel(0, -0.08f, AdUrl.Width + 0.44f, AdUrl.Height + 0.6f);
        var pages = Object.Strip(0, 0, AdUrl.Width, AdUrl.Height, AdUrl.Width);
        pages.Show<AdUrl>(banners.Count, (banner, i) => banner.Set(banners[i].Icon, banners[i].Text, banners[i].Link));
        scrollView = pages.view!;
        (scrollView.fixedStep, scrollView.distanceStep, scrollView.onCenter) = (true, AdUrl.Width, OnViewCenter);
        // Centres the row of pips: four of them stand at -0.45, -0.15, 0.15 and 0.45.
        for (var i = 0; i < banners.Count; i++)
            nodePos.Add(Object.Picture((i - (banners.Count - 1) / 2f) * PipPitch, PipY, "ui/pip-off", 0.24f).Object);
        nodeObj = Object.Picture(nodePos[0].LocalPosition.X, PipY, "ui/pip", 0.24f).Object;
    }
}
