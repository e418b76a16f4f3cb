using System.IO;
using System.Text;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>The one shader for all that is drawn, made for a number of textures.</summary>
sealed unsafe class QuadShader
{
    const string Version = "#version 330\n";
    const int Whole = 4;

    readonly uint id;
    readonly int spread;

    public QuadShader(int pages, string source = "quad.frag")
    {
        var picking = new StringBuilder();
        for (var i = 0; i < pages; i++)
            picking.Append(i == 0 ? "        " : "        else ").Append(i < pages - 1 ? $"if (page == {i}) " : "").Append($"c = pick(pages[{i}], dx, dy);\n");
        var fragment = Version + Read(source).Replace("PAGES", pages.ToString()).Replace("PICK\n", picking.ToString());
        fixed (byte* vertexCode = Encoding.UTF8.GetBytes(Version + Read("quad.vert") + "\0"), fragmentCode = Encoding.UTF8.GetBytes(fragment + "\0"))
            id = Rlgl.LoadShaderCode((sbyte*)vertexCode, (sbyte*)fragmentCode);
        if (id == 0)
            throw new ProgramException("The graphics driver is too old: Quorvane needs OpenGL 3.3");
        Rlgl.EnableShader(id);
        SetTexture("letters", 0);
        for (var i = 0; i < pages; i++)
            SetTexture($"pages[{i}]", i + 1);
        spread = Location("spread");
        Rlgl.DisableShader();
    }

    public void Use(float letterSpread)
    {
        Rlgl.EnableShader(id);
        Rlgl.SetUniform(spread, &letterSpread, 0, 1);
    }

    void SetTexture(string name, int slot) => Rlgl.SetUniform(Location(name), &slot, Whole, 1);

    int Location(string name)
    {
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0"))
            return Rlgl.GetLocationUniform(id, (sbyte*)text);
    }

    static string Read(string name)
    {
        using var stream = typeof(QuadShader).Assembly.GetManifestResourceStream("Shaders." + name)!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
