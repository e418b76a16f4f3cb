using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>A picture beside the window, in a size of its own.</summary>
sealed unsafe class PictureTarget
{
    readonly uint frame = Gl.GenFramebuffer(), texture = Gl.GenTexture();
    int width, height;

    public void Draw(Renderer renderer, DrawList picture, int width, int height, bool whole)
    {
        if ((this.width, this.height) != (width, height))
            Fill(width, height, 0);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gl.Viewport(0, 0, (uint)width, (uint)height);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
        renderer.Draw(picture, whole);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Takes a picture with its lowest row first, four bytes a pixel.</summary>
    public void Fill(int width, int height, nint pixels)
    {
        (this.width, this.height) = (width, height);
        Gl.BindTexture(TextureTarget.Texture2D, texture);
        Gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)pixels);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, 0);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>Stretches the picture over a part of the window, given in pixels, y up.</summary>
    public void ShowIn(Rect place) => ShowIn(place, new Rect(Vector2.Zero, new Vector2(width, height)));

    public void ShowIn(Rect place, Rect part)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        Gl.BlitFramebuffer((int)part.Min.X, (int)part.Min.Y, (int)part.Max.X, (int)part.Max.Y,
            (int)place.Min.X, (int)place.Min.Y, (int)place.Max.X, (int)place.Max.Y, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Linear);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }

    /// <summary>Copies the picture, with its lowest row first and three bytes a pixel.</summary>
    public void Read(Span<byte> pixels)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, frame);
        Gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgb, PixelType.UnsignedByte, pixels);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
    }
}
