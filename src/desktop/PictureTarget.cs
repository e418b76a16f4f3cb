using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>A picture drawn beside the window, in a size of its own.</summary>
sealed class PictureTarget
{
    RenderTexture2D target;

    public Texture2D Texture => target.Texture;

    public void Draw(Renderer renderer, DrawList picture, int width, int height, bool whole)
    {
        if (target.Texture.Width != width || target.Texture.Height != height)
        {
            if (target.Id != 0)
                Raylib.UnloadRenderTexture(target);
            target = Raylib.LoadRenderTexture(width, height);
            Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
        }
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        renderer.Draw(picture, whole);
        Raylib.EndTextureMode();
    }

    /// <summary>Stretches the picture over a part of the window, given in pixels, y up.</summary>
    public void ShowIn(Rect place)
    {
        var from = new Rectangle(0, 0, target.Texture.Width, -target.Texture.Height);
        var scale = new Vector2(Raylib.GetScreenWidth() / (float)Raylib.GetRenderWidth(), Raylib.GetScreenHeight() / (float)Raylib.GetRenderHeight());
        var corner = new Vector2(place.Min.X, Raylib.GetRenderHeight() - place.Max.Y) * scale;
        Raylib.DrawTexturePro(target.Texture, from, new Rectangle(corner, place.Size * scale), Vector2.Zero, 0, Raylib_cs.Color.White);
        Rlgl.DrawRenderBatchActive();
    }
}
