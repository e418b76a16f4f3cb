/*
 * Puts a numbered tip into a label each time the widget is enabled, and shows the steering picture
 * only on the first showing, together with tip 0.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Shell;

/// <summary>One tip for the next battle. The first of all has a picture and tells how to steer.</summary>
public sealed class LoadingTipText : Widget
{
    const int UsualTips = 4, AllTips = 6;

    internal static readonly SavedFlag wasShown = new("FIRST_TIP_LOADING");

    Label textTip = null!;
    SceneObject imageTip = null!;

    public override void OnEnable()
    {
        // Both calls run on each enable. On the first showing the drawn number is dropped in
        // favour of 0, so that the text fits the picture.
        var (tip, isFirst) = (TipText.Draw(UsualTips, AllTips), wasShown.First());
        imageTip.SetActive(isFirst);
        textTip.SetText("txt_tiploading_" + (isFirst ? 0 : tip));
    }

    protected override void Layout()
    {
        var panel = Object.Panel(0, -3.9f, 9.4f, 1.9f);
        textTip = panel.Text(0, 0, "", TextStyles.Body, 4.8f, 8);
        imageTip = Object.Group(0, -6.9f, "Picture");
        imageTip.Picture(0, 0.3f, "ships/10001/portrait", 2.2f);
        imageTip.Picture(-1.9f, 0.3f, "icons/menu/arrow", 0.8f).FlipX = true;
        imageTip.Picture(1.9f, 0.3f, "icons/menu/arrow", 0.8f);
        imageTip.Picture(0.5f, -0.8f, "ui/hand", 1.2f);
    }
}
