namespace Quorvane.Core;

/// <summary>The square that shows an item, a ship, a drone or a reward: frame in the colour of its rank, picture, amount and marks.</summary>
public sealed class IconCell : Widget
{
    /// <summary>Its usual size; a cell of another size is scaled as a whole.</summary>
    public const float UsualSize = 1.9f;

    public Sprite frame = null!, picture = null!;
    public Label amount = null!;

    Sprite? padlock, selection;
    SceneObject? dot;
    Color rank = Palette.Locked;
    ButtonEvents? button;

    /// <param name="art">The whole path of the picture, or nothing for an empty cell.</param>
    /// <param name="rank">0 to 4, or -1 for things without one.</param>
    /// <param name="number">Shown as x5; 0 and 1 show nothing.</param>
    public void Set(string art, int rank = -1, int number = 0)
    {
        picture.Show(art);
        this.rank = rank >= 0 ? Palette.Ranks[Math.Min(rank, Palette.Ranks.Length - 1)] : Palette.Caption;
        frame.Color = Locked ? Palette.Locked : this.rank;
        amount.Text = number > 1 ? "x" + number : "";
    }

    /// <summary>Makes the cell a button.</summary>
    public Action? Click
    {
        set
        {
            button ??= Object.Pressable(UsualSize, UsualSize, null);
            button.eventClick = value;
        }
    }

    public bool Locked
    {
        get => padlock is { ActiveSelf: true };
        set
        {
            if (value)
                padlock ??= Object.Picture(0, -0.1f, "ui/lock", 0.8f);
            padlock?.SetActive(value);
            picture.Grey = value ? 1 : 0;
            frame.Color = value ? Palette.Locked : rank;
        }
    }

    public bool Selected
    {
        set
        {
            if (value)
                selection ??= Object.Sliced(0, 0, UsualSize + 0.3f, UsualSize + 0.3f, "ui/select");
            selection?.SetActive(value);
        }
    }

    /// <summary>Whether it asks for attention.</summary>
    public bool Marked
    {
        set
        {
            if (value)
                dot ??= Object.Dot(UsualSize / 2 - 0.1f, UsualSize / 2 - 0.1f);
            dot?.SetActive(value);
        }
    }

    protected override void Layout()
    {
        frame = Object.Sliced(0, 0, UsualSize, UsualSize, "ui/cell");
        frame.Color = rank;
        picture = Object.Picture(0, 0.03f, "", 1.3f);
        amount = Object.Text(UsualSize / 2 - 0.3f, -UsualSize / 2 + 0.38f, "", TextStyles.BattleNumber, 3.6f, 0, Align.Right);
    }
}
