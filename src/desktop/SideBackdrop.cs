using Raylib_cs;
using Color = Raylib_cs.Color;

namespace Quorvane.Desktop;

/// <summary>A dim night sky in the parts of the window that the game's picture leaves free. It stands still, so that it never draws the eye.</summary>
sealed class SideBackdrop
{
    const int Width = 960, Height = 540, Stars = 420;

    Texture2D sky;

    /// <param name="view">Where the game's picture lies, in the middle of the window and in pixels of the card.</param>
    public void Draw(Rect view)
    {
        var window = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var free = view.Min * window / new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (free.X < 1 && free.Y < 1)
            return;
        if (sky.Id == 0)
            Paint();
        var size = free.X >= 1 ? window with { X = free.X } : window with { Y = free.Y };
        var scale = Math.Min(Width / window.X, Height / window.Y);
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, window - size])
            Raylib.DrawTexturePro(sky, new Rectangle(corner * scale, size * scale), new Rectangle(corner, size), Vector2.Zero, 0, Color.White);
        Raylib.DrawRectangleLinesEx(new Rectangle(free - new Vector2(2), window - 2 * free + new Vector2(4)), 2, new Color(35, 74, 128));
        Rlgl.DrawRenderBatchActive();
    }

    void Paint()
    {
        var image = Raylib.GenImagePerlinNoise(Width, Height, 0, 0, 2.6f);
        var chance = new Random(1);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
            {
                var cloud = MathF.Pow(Raylib.GetImageColor(image, x, y).R / 255f, 2.4f);
                // A little grain keeps such dark shades from forming bands.
                var grain = chance.NextSingle() * 1.5f;
                Raylib.ImageDrawPixel(ref image, x, y, new Color((int)(4 + 30 * cloud + grain), (int)(7 + 38 * cloud + grain), (int)(18 + 78 * cloud + grain)));
            }
        for (var star = 0; star < Stars; star++)
        {
            var light = 45 + (int)(95 * MathF.Pow(chance.NextSingle(), 3));
            Raylib.ImageDrawPixel(ref image, chance.Next(Width), chance.Next(Height), new Color(light, light + 12, light + 35));
        }
        sky = Raylib.LoadTextureFromImage(image);
        Raylib.SetTextureFilter(sky, TextureFilter.Bilinear);
        Raylib.UnloadImage(image);
    }
}
