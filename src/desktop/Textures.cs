/*
 * Keeps a texture for each atlas page that pictures use. Prepare must run once a picture, on the
 * thread that owns the OpenGL context: it starts pool tasks for new pages and uploads what they
 * have read. Bind comes after it, since it relies on the Loaded that Prepare hangs on
 * page.Texture. The counter picture is the clock by which unused pages age. The context must be
 * current at construction too, because unseen is uploaded then.
 */
using System.Threading.Tasks;
using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>
/// Pages of the atlas on the graphics card. A page is read beside the game when it is first needed, and forgotten when
/// nothing has needed it for a while.
/// </summary>
sealed unsafe class Textures
{
    const int KeptFor = 60 * 60;

    sealed class Loaded(ArtPage page)
    {
        public readonly ArtPage Page = page;
        public Task<PagePixels>? Reading;
        public uint Id;
        public int Needed;
    }

    readonly List<Loaded> all = [];
    readonly List<ArtPage> everywhere = [];
    readonly uint unseen = LoadUnseen();
    int picture;

    /// <summary>
    /// Sees to the pages of a picture. With <paramref name="wait"/> it comes back when all are there; else what is still
    /// being read stays unseen, which the fades between scenes hide.
    /// </summary>
    public void Prepare(ReadOnlySpan<ArtPage> pages, ArtPage letters, bool wait)
    {
        picture++;
        if (picture == 1)
            FindEverywhere();
        // All reads are started before any is waited for, so that they run side by side and a
        // waiting call lasts about as long as the slowest, not as long as their sum.
        Need(letters);
        foreach (var page in pages)
            Need(page);
        foreach (var page in everywhere)
            Need(page);
        Finish(letters, wait);
        foreach (var page in pages)
            Finish(page, wait);
        foreach (var page in everywhere)
            Finish(page, false);
        if (picture % KeptFor == 0)
            ForgetUnneeded();
    }

    public void Bind(ArtPage page, int slot)
    {
        var id = ((Loaded)page.Texture!).Id;
        Gl.ActiveTexture(TextureUnit.Texture0 + slot);
        Gl.BindTexture(TextureTarget.Texture2D, id != 0 ? id : unseen);
    }

    void FindEverywhere()
    {
        foreach (var path in Assets.PathsOf<ArtPage>())
            if (Assets.Find<ArtPage>(path) is { IsEverywhere: true } page)
                everywhere.Add(page);
    }

    static uint LoadUnseen()
    {
        using var clear = PagePixels.Clear();
        return Load(clear);
    }

    static uint Load(PagePixels pixels)
    {
        var id = Gl.GenTexture();
        Gl.BindTexture(TextureTarget.Texture2D, id);
        // By default OpenGL expects rows padded to four bytes; a grey row 5 pixels wide has only
        // 5, and the picture would come out slanted.
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        var (inner, outer) = pixels.IsGrey ? (InternalFormat.R8, PixelFormat.Red) : (InternalFormat.Rgba8, PixelFormat.Rgba);
        for (var size = 0; size < pixels.Sizes; size++)
        {
            var (width, height) = pixels.SizeOf(size);
            Gl.TexImage2D(TextureTarget.Texture2D, size, inner, (uint)width, (uint)height, 0, outer, PixelType.UnsignedByte, pixels.Of(size));
        }
        // This filter reads between the smaller sizes, so pixels must bring each one down to 1 by
        // 1, or the texture counts as incomplete.
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.LinearMipmapLinear);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return id;
    }

    void Need(ArtPage page)
    {
        if (page.Texture is not Loaded texture)
        {
            page.Texture = texture = new Loaded(page);
            texture.Reading = Task.Run(() => PagePixels.Read(page));
            all.Add(texture);
        }
        texture.Needed = picture;
    }

    static void Finish(ArtPage page, bool wait)
    {
        var texture = (Loaded)page.Texture!;
        if (texture.Reading is not { } reading || !wait && !reading.IsCompleted)
            return;
        // Blocks when the task still runs, and throws here what the reading threw. The pixels are
        // released once they are on the card.
        using var pixels = reading.GetAwaiter().GetResult();
        texture.Reading = null;
        texture.Id = Load(pixels);
    }

    void ForgetUnneeded()
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var texture = all[i];
            // This runs at every 3600th picture. A page last needed at 3600 goes at 7200; one
            // needed at 3601 is then 3599 old and stays until 10800.
            if (texture.Reading != null || picture - texture.Needed < KeptFor)
                continue;
            Gl.DeleteTexture(texture.Id);
            texture.Page.Texture = null;
            all.RemoveAt(i);
        }
    }
}
