using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>What draws the pictures: a card, or the processor in its place.</summary>
static class GraphicsCard
{
    static readonly string[] processors = ["llvmpipe", "softpipe", "SwiftShader", "Software"];

    /// <summary>The calls of its driver, once the window is open.</summary>
    public static GL Gl { get; private set; } = null!;

    /// <summary>Whether the processor draws, so that each pixel is dear.</summary>
    public static bool IsSoftware { get; private set; }

    /// <summary>What the game chooses its level of detail by: without a card, the number of processors decides.</summary>
    public static int ShaderLevel => IsSoftware ? 30 : 50;
    public static int Memory => IsSoftware ? 1024 : 2048;

    public static void Look()
    {
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        var name = Gl.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = Array.Exists(processors, processor => name.Contains(processor, StringComparison.OrdinalIgnoreCase));
    }
}
