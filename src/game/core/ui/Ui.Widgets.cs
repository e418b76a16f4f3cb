/*
 * Builds the working pieces of a screen as extension methods on a scene object. A typical method
 * draws a frame or opens a group, adds the component that runs the piece, and stores the drawn
 * parts in that component's fields. Creation order matters, since a later part lies over an
 * earlier one. List and Strip both go through Scroll, which joins a ScrollView, a mask and an
 * ItemGrid; the caller then fills the returned grid, which measures its items into a box it shares
 * with the view.
 */
namespace Quorvane.Core;

// Bars, cells, tabs, lists and whatever else has a life of its own.
public static partial class Ui
{
    /// <summary>
    /// Free space on one side of a fill, so a fill is smaller than its frame by twice this: a bar
    /// of 3 by 0.5 gets a fill of 2.9 by 0.4.
    /// </summary>
    const float BarBorder = 0.05f;

    public static Bar Bar(this SceneObject parent, float x, float y, float width, float height, Color? color = null, string text = "")
    {
        var frame = parent.Sliced(x, y, width, height, "ui/bar");
        var bar = frame.Add<Bar>();
        bar.fill = frame.Object.Sliced(0, 0, width - 2 * BarBorder, height - 2 * BarBorder, "ui/bar-fill");
        bar.fill.Color = color ?? Palette.Good;
        // The letters grow with the bar up to size 4: a height of 0.3 gives 2.55, and from about
        // 0.47 on the limit holds.
        bar.label = frame.Object.Text(0, 0, text, TextStyles.OnBar, Math.Min(height * 8.5f, 4));
        return bar;
    }

    /// <summary>A number on a dark field with its icon at the left end.</summary>
    public static Counter Counter(this SceneObject parent, float x, float y, float width, string icon)
    {
        const float height = 0.62f;
        var frame = parent.Sliced(x, y, width, height, "ui/bar");
        var counter = frame.Add<Counter>();
        // The icon's longer side, 0.78, exceeds the field's height of 0.62, so it can stand out
        // over the edge; the number sits 0.2 right of the middle, away from it.
        counter.icon = frame.Object.Icon(-width / 2 + 0.16f, 0, icon, 0.78f);
        counter.label = frame.Object.Number(0.2f, 0.01f, "0", 4);
        return counter;
    }

    public static IconCell Cell(this SceneObject parent, float x, float y, float size = IconCell.UsualSize, Action? click = null)
    {
        var cell = parent.Part<IconCell>(x, y);
        // The cell is laid out at its usual size and then scaled as a whole, so its parts keep
        // their proportions.
        cell.Scale = new Vector2(size / IconCell.UsualSize);
        if (click != null)
            cell.Click = click;
        return cell;
    }

    /// <summary>Tabs side by side; the number of the pressed one goes to the handler.</summary>
    public static Tabs Tabs(this SceneObject parent, float x, float y, float width, float height, Action<int> select, params ReadOnlySpan<string> texts)
    {
        const float gap = 0.2f;
        var row = parent.Group(x, y, "Tabs");
        var tabs = row.Add<Tabs>();
        tabs.onSelect = select;
        // Needs at least one text, because the light is placed by the first tab. Three texts in a
        // width of 9 give a pitch of 3, tabs 2.8 wide and centres at -3, 0 and 3.
        var pitch = width / texts.Length;
        var size = new Vector2(pitch - gap, height);
        for (var i = 0; i < texts.Length; i++)
        {
            // The index is a new variable in each round. The loop counter is shared by the whole
            // loop, so a handler that captured it would report texts.Length for whichever tab is
            // pressed.
            var (place, index) = (row.Inset((i - (texts.Length - 1) / 2f) * pitch, 0, size.X, size.Y), i);
            place.Pressable(size.X, size.Y, () => tabs.Press(index)).type = ButtonType.None;
            tabs.places.Add(place);
        }
        // Made after the fields and before the labels, so the light covers a field but not its
        // text.
        tabs.light = row.Sliced(tabs.places[0].LocalPosition.X, 0, size.X, size.Y, "ui/button-blue").Object;
        for (var i = 0; i < texts.Length; i++)
            tabs.labels.Add(row.Text(tabs.places[i].LocalPosition.X, 0.02f, texts[i], TextStyles.ButtonGrey, 4, size.X - 2 * Air));
        tabs.Show(0);
        return tabs;
    }

