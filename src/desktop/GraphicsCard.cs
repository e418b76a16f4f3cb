using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>What draws the pictures: a card, or the processor in its place.</summary>
static unsafe class GraphicsCard
{
    const int RendererName = 0x1F01;
    static readonly string[] processors = ["llvmpipe", "softpipe", "SwiftShader", "Software"];

    /// <summary>Whether the processor draws, so that each pixel is dear. Asked once the window is open.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>What the game chooses its level of detail by: without a card, the number of processors decides.</summary>
    public static int ShaderLevel => IsSoftware ? 30 : 50;
    public static int Memory => IsSoftware ? 1024 : 2048;

    // Only Linux falls back to such a driver, and only there the library shows its table of functions.
    public static void Look()
    {
        if (!NativeLibrary.TryLoad("raylib", typeof(Raylib).Assembly, null, out var library)
            || !NativeLibrary.TryGetExport(library, "glad_glGetString", out var entry))
            return;
        var name = Marshal.PtrToStringAnsi(((delegate* unmanaged<int, nint>)*(nint*)entry)(RendererName)) ?? "";
        foreach (var processor in processors)
            IsSoftware |= name.Contains(processor, StringComparison.OrdinalIgnoreCase);
    }
}
