using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>
/// Puts a draw list on the screen: its quads go into one buffer as they are, one instance each, and a batch is one call.
/// </summary>
sealed unsafe class Renderer
{
    const VertexAttribPointerType Float = VertexAttribPointerType.Float, Byte = VertexAttribPointerType.UnsignedByte,
        Short = VertexAttribPointerType.Short, UnsignedShort = VertexAttribPointerType.UnsignedShort;
    const int Buffers = 3;

    readonly record struct Field(int Count, VertexAttribPointerType Type, bool Scaled, int Offset);

    // In the order of the vertex shader's inputs.
    static readonly Field[] fields =
    [
        new(2, Float, false, 0), new(2, Float, false, 8), new(2, Float, false, 16), new(2, Float, false, 24), new(4, Float, false, 32),
        new(4, Byte, true, 48), new(4, Byte, true, 52), new(4, Byte, true, 56), new(4, Byte, true, 60),
        new(4, Short, true, 64), new(4, UnsignedShort, true, 72), new(1, UnsignedShort, false, 80), new(2, Byte, false, 82),
        new(2, UnsignedShort, true, 84),
    ];

    readonly Textures textures = new();
    readonly uint[] buffers = new uint[Buffers];
    readonly int[] sizes = new int[Buffers];
    readonly QuadShader plain, one, many;
    int turn;
    bool first = true;

    public Renderer()
    {
        plain = new QuadShader(1, "plain.frag");
        one = new QuadShader(1);
        many = DrawList.TexturesPerBatch > 1 ? new QuadShader(DrawList.TexturesPerBatch) : one;
        Gl.GenBuffers(buffers);
        Gl.BindVertexArray(Gl.GenVertexArray());
        for (var i = 0u; i < fields.Length; i++)
        {
            Gl.EnableVertexAttribArray(i);
            Gl.VertexAttribDivisor(i, 1);
        }
        Gl.Enable(EnableCap.Blend);
        Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
    }

    /// <summary>
    /// Draws into the current target, whose part for the picture was set as viewport. A whole picture waits for all its
    /// textures.
    /// </summary>
    public void Draw(DrawList list, bool whole)
    {
        if (list.Quads.IsEmpty)
            return;
        // Loading a texture disturbs what is bound, so all are loaded before.
        textures.Prepare(list.Pages, list.Letters, whole || first);
        first = false;
        textures.Bind(list.Letters, 0);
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
                Gl.VertexAttribPointer((uint)i, field.Count, field.Type, field.Scaled, (uint)sizeof(Quad),
                    (void*)(batch.First * sizeof(Quad) + field.Offset));
            }
            Gl.DrawArraysInstanced(PrimitiveType.Triangles, 0, 6, (uint)batch.Count);
        }
    }

    // The buffers take turns, so that writing never waits for the card to finish the picture before.
    void Upload(ReadOnlySpan<Quad> quads)
    {
        turn = (turn + 1) % Buffers;
        var length = quads.Length * sizeof(Quad);
        Gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffers[turn]);
        if (sizes[turn] < length)
        {
            sizes[turn] = Math.Max(length * 3 / 2, 1 << 18);
            Gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)sizes[turn], null, BufferUsageARB.DynamicDraw);
        }
        Gl.BufferSubData(BufferTargetARB.ArrayBuffer, 0, quads);
    }
}
