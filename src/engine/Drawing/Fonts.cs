namespace Quorvane.Engine;

/// <summary>Measures of the letters that the glyph atlas holds.</summary>
static class Fonts
{
    public static bool Has(char letter) => letter >= ' ';
}
