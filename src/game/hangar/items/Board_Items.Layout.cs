/*
 * Builds the screen of the items: a coin counter on top, a panel with the details of one stat, and
 * a column of tabs below. The parts that change later are kept in fields, and most of their texts
 * start empty. There is one Tab_Item for each entry of tabs, under the same index.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

public sealed partial class Board_Items
{
    /// <summary>
    /// Tab i stands at 2.05 - i * 1.68, so the first three are at 2.05, 0.37 and -1.31. The pitch
    /// just exceeds the selection frame's 1.62, which keeps the frame off the neighbours.
    /// </summary>
    const float TabPitch = 1.68f, FirstTabY = 2.05f;

    static readonly Color completeColor = Color.Hex("92D62F");

    readonly Tab_Item[] allTabs = new Tab_Item[tabs.Length];
    SceneObject selectObject = null!, parentPoints = null!;
    Sprite iconStat = null!;
    Label textStatName = null!, textStatInfo = null!, textComplete = null!;
    Button btnUpgrade = null!;
    Bar lvProgress = null!;
    Counter textWingCoins = null!;

    [Plays("Pop")] Animator iconAnim = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        var top = Object.Edge(Anchor.Top);
        top.Title(-2.3f, 7.4f, "txt_items", 7.4f, 5.2f);
        textWingCoins = top.Counter(2.95f, 7.4f, 2.5f, "menu/wing-coin");
        top.Caption(3.1f, 6.88f, "txt_wingcoins", 2.4f, 2.8f);
        top.IconButton(4.6f, 7.4f, 0.7f, "menu/plus", OnPressedButtonAddWingCoins);

        var panel = Object.Panel(0, 4.8f, 10.1f, 3.6f);
        var box = panel.Group(-3.75f, 0.2f, "Icon");
        box.Sliced(0, 0, 2.1f, 2.1f, "ui/cell").Color = Palette.Caption;
        // The picture has a group of its own inside the box, so the animation moves it without the
        // frame.
        iconAnim = box.Group(0, 0.04f, "Picture").Animate();
        iconStat = iconAnim.Object.Picture(0, 0, "", 1.5f);
        textStatName = panel.Heading(-2.4f, 1.2f, "", 4.4f, 6.9f);
        textStatInfo = panel.Body(-2.4f, 0.35f, "", 3.8f, 6.9f);
        textComplete = panel.Text(1.1f, -1.05f, "", TextStyles.Number, 4.6f, 6.9f);
        parentPoints = panel.Group(-0.75f, -1.05f, "Points");
        lvProgress = parentPoints.Bar(0, 0, 3.2f, 0.5f, Palette.Gold);
        btnUpgrade = panel.Button(3.2f, -1.05f, 3, 1.05f, Look.Gold, "", OnPressedButtonStatUpgrade);
        // Adds a label only if the button, made with an empty text, came without one; later code
        // can then rely on it.
        btnUpgrade.label ??= btnUpgrade.Object.Text(0, 0.02f, " ", TextStyles.ButtonGold, 4.6f, 2.5f);

        for (var i = 0; i < tabs.Length; i++)
            allTabs[i] = Object.Part<Tab_Item>(0, FirstTabY - i * TabPitch);
        // Starts at the origin, where no tab has its centre, so it has to be moved to the chosen
        // tab.
        selectObject = Object.Sliced(0, 0, 1.62f, 1.62f, "ui/select").Object;
    }
}
