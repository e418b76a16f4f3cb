using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>A dim night sky in the parts of the window that the game's picture leaves free. It stands still, so that it never draws the eye.</summary>
sealed unsafe class SideBackdrop
{
    const int Width = 960, Height = 540, Stars = 420, Layers = 6, Cells = 3, Border = 2;

    PictureTarget? sky;

    /// <param name="window">Its size in pixels.</param>
    /// <param name="view">Where the game's picture lies, in the middle of the window.</param>
    public void Draw(Vector2 window, Rect view)
    {
        var free = view.Min;
        if (free.X < 1 && free.Y < 1)
            return;
        if (sky == null)
            Paint(sky = new PictureTarget());
        var size = free.X >= 1 ? window with { X = free.X } : window with { Y = free.Y };
        var scale = Math.Min(Width / window.X, Height / window.Y);
        foreach (var corner in (ReadOnlySpan<Vector2>)[Vector2.Zero, window - size])
            sky.ShowIn(new Rect(corner, corner + size), new Rect(corner * scale, (corner + size) * scale));
        Fill(new Rect(view.Min - new Vector2(Border), view.Max + new Vector2(Border)), 35, 74, 128);
        Fill(view, 0, 0, 0);
    }

    static void Fill(Rect part, int red, int green, int blue)
    {
        Gl.Enable(EnableCap.ScissorTest);
        Gl.Scissor((int)part.Min.X, (int)part.Min.Y, (uint)part.Size.X, (uint)part.Size.Y);
        Gl.ClearColor(red / 255f, green / 255f, blue / 255f, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
        Gl.Disable(EnableCap.ScissorTest);
    }

    static void Paint(PictureTarget sky)
    {
        var chance = new Random(1);
        var clouds = Clouds(chance);
        var pixels = new uint[clouds.Length];
        for (var i = 0; i < pixels.Length; i++)
        {
            var cloud = MathF.Pow(clouds[i], 2.4f);
            // A little grain keeps such dark shades from forming bands.
            var grain = chance.NextSingle() * 1.5f;
            pixels[i] = Color(4 + 30 * cloud + grain, 7 + 38 * cloud + grain, 18 + 78 * cloud + grain);
        }
        for (var star = 0; star < Stars; star++)
        {
            var light = 45 + 95 * MathF.Pow(chance.NextSingle(), 3);
            pixels[chance.Next(pixels.Length)] = Color(light, light + 12, light + 35);
        }
        fixed (uint* start = pixels)
            sky.Fill(Width, Height, (nint)start);

        static uint Color(float red, float green, float blue) => (uint)red | (uint)green << 8 | (uint)blue << 16 | 0xFF000000;
    }

    /// <summary>Lights from 0 to 1: chance on ever finer grids, each counting half as much as the one before.</summary>
    static float[] Clouds(Random chance)
    {
        var clouds = new float[Width * Height];
        for (var layer = 0; layer < Layers; layer++)
        {
            var cell = (float)Width / (Cells << layer);
            var across = (Cells << layer) + 2;
            var grid = new float[across * across];
            for (var i = 0; i < grid.Length; i++)
                grid[i] = chance.NextSingle() / (2 << layer);
            for (var i = 0; i < clouds.Length; i++)
            {
                var (x, y) = (i % Width / cell, i / Width / cell);
                var at = (int)y * across + (int)x;
                var (right, up) = (Soft(x - (int)x), Soft(y - (int)y));
                clouds[i] += float.Lerp(float.Lerp(grid[at], grid[at + 1], right), float.Lerp(grid[at + across], grid[at + across + 1], right), up);
            }
        }
        return clouds;

        static float Soft(float share) => share * share * (3 - 2 * share);
    }
}