    /// <summary>A list that scrolls up and down behind a window; its items stand in columns, so far apart from row to row.</summary>
    public static ItemGrid List(this SceneObject parent, float x, float y, float width, float height, float rowPitch = 1.26f, int columns = 1) =>
        parent.Scroll(x, y, width, height, TypeScroll.vertical, columns, new Vector2(width / columns, rowPitch));

    /// <summary>A row of items that scrolls sideways.</summary>
    public static ItemGrid Strip(this SceneObject parent, float x, float y, float width, float height, float pitch) =>
        parent.Scroll(x, y, width, height, TypeScroll.horizoltal, int.MaxValue, new Vector2(pitch, height));

    public static Slider Slider(this SceneObject parent, float x, float y, float width, Action<float> change, float maxValue = 1, float step = 0.1f)
    {
        const float height = 0.36f, handle = 0.72f;
        var row = parent.Group(x, y, "Slider");
        var slider = row.Add<Slider>();
        var track = row.Sliced(0, 0, width, height, "ui/slider");
        // The box is 1 high while the track shows only 0.36, so a finger slightly above or below
        // the track still meets it.
        slider.backgroundBox = track.Add<BoxCollider>();
        slider.backgroundBox.Size = new Vector2(width, 1);
        slider.fillRenderer = row.Sliced(0, 0, width - 2 * BarBorder, height - 2 * BarBorder, "ui/slider-fill");
        slider.handleBox = row.Picture(0, 0, "ui/knob", handle).Add<BoxCollider>();
        slider.handleBox.Size = new Vector2(handle);
        slider.maxValue = maxValue;
        slider.step = step;
        slider.Show(0);
        // Set after Show(0), so that bringing the slider to its first value can't reach the
        // caller's handler.
        slider.onChange = change;
        return slider;
    }

    /// <summary>An on-off switch; its value is 1 or 0.</summary>
    public static Slider Switch(this SceneObject parent, float x, float y, Action<bool> change)
    {
        var row = parent.Group(x, y, "Switch");
        var slider = row.Add<Slider>();
        slider.leftObj = row.Picture(0, 0, "ui/switch-on").Object;
        slider.rightObj = row.Picture(0, 0, "ui/switch-off").Object;
        slider.backgroundBox = row.Group(0, 0, "Track").Add<BoxCollider>();
        slider.backgroundBox.Size = new Vector2(1.5f, 0.9f);
        slider.handleBox = row.Group(0, 0, "Handle").Add<BoxCollider>();
        slider.handleBox.Size = new Vector2(0.7f, 0.7f);
        slider.step = 1;
        slider.Show(0);
        // The slider reports a number; above one half counts as on. Here too the handler comes
        // after the first Show.
        slider.onChange = value => change(value > 0.5f);
        return slider;
    }

    /// <summary>A line to type into; the hint is seen while it is empty.</summary>
    public static TextField TextField(this SceneObject parent, float x, float y, float width, float height, string hint, int maxLength, float size = 4)
    {
        const float margin = 0.3f, glow = 0.16f;
        var face = parent.Inset(x, y, width, height);
        var field = face.Pressable<TextField>(width, height, null);
        field.type = ButtonType.None;
        field.maxLength = maxLength;
        field.room = width - 2 * margin;
        // Larger than the face by the glow, so it stands out 0.08 on each side.
        field.frame = face.Sliced(0, 0, width + glow, height + glow, "ui/field").Object;
        const float pastCaret = 0.1f;
        var hintStyle = TextStyles.Body with { Color = Palette.Disabled };
        // The hint begins a little to the right of where typed text begins, which leaves the caret
        // free at the start. In a field 5 wide the line starts at -2.2, the hint at -2.1, and the
        // hint may take 4.3 of the 4.4 units of room.
        field.hint = face.Text(margin + pastCaret - width / 2, 0, hint, hintStyle, size * 0.9f, field.room - pastCaret, Align.Left);
        field.line = face.Body(margin - width / 2, 0, "", size);
        field.caret = face.Caret(size);
        field.Text = "";
        return field;
    }

