using System.IO;
using System.Runtime.CompilerServices;
using System.Text;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>
/// Puts a draw list on the screen: its quads go into one buffer as they are, one instance each, and a batch is one call.
/// </summary>
sealed unsafe class Renderer
{
    const int Float = 0x1406, Byte = 0x1401, Short = 0x1402, UnsignedShort = 0x1403;
    const int Buffers = 3, PremultipliedAlpha = 5;

    readonly record struct Field(int Count, int Type, bool Scaled, int Offset);

    // In the order of the vertex shader's inputs.
    static readonly Field[] fields =
    [
        new(2, Float, false, 0), new(2, Float, false, 8), new(2, Float, false, 16), new(2, Float, false, 24), new(4, Float, false, 32),
        new(4, Byte, true, 48), new(4, Byte, true, 52), new(4, Byte, true, 56), new(4, Byte, true, 60),
        new(4, Short, true, 64), new(4, UnsignedShort, true, 72), new(1, UnsignedShort, false, 80), new(2, Byte, false, 82),
        new(2, UnsignedShort, true, 84),
    ];

    readonly uint array = Rlgl.LoadVertexArray();
    readonly uint[] buffers = new uint[Buffers];
    readonly int[] sizes = new int[Buffers];
    readonly Textures textures;
    readonly QuadShader plain, one, many;
    int turn;
    bool first = true;

    public Renderer(Textures textures)
    {
        this.textures = textures;
        plain = new QuadShader(1, "plain.frag");
        one = new QuadShader(1);
        many = DrawList.TexturesPerBatch > 1 ? new QuadShader(DrawList.TexturesPerBatch) : one;
    }

    /// <summary>
    /// Draws into the current target, whose part for the picture was set as viewport. A whole picture waits for all its
    /// textures.
    /// </summary>
    public void Draw(DrawList list, bool whole)
    {
        if (list.Quads.IsEmpty)
            return;
        Rlgl.DrawRenderBatchActive();
        // Loading a texture disturbs what is bound, so all are loaded before.
        textures.Prepare(list.Pages, list.Letters, whole || first);
        first = false;
        textures.Bind(list.Letters, 0);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthTest();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode((BlendMode)PremultipliedAlpha);
        Rlgl.EnableVertexArray(array);
        Upload(list.Quads);
        foreach (var batch in list.Batches)
        {
            var shader = batch.IsPlain ? plain : batch.PageCount <= 1 ? one : many;
            shader.Use(list.Letters.Spread);
            for (var i = 0; i < batch.PageCount; i++)
                textures.Bind(list.Pages[batch.FirstPage + i], i + 1);
            for (var i = 0; i < fields.Length; i++)
            {
                var field = fields[i];
                Rlgl.EnableVertexAttribute((uint)i);
                Rlgl.SetVertexAttribute((uint)i, field.Count, field.Type, field.Scaled, sizeof(Quad), batch.First * sizeof(Quad) + field.Offset);
                Rlgl.SetVertexAttributeDivisor((uint)i, 1);
            }
            Rlgl.DrawVertexArrayInstanced(0, 6, batch.Count);
        }
        Rlgl.DisableVertexArray();
        Rlgl.DisableVertexBuffer();
        Rlgl.DisableShader();
        Rlgl.ActiveTextureSlot(0);
        Rlgl.DisableTexture();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    // The buffers take turns, so that writing never waits for the card to finish the picture before.
    void Upload(ReadOnlySpan<Quad> quads)
    {
        turn = (turn + 1) % Buffers;
        var length = quads.Length * sizeof(Quad);
        if (sizes[turn] < length)
        {
            if (buffers[turn] != 0)
                Rlgl.UnloadVertexBuffer(buffers[turn]);
            sizes[turn] = Math.Max(length * 3 / 2, 1 << 18);
            buffers[turn] = Rlgl.LoadVertexBuffer(null, sizes[turn], true);
        }
        Rlgl.EnableVertexBuffer(buffers[turn]);
        fixed (Quad* start = quads)
            Rlgl.UpdateVertexBuffer(buffers[turn], start, length, 0);
    }
}
