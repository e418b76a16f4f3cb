/*
 * Draws one item or droid as a picture, a name and a row of five stat cells, and reports taps on
 * them. Layout builds the sprites and must have run before SetTabInfo, which binds the widget to
 * an index and wires the clicks. UpdateStatInfo then colours the cells from the saved points and
 * rules of Board_Items; it keeps no copy of them, so it has to be called again after a purchase.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>A battle item or droid with its five stats in a row.</summary>
public sealed class Tab_Item : Widget
{
    const float Width = 10.1f, Height = 1.58f, FirstX = -2.3f, Pitch = 1.65f, StatSize = 1.32f, DotPitch = 0.2f;
    /// <summary>
    /// Has to be at least the highest value of Board_Items.GetMaxPoints, or bought points would
    /// have no dot.
    /// </summary>
    const int MostDots = 5;

    static readonly Color bought = Color.Hex("398BF3"), open = Color.Hex("A9B8D4"), closed = Color.Hex("4B586F");

    /// <summary>The kind: 1 to 3 for items, 101 to 103 for droids.</summary>
    public int index { get; private set; }

    public readonly SceneObject[] parentStats = new SceneObject[Board_Items.Stats];
    readonly Sprite[] allStatRenderers = new Sprite[Board_Items.Stats], allBorderStatRenderers = new Sprite[Board_Items.Stats];
    readonly Sprite[,] parentPoints = new Sprite[Board_Items.Stats, MostDots];
    readonly SceneObject[] locks = new SceneObject[Board_Items.Stats];
    Sprite iconRenderer = null!;
    Label textName = null!;

    public void SetTabInfo(int index, Action<Tab_Item, int> callback)
    {
        this.index = index;
        iconRenderer.Show("icons/drop-items/" + index);
        textName.SetText(Board_Items.GetItemName(index));
        for (var i = 0; i < Board_Items.Stats; i++)
        {
            // Each click needs its own copy: a lambda that captured i would see the loop's final
            // value, 5, whichever cell was tapped.
            var stat = i;
            allStatRenderers[i].Show($"icons/drop-items/{index}-{i}");
            parentStats[i].Get<ButtonEvents>()!.eventClick = () => callback(this, stat);
        }
        UpdateStatInfo();
    }

    public void UpdateStatInfo()
    {
        for (var stat = 0; stat < Board_Items.Stats; stat++)
        {
            var (points, most) = (Board_Items.GetStatPoints(index, stat), Board_Items.GetMaxPoints(index, stat));
            var inOrder = Board_Items.IsInOrder(index, stat);
            // With points 1, 0, 0, 0, 0 the first cell is bought, the second open and the other
            // three closed, as each of those has an empty stat before it.
            allBorderStatRenderers[stat].Color = points > 0 ? bought : inOrder ? open : closed;
            allStatRenderers[stat].Grey = inOrder ? 0 : 1;
            allStatRenderers[stat].Color = inOrder ? Color.White : Color.Hex("878787");
            // The padlock stands only for a missing VIP level; a stat that is out of order is
            // greyed instead.
            locks[stat].SetActive(inOrder && !Board_Items.IsOpenToVip(index, stat));
            for (var dot = 0; dot < MostDots; dot++)
            {
                // Stats that take a single point show no dots, since the border already tells
                // whether it is bought.
                parentPoints[stat, dot].SetActive(most > 1);
                parentPoints[stat, dot].Color = dot < points ? Palette.Gold : Palette.Locked.WithAlpha(0.7f);
            }
        }
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        iconRenderer = Object.Picture(-4.2f, 0.2f, "", 1.05f);
        textName = Object.Caption(-4.2f, -0.56f, "", 2.8f, 1.5f);
        for (var i = 0; i < Board_Items.Stats; i++)
        {
            var stat = parentStats[i] = Object.Group(FirstX + i * Pitch, 0, "Stat " + i);
            allBorderStatRenderers[i] = stat.Sliced(0, 0, StatSize, StatSize, "ui/cell");
            allStatRenderers[i] = stat.Picture(0, 0.04f, "", 0.9f);
            for (var dot = 0; dot < MostDots; dot++)
                parentPoints[i, dot] = stat.Picture((dot - 2) * DotPitch, -0.5f, "ui/disc", 0.16f);
            locks[i] = stat.Picture(0.46f, 0.44f, "ui/lock", 0.42f).Object;
            // The area is as wide as the pitch, so neighbouring cells meet without a gap or
            // overlap. The click stays null until SetTabInfo sets it.
            stat.Pressable(Pitch, Height, null);
        }
    }
}
