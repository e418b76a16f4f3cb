using System.Globalization;
using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>A short text with numbers in it, such as $"{count}/{all}", written for a label without making a string.</summary>
[InterpolatedStringHandler]
public ref struct NumberText
{
    // There is one at a time: a label reads it at once.
    static readonly char[] letters = new char[64];

    public NumberText(int literalLength, int formattedCount) => Length = 0;

    public int Length { get; private set; }

    internal readonly ReadOnlySpan<char> Written => letters.AsSpan(0, Length);

    public void AppendLiteral(string part)
    {
        part.CopyTo(letters.AsSpan(Length));
        Length += part.Length;
    }

    public void AppendFormatted<T>(T number, ReadOnlySpan<char> format = default) where T : ISpanFormattable
    {
        number.TryFormat(letters.AsSpan(Length), out var written, format, CultureInfo.InvariantCulture);
        Length += written;
    }
}