    /// <summary>The mark in a text of that size where the next letter goes.</summary>
    internal static SceneObject Caret(this SceneObject parent, float size)
    {
        var caret = parent.Picture(0, 0, "ui/white");
        // The height follows the text size: size 4 gives a mark 0.5 high. KeyBoard uses the same
        // mark for its line.
        caret.Size = new Vector2(0.04f, size * 0.125f);
        caret.Color = Palette.Cyan;
        return caret.Object;
    }

    /// <summary>The turning ring of a wait; hidden until it is switched on.</summary>
    public static SceneObject BusyMark(this SceneObject parent, float x, float y, float size = 1.2f)
    {
        var mark = parent.Picture(x, y, "ui/busy", size).Object;
        mark.SetActive(false);
        mark.Add<BusyMark>();
        return mark;
    }

    /// <summary>A key of the keyboard with its name on it.</summary>
    public static SceneObject KeyCap(this SceneObject parent, float x, float y, string key, float width = 0.46f)
    {
        var cap = parent.Sliced(x, y, width, 0.46f, "ui/key").Object;
        cap.Text(0, 0.02f, key, TextStyles.Number, 2.9f, width - 0.1f);
        return cap;
    }

    /// <summary>The red dot that asks for attention; it belongs on an upper right corner.</summary>
    public static SceneObject Dot(this SceneObject parent, float x, float y)
    {
        var dot = parent.Picture(x, y, "ui/dot", 0.36f);
        dot.Add<Pulse>();
        return dot.Object;
    }

    static ItemGrid Scroll(this SceneObject parent, float x, float y, float width, float height, TypeScroll type, int columns, Vector2 pitch)
    {
        var root = parent.Group(x, y, "List");
        // Has to be on the root before anything is drawn below it, because Draw masks a picture
        // only if it finds a ScrollView among the parents.
        var view = root.Add<ScrollView>();
        view.type = type;
        root.Add<MaskArea>().Size = new Vector2(width, height);
        view.boxBound = Measure(root, "BoundImage", 0, 0);
        view.boxBound.Size = new Vector2(width, height);

        // Both start in the upper left corner of the window, the moving object along the way the list scrolls.
        var corner = new Vector2(-width / 2, height / 2);
        var along = type == TypeScroll.vertical ? Vector2.UnitY : Vector2.UnitX;
        // The corner is split in two: the view port takes the part along the scrolling axis, the
        // content the part across it. For an upright list of 6 by 8 the view port stands at (0, 4)
        // and the content at (-3, 0) inside it, together the corner (-3, 4).
        view.viewPort = root.Group(corner.X * along.X, corner.Y * along.Y, "View Port");
        var start = corner * (Vector2.One - along);
        view.boxContent = Measure(view.viewPort, "Content Size", start.X, start.Y);
        var grid = view.viewPort.Group(start.X, start.Y, "Content").Add<ItemGrid>();
        // Strip passes int.MaxValue, so the grid's division puts its items in row 0.
        grid.columns = columns;
        grid.pitch = pitch;
        grid.view = view;
        // Arrange writes the extent of the shown items into this box, so the grid and the view
        // must hold the same one.
        grid.boxContent = view.boxContent;
        // The mark stands 0.15 outside the right edge of the window, where the list's mask would
        // hide it; ScrollMark therefore turns masking off for its strips.
        if (type == TypeScroll.vertical)
            ScrollMark.AddTo(view, width / 2 + 0.15f);
        return grid;

        static BoxCollider Measure(SceneObject parent, string name, float x, float y)
        {
            var measure = parent.Group(x, y, name);
            // These boxes only measure. On the default layer they stay out of the pointer's
            // search, which asks for the UI layer.
            measure.Layer = Layer.Default;
            return measure.Add<BoxCollider>();
        }
    }
}
