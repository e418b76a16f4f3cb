using System.IO;
using System.Text;
using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>The one shader for all that is drawn, made for a number of textures.</summary>
sealed class QuadShader
{
    const string Version = "#version 330\n";

    readonly uint id = Gl.CreateProgram();
    readonly int spread;

    public QuadShader(int pages, string source = "quad.frag")
    {
        var picking = new StringBuilder();
        for (var i = 0; i < pages; i++)
            picking.Append(i == 0 ? "        " : "        else ").Append(i < pages - 1 ? $"if (page == {i}) " : "").Append($"c = pick(pages[{i}], dx, dy);\n");
        Attach(ShaderType.VertexShader, Read("quad.vert"));
        Attach(ShaderType.FragmentShader, Read(source).Replace("PAGES", pages.ToString()).Replace("PICK\n", picking.ToString()));
        Gl.LinkProgram(id);
        if (Gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new ProgramException($"The graphics driver can't draw the game: {Gl.GetProgramInfoLog(id)}");
        Gl.UseProgram(id);
        Gl.Uniform1(Gl.GetUniformLocation(id, "letters"), 0);
        for (var i = 0; i < pages; i++)
            Gl.Uniform1(Gl.GetUniformLocation(id, $"pages[{i}]"), i + 1);
        spread = Gl.GetUniformLocation(id, "spread");
    }

    public void Use(float letterSpread)
    {
        Gl.UseProgram(id);
        Gl.Uniform1(spread, letterSpread);
    }

    void Attach(ShaderType type, string source)
    {
        var shader = Gl.CreateShader(type);
        Gl.ShaderSource(shader, Version + source);
        Gl.CompileShader(shader);
        Gl.AttachShader(id, shader);
        Gl.DeleteShader(shader);
    }

    static string Read(string name)
    {
        using var stream = typeof(QuadShader).Assembly.GetManifestResourceStream("Shaders." + name)!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
