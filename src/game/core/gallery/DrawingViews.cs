/*
 * Splits the screen into three bands: the grounds on top, the enlarged view in the middle,
 * silhouette and grey side by side below. For each view Build makes a masked cell with Area, gets
 * a scale from Fit and sets the drawing in with Place, whose returned sprite it can still tint.
 * The bands are 4.8, 10.4 and 4 units high and together fill the 19.2 from Top to -Top.
 */
namespace Quorvane.Core;

/// <summary>
/// One drawing in the views by which it is judged: real size on three grounds, four times enlarged, as a black
/// silhouette of half the size, and in grey.
/// </summary>
static class DrawingViews
{
    const float Width = 10.8f, Top = 9.6f, Column = Width / 3;
    const float GroundHeight = 4.8f, SmallHeight = 4;
    static readonly string[] grounds = ["terrain/harbour/far", "terrain/ice/far", "terrain/volcano/far"];
    /// <summary>
    /// Read by the same index as grounds, so it needs a colour for each entry there.
    /// </summary>
    static readonly string[] groundsInstead = ["07203A", "26506E", "261614"];

    public static void Build(Art art)
    {
        new SceneObject("Camera").Add<Camera>();
        for (var i = 0; i < grounds.Length; i++)
        {
            var area = Area($"ground {i}", new Vector2(-Column + i * Column, Top - GroundHeight / 2), new Vector2(Column, GroundHeight), groundsInstead[i]);
            // Without this picture the plain colour of the area stays as the ground.
            if (Assets.Find<Art>(grounds[i]) is { } far)
                Place(area, far, 1, 1).Mask = MaskMode.Inside;
            Place(area, art, Fit(art, Column, GroundHeight, 1), 2);
        }
        var middle = Top - GroundHeight;
        // Takes what the other bands leave: from 4.8 down to -5.6, so 10.4 high with its centre at
        // -0.4.
        var large = Area("enlarged", new Vector2(0, (middle + SmallHeight - Top) / 2), new Vector2(Width, middle - SmallHeight + Top), "141C2C");
        Place(large, art, Fit(art, Width, middle - SmallHeight + Top, 4), 2);
        Place(Area("silhouette", new Vector2(-Column * 0.75f, -Top + SmallHeight / 2), new Vector2(Column * 1.5f, SmallHeight), "C8CED8"),
            art, Fit(art, Column * 1.5f, SmallHeight, 0.5f), 2).Color = Color.Black;
        Place(Area("grey", new Vector2(Column * 0.75f, -Top + SmallHeight / 2), new Vector2(Column * 1.5f, SmallHeight), "2A2E36"),
            art, Fit(art, Column * 1.5f, SmallHeight, 1), 2).Grey = 1;
    }

    /// <summary>
    /// The wanted scale is an upper limit. A drawing of 4 by 2 units, wanted at 4 in 10.8 by 10.4,
    /// gets min(4, 2.7, 5.2) = 2.7.
    /// </summary>
    static float Fit(Art art, float width, float height, float wanted) => Math.Min(wanted, Math.Min(width / art.Size.X, height / art.Size.Y));

    static SceneObject Area(string name, Vector2 centre, Vector2 size, string color)
    {
        var area = new SceneObject(name) { Position = centre.WithZ() };
        area.Add<MaskArea>().Size = size;
        var back = new SceneObject("back", area).Add<Sprite>();
        back.Art = Assets.Get<Art>("ui/white");
        back.Size = size;
        back.Color = Color.Hex(color);
        return area;
    }

    static Sprite Place(SceneObject area, Art art, float scale, int order)
    {
        var at = new SceneObject(art.Name, area) { Scale = new Vector2(scale) };
        var sprite = at.Add<Sprite>();
        sprite.Art = art;
        sprite.Order = order;
        sprite.Mask = MaskMode.Inside;
        // Centres the picture, not its pivot, in the area; y is flipped because pixels count
        // downwards. With 200 by 100 pixels, a pivot at (100, 100), 100 pixels a unit and scale 1,
        // the object moves to (0, -0.5).
        at.LocalPosition = ((art.Pivot - art.Pixels / 2) * new Vector2(1, -1) / art.PixelsPerUnit * scale).WithZ();
        return sprite;
    }
}
