using System.Threading.Tasks;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>
/// Pages of the atlas on the graphics card. A page is read beside the game when it is first needed, and forgotten when
/// nothing has needed it for a while.
/// </summary>
sealed unsafe class Textures
{
    const int MinFilter = 0x2801, MagFilter = 0x2800, WrapAcross = 0x2802, WrapUp = 0x2803;
    const int Linear = 0x2601, LinearBetweenSizes = 0x2703, Clamp = 0x812F;
    const int KeptFor = 60 * 60;

    sealed class Texture(ArtPage page)
    {
        public readonly ArtPage Page = page;
        public Task<PagePixels>? Reading;
        public uint Id;
        public int Needed;
    }

    readonly List<Texture> all = [];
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
        Rlgl.ActiveTextureSlot(slot);
        var id = ((Texture)page.Texture!).Id;
        Rlgl.EnableTexture(id != 0 ? id : unseen);
    }

    void FindEverywhere()
    {
        foreach (var path in Assets.PathsOf<ArtPage>())
            if (Assets.Find<ArtPage>(path) is { IsEverywhere: true } page)
                everywhere.Add(page);
    }

    static uint LoadUnseen()
    {
        var clear = 0u;
        return Rlgl.LoadTexture(&clear, 1, 1, PixelFormat.UncompressedR8G8B8A8, 1);
    }

    void Need(ArtPage page)
    {
        if (page.Texture is not Texture texture)
        {
            page.Texture = texture = new Texture(page);
            texture.Reading = Task.Run(() => PagePixels.Read(page));
            all.Add(texture);
        }
        texture.Needed = picture;
    }

    static void Finish(ArtPage page, bool wait)
    {
        var texture = (Texture)page.Texture!;
        if (texture.Reading is not { } reading || !wait && !reading.IsCompleted)
            return;
        var pixels = reading.GetAwaiter().GetResult();
        texture.Reading = null;
        texture.Id = Rlgl.LoadTexture(pixels.Start, pixels.Width, pixels.Height, pixels.Format, pixels.Sizes);
        pixels.Free();
        Rlgl.TextureParameters(texture.Id, MinFilter, LinearBetweenSizes);
        Rlgl.TextureParameters(texture.Id, MagFilter, Linear);
        Rlgl.TextureParameters(texture.Id, WrapAcross, Clamp);
        Rlgl.TextureParameters(texture.Id, WrapUp, Clamp);
    }

    void ForgetUnneeded()
    {
        for (var i = all.Count - 1; i >= 0; i--)
        {
            var texture = all[i];
            if (texture.Reading != null || picture - texture.Needed < KeptFor)
                continue;
            Rlgl.UnloadTexture(texture.Id);
            texture.Page.Texture = null;
            all.RemoveAt(i);
        }
    }
}
