using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>A ship, drone or droid in a list of the hangar: its picture in the frame of its rank, its level, and where it flies.</summary>
public sealed class Cell : Widget
{
    public const float Size = 1.86f;
    const float Half = Size / 2, TagLeft = 0.08f, TagAir = 0.36f, TagHeight = 0.44f, TagRoom = Size - 2 * TagLeft - TagAir;

    public Sprite mainRenderer = null!, cellRenderer = null!;
    public SceneObject parentStatus = null!, parentLv = null!;
    public Label textStatus = null!, textLv = null!;
    public ButtonEvents button = null!;

    /// <summary>Shown on those that are not released yet.</summary>
    public SceneObject locked = null!;

    SceneObject dot = null!, notOwned = null!;

    public int id { get; private set; }

    /// <summary>Whether it asks for attention.</summary>
    public bool Marked { set => dot.SetActive(value); }

    /// <param name="rank">-1 for one that isn't owned; it is grey unless it flies along.</param>
    /// <param name="status">The mark of its slot, or nothing.</param>
    /// <param name="lv">-1: without a level.</param>
    public void SetCell(int id, string picture, int rank, string status = "", int lv = -1)
    {
        this.id = id;
        mainRenderer.Show(picture);
        mainRenderer.Grey = rank < 0 && status == "" ? 1 : 0;
        cellRenderer.Color = rank < 0 ? Palette.Locked : Palette.Ranks[rank];
        notOwned.SetActive(rank < 0 && picture != "");
        SetSelect(status);
        SetLv(lv);
    }

    /// <summary>Only what is released can be pressed.</summary>
    public void SetCell(bool actived)
    {
        locked.SetActive(!actived);
        button.Enabled = actived;
    }

    public void SetSelect(string status)
    {
        parentStatus.SetActive(status != "");
        textStatus.SetText(status);
        var share = TagRoom / Math.Max(textStatus.PreferredWidth, TagRoom);
        textStatus.Scale = new Vector2(share);
        var width = textStatus.PreferredWidth * share + TagAir;
        parentStatus.Get<Sprite>()!.Size = new Vector2(width, TagHeight);
        parentStatus.LocalPosition = parentStatus.LocalPosition with { X = TagLeft - Half + width / 2 };
    }

    public void SetLv(int lv)
    {
        parentLv.SetActive(lv >= 0);
        textLv.SetText($"<size=2.6>Lvl.</size> {lv}");
    }

    protected override void Layout()
    {
        cellRenderer = Object.Sliced(0, 0, Size, Size, "ui/cell");
        mainRenderer = Object.Picture(0, 0.06f, "", 1.34f);
        parentStatus = Object.Sliced(0, Half - 0.3f, TagHeight, TagHeight, "ui/tag-blue").Object;
        textStatus = parentStatus.Text(0, 0.01f, "", TextStyles.ButtonBlue, 3);
        parentLv = Object.Group(0, 0, "Level");
        textLv = parentLv.Text(Half - 0.24f, -Half + 0.34f, "", TextStyles.OnBar, 3.6f, 0, Align.Right);
        notOwned = Object.Picture(Half - 0.36f, -Half + 0.38f, "ui/lock", 0.44f).Object;
        locked = Object.Picture(0, 0, "ui/lock", 0.8f).Object;
        dot = Object.Dot(Half - 0.1f, Half - 0.1f);
        dot.SetActive(false);
        button = Object.Pressable(Size, Size, null);
    }
}
