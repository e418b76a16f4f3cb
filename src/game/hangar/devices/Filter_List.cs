/*
 * Lets the player choose one of eight filters from entries that slide up out of a menu button.
 * ShowHide only sets the flag and the cover; OnFrame then moves the entries towards the place the
 * flag asks for. Select closes the list, marks the entry and only then tells onSelect, which must
 * be set before the first choice.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>A button that opens the list of filters above itself.</summary>
public sealed class Filter_List : Widget
{
    public const int Entries = 8;
    const float Speed = 24, Width = 3.6f, Height = 1.15f, EntryHeight = 0.74f, FirstY = 1.1f;

    // The whole picture, seen from its foot.
    static readonly Vector2 everything = new(32, 52);

    /// <summary>Spacing of the open entries.</summary>
    public float distance = 0.8f;

    /// <summary>Hears the number of the chosen filter.</summary>
    public Action<int> onSelect = null!;

    readonly Button[] entries = new Button[Entries];
    SceneObject coverList = null!;
    Button menu = null!;
    bool show;

    /// <summary>Names the filter in use.</summary>
    public void SetFilter(int entry)
    {
        // Changes the looks only and does not call onSelect, so a caller that sets a filter from
        // code has to refresh its own list.
        menu.Text = "txt_filter_" + entry;
        for (var i = 0; i < Entries; i++)
            entries[i].Look = i == entry ? Look.Gold : Look.Blue;
    }

    public void OnPressedButtonMenu() => ShowHide(!show);
    public void OnPressedButtonClose() => ShowHide(false);

    public bool IsOpen => show;

    public override void OnEnable()
    {
        show = false;
        coverList.SetActive(false);
        for (var i = 0; i < Entries; i++)
            Place(i, 0);
    }

    public override void OnFrame()
    {
        for (var i = 0; i < Entries; i++)
        {
            // Entry i rests at 1.1 + 0.8 * i while open, so entry 7 goes up to 6.7, which takes
            // about 0.28 seconds at speed 24.
            var (y, target) = (entries[i].LocalPosition.Y, show ? FirstY + distance * i : 0);
            if (y != target)
                Place(i, Maths.MoveTowards(y, target, Speed * Time.RealDelta));
        }
    }

    void ShowHide(bool open)
    {
        show = open;
        coverList.SetActive(open);
    }

    // Closed entries are behind the button.
    void Place(int entry, float y)
    {
        entries[entry].LocalPosition = entries[entry].LocalPosition with { Y = y };
        // While the list closes, an entry stays active until it is back at 0, so that its way down
        // can be seen.
        entries[entry].SetActive(y > 0 || show);
    }

    protected override void Layout()
    {
        coverList = Object.Group(0, 0, "Cover");
        var cover = coverList.Veil();
        (cover.Size, cover.Color) = (everything, Palette.Night.WithAlpha(0.6f));
        coverList.Pressable(everything.X, everything.Y, OnPressedButtonClose);
        // The order of creation counts: cover, entries from last to first, then the menu button,
        // which hides the closed entries.
        for (var i = Entries - 1; i >= 0; i--)
        {
            var entry = i;
            entries[i] = Object.Button(0, 0, Width, EntryHeight, Look.Blue, "txt_filter_" + i, () => Select(entry), size: 3.8f);
        }
        menu = Object.Button(0, 0, Width, Height, Look.Blue, "txt_filter_0", OnPressedButtonMenu, "menu/arrow");
        menu.icon!.Object.LocalAngle = 90;
    }

    void Select(int entry)
    {
        OnPressedButtonClose();
        SetFilter(entry);
        onSelect(entry);
    }
}
