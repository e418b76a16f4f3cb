using System.IO;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>Pages of the atlas on the graphics card.</summary>
sealed unsafe class Textures
{
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapAcross = 0x2802, WrapUp = 0x2803;
    const int Linear = 0x2601, LinearBetweenSizes = 0x2703, Clamp = 0x812F;

    sealed class Texture
    {
        public uint Id;
    }

    public void Prepare(ArtPage page)
    {
        if (page.Texture == null) Load(page);
    }

    public void Bind(ArtPage page, int slot)
    {
        var texture = page.Texture as Texture ?? Load(page);
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture.Id);
    }

    Texture Load(ArtPage page)
    {
        var image = Read(page);
        var texture = new Texture { Id = Upload(image, page.File != null) };
        Raylib.UnloadImage(image);
        page.Texture = texture;
        return texture;
    }

    static Image Read(ArtPage page)
    {
        Image image = default;
        if (page.File != null) image = Raylib.LoadImage(page.File);
        else if (page.Image is { Length: > 0 } bytes)
        {
            image = Raylib.LoadImageFromMemory(bytes[0] == 0x89 ? ".png" : ".jpg", bytes);
            if (image.Data != null)
            {
                Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
                Raylib.ImageAlphaPremultiply(ref image);
            }
        }
        if (image.Data != null) return image;
        Log.Warning($"The picture {page.File ?? "that was received"} can't be read");
        return Raylib.GenImageColor(1, 1, Raylib_cs.Color.Blank);
    }

    static uint Upload(Image image, bool smallerSizes)
    {
        var id = Rlgl.LoadTexture(image.Data, image.Width, image.Height, image.Format, 1);
        if (smallerSizes)
        {
            int sizes;
            Rlgl.GenTextureMipmaps(id, image.Width, image.Height, image.Format, &sizes);
        }
        Rlgl.TextureParameters(id, MinFilter, smallerSizes ? LinearBetweenSizes : Linear);
        Rlgl.TextureParameters(id, MagFilter, Linear);
        Rlgl.TextureParameters(id, WrapAcross, Clamp);
        Rlgl.TextureParameters(id, WrapUp, Clamp);
        return id;
    }
}
