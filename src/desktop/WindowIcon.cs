/*
 * Update is called again and again from the window's thread until done is set. Its first call
 * starts Cut on a pool thread, which only works on images in memory; a later call hands the result
 * to the window. An image of width 0 means there is nothing to show.
 */
using System.Threading.Tasks;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>Gives the window the first ship as its icon, once its page has been read beside the game.</summary>
sealed class WindowIcon
{
    const string Picture = "ships/10001/portrait";
    const int Size = 128;

    Task<Image>? making;
    bool done;

    public void Update()
    {
        if (done)
            return;
        making ??= Assets.Find<Art>(Picture) is { Page.File: not null } art ? Task.Run(() => Cut(art)) : Task.FromResult(default(Image));
        if (!making.IsCompleted)
            return;
        // Set before Result is read, so that a task that failed throws once and not at every later
        // call.
        done = true;
        var icon = making.Result;
        if (icon.Width == 0)
            return;
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
    }

    static unsafe Image Cut(Art art)
    {
        var page = Raylib.LoadImage(art.Page.File!);
        if (page.Width == 0)
            return default;
        var icon = Raylib.ImageFromImage(page, new Rectangle(art.Place, art.TrimmedSize));
        Raylib.UnloadImage(page);
        // Padded to a square first, lest the resize distort it: 200 by 120 gets 40 clear rows
        // above and below.
        var side = Math.Max(icon.Width, icon.Height);
        Raylib.ImageResizeCanvas(ref icon, side, side, (side - icon.Width) / 2, (side - icon.Height) / 2, Raylib_cs.Color.Blank);
        Raylib.ImageResize(ref icon, Size, Size);
        var colors = (Raylib_cs.Color*)icon.Data;
        for (var i = 0; i < Size * Size; i++)
        {
            ref var color = ref colors[i];
            // Alpha 0 would divide by zero, and 255 changes nothing. Otherwise 64 at alpha 128
            // becomes 127.
            if (color.A is 0 or 255)
                continue;
            (color.R, color.G, color.B) = (Plain(color.R, color.A), Plain(color.G, color.A), Plain(color.B, color.A));
        }
        return icon;

        // The atlas holds colours multiplied by alpha, icons don't.
        static byte Plain(byte value, byte alpha) => (byte)Math.Min(value * 255 / alpha, 255);
    }
}
