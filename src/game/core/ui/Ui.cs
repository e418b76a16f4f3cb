namespace Quorvane.Core;

/// <summary>
/// Puts the parts of a screen in their places, one line each: x and y from the middle of the parent, then width and height, all in units.
/// What comes later lies on top of what came before, for the eye and for the finger. In a list, all parts are cut at its window.
/// A text that begins with "txt_" is a key and follows the language.
/// </summary>
public static partial class Ui
{
    // More than any shape of the picture shows.
    static readonly Vector2 everything = new(16, 26);

    /// <summary>An empty place for parts that belong together.</summary>
    public static SceneObject Group(this SceneObject parent, float x = 0, float y = 0, string name = "Group") =>
        new(name, parent) { LocalPosition = new Vector3(x, y, 0) };

    /// <summary>A group whose parts keep their distance to an edge or corner of the picture, whatever its shape. Measure in the usual frame.</summary>
    public static SceneObject Edge(this SceneObject parent, Anchor anchor)
    {
        var group = parent.Group(0, 0, anchor.ToString());
        var anchors = group.Add<UIObjectAnchors>();
        anchors.anchor = anchor;
        anchors.isFixedScreenMaxSize = true;
        return group;
    }

    /// <summary>A widget with a layout of its own.</summary>
    public static T Part<T>(this SceneObject parent, float x, float y) where T : Widget, new()
    {
        var part = Widget.Make<T>(parent, root => root.LocalPosition = new Vector3(x, y, 0));
        return part;
    }

    /// <summary>A picture in its own size, or with its longer side as long as given.</summary>
    public static Sprite Picture(this SceneObject parent, float x, float y, string art, float size = 0)
    {
        var sprite = parent.Draw<Sprite>(x, y, art);
        sprite.Art = art == "" ? null : Assets.Get<Art>(art);
        if (size > 0)
            sprite.Fit(size);
        return sprite;
    }

    /// <summary>As <see cref="Picture"/>, from the icons: "menu/gem".</summary>
    public static Sprite Icon(this SceneObject parent, float x, float y, string icon, float size) =>
        parent.Picture(x, y, icon == "" ? "" : "icons/" + icon, size);

    /// <summary>A picture whose borders keep their width.</summary>
    public static Sprite Sliced(this SceneObject parent, float x, float y, float width, float height, string art)
    {
        var sprite = parent.Picture(x, y, art);
        sprite.Fit = Engine.Fit.Sliced;
        sprite.Size = new Vector2(width, height);
        return sprite;
    }

    /// <summary>A picture that fills the whole screen behind everything else and doesn't take part in the entrance.</summary>
    public static Sprite Backdrop(this SceneObject parent, string art, Color? tint = null)
    {
        var sprite = parent.Picture(0, 0, art);
        sprite.Color = tint ?? Color.White;
        sprite.Add<ObjectFullScreen>();
        return sprite;
    }

    /// <summary>The quiet background of screens: a world from far above, in the dark, with the edges in shadow.</summary>
    /// <param name="theme">A folder of terrain, such as "harbour" or "orbit".</param>
    public static void World(this SceneObject parent, string theme = "harbour")
    {
        var world = parent.Group(0, 0, "World");
        world.Backdrop($"terrain/{theme}/far", Color.Hex("7C8AA8"));
        foreach (var end in (ReadOnlySpan<int>)[1, -1])
        {
            var shade = world.Edge(end > 0 ? Anchor.Top : Anchor.Bottom).Picture(0, end * 7.6f, "ui/shade");
            shade.Size = new Vector2(everything.X, 4);
            shade.FlipY = end < 0;
        }
    }

    /// <summary>Darkens what lies below it.</summary>
    public static Sprite Veil(this SceneObject parent)
    {
        var sprite = parent.Picture(0, 0, "ui/white");
        sprite.Size = everything;
        sprite.Color = Palette.Veil;
        return sprite;
    }

    public static SceneObject Panel(this SceneObject parent, float x, float y, float width, float height) =>
        parent.Sliced(x, y, width, height, "ui/panel").Object;

    /// <summary>The panel of a popup, with a lit icon on its upper edge and a heading below that.</summary>
    public static void CrestedPanel(this SceneObject window, float height, string icon, string heading, float width = 8.4f)
    {
        var top = height / 2;
        var rays = window.Picture(0, top, "ui/rays", 7);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.3f), 1);
        rays.Add<Rotate>().speedRotate = 8;
        window.Panel(0, 0, width, height);
        window.Icon(0, top + 0.05f, icon, 2.2f);
        window.Heading(0, top - 1.75f, heading, 5.4f, width - 0.8f, Align.Centre);
    }

    /// <summary>A row or field on a panel.</summary>
    public static SceneObject Inset(this SceneObject parent, float x, float y, float width, float height) =>
        parent.Sliced(x, y, width, height, "ui/inset").Object;

    /// <summary>Gives a sprite another picture inside the same square.</summary>
    public static void Show(this Sprite sprite, string? art)
    {
        var size = sprite.Size ?? sprite.Art?.Size ?? Vector2.One;
        sprite.Art = string.IsNullOrEmpty(art) ? null : Assets.Get<Art>(art);
        sprite.Fit(Math.Max(size.X, size.Y));
    }

    /// <summary>Takes the colours from a thing and everything on it: 0 in colour, 1 grey.</summary>
    public static void SetGrey(this SceneObject target, float grey)
    {
        var all = new List<Drawable>();
        target.GetAll(all, true);
        foreach (var one in all)
            one.Grey = grey;
    }

    static void Fit(this Sprite sprite, float size)
    {
        if (sprite.Art is { } art)
            sprite.Size = art.Size * (size / Math.Max(art.Size.X, art.Size.Y));
        else
            sprite.Size = new Vector2(size);
    }

    internal static T Draw<T>(this SceneObject parent, float x, float y, string name) where T : Drawable, new()
    {
        var drawn = parent.Group(x, y, name).Add<T>();
        if (parent.GetInParents<ScrollView>() != null)
            drawn.Mask = MaskMode.Inside;
        return drawn;
    }
}
