namespace Quorvane.Engine;

/// <summary>
/// Which parts of a text run from right to left. Each letter gets a level: 0 runs to the right, 1 to the left,
/// and 2 to the right again inside that, as numbers, icons and Latin names do.
/// </summary>
public sealed class ReadingOrder
{
    /// <summary>The level of what takes no part, such as a colour tag.</summary>
    const byte Unseen = byte.MaxValue;
    const int DeepestBrackets = 8;
    const string Brackets = "()[]<>{}«»";

    enum Kind : byte { Unseen, Neutral, Left, Right, Number }

    Kind[] kinds = [];
    byte[] levels = [];

    /// <summary>Whether the game's own language runs from right to left: then so does a text with such letters that begins with a Latin name.</summary>
    public static bool PrefersRightToLeft { get; set; }

    /// <summary>Whether a text as a whole runs from right to left.</summary>
    public static bool RunsLeft(ReadOnlySpan<char> text)
    {
        if (!text.Holds(Script.Arabic))
            return false;
        var order = new ReadingOrder();
        order.Read(text);
        return order.IsRightToLeft;
    }

    internal bool IsRightToLeft { get; private set; }

    internal int LevelOf(int letter) => levels[letter];

    /// <summary>Whether two letters and all between them are at least that deep.</summary>
    internal bool AreInOneRun(int first, int last, int level)
    {
        while (first <= last && levels[first] >= level)
            first++;
        return first > last;
    }

    /// <summary>A bracket opens towards what it holds, so it is turned round in what runs to the left.</summary>
    internal char Facing(char letter, int index) => levels[index] == 1 && Brackets.IndexOf(letter) is >= 0 and var at ? Brackets[at ^ 1] : letter;

    internal void Read(ReadOnlySpan<char> text)
    {
        if (kinds.Length < text.Length)
            (kinds, levels) = (new Kind[text.Length * 2], new byte[text.Length * 2]);
        var all = kinds.AsSpan(0, text.Length);
        Sort(text, all);
        JoinNumbers(text, all);
        IsRightToLeft = PrefersRightToLeft || all.IndexOfAny(Kind.Left, Kind.Right) is >= 0 and var first && all[first] == Kind.Right;
        foreach (var paragraph in text.Split('\n'))
        {
            SetLevels(all[paragraph], levels.AsSpan(paragraph));
            PairBrackets(text[paragraph], levels.AsSpan(paragraph));
        }
    }

    static void Sort(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '<' && TextTag.Read(text[i..], out var tag))
            {
                kinds.Slice(i, tag.Length).Fill(tag.Kind == TextTagKind.Icon ? Kind.Number : Kind.Unseen);
                i += tag.Length - 1;
            }
            else
                kinds[i] = char.IsDigit(letter) ? Kind.Number
                    : Scripts.Of(letter) == Script.Arabic ? Kind.Right
                    : char.IsLetter(letter) || Scripts.Of(letter) == Script.Thai ? Kind.Left
                    : Kind.Neutral;
        }
    }

    // "+10%", "3/8" and "1:30" are each read as one number.
    static void JoinNumbers(ReadOnlySpan<char> text, Span<Kind> kinds)
    {
        for (var i = 0; i < text.Length; i++)
        {
            if (kinds[i] != Kind.Neutral)
                continue;
            var follows = kinds[..i].LastIndexOfAnyExcept(Kind.Unseen) is >= 0 and var before && kinds[before] == Kind.Number;
            var leads = kinds[(i + 1)..].IndexOfAnyExcept(Kind.Unseen) is >= 0 and var after && kinds[i + 1 + after] == Kind.Number;
            if (text[i] switch { '.' or ',' or ':' or '/' => follows && leads, '+' or '-' or '#' or '×' => leads, '%' => follows, _ => false })
                kinds[i] = Kind.Number;
        }
    }

    // What has no direction takes that of its neighbours where they agree, else that of the text; a line without Arabic stays as it is.
    void SetLevels(Span<Kind> kinds, Span<byte> levels)
    {
        var own = IsRightToLeft && kinds.Contains(Kind.Right) ? Kind.Right : Kind.Left;
        var before = own;
        for (var i = 0; i < kinds.Length; i++)
        {
            var kind = kinds[i];
            if (kind is Kind.Left or Kind.Right)
                before = kind;
            else if (kind == Kind.Number && before == Kind.Left)
                kind = Kind.Left;
            else if (kind == Kind.Neutral)
            {
                var next = kinds[i..].IndexOfAnyExcept(Kind.Neutral, Kind.Unseen);
                kind = next >= 0 && (kinds[i + next] == before || kinds[i + next] == Kind.Number) ? before : own;
            }
            levels[i] = kind switch { Kind.Unseen => Unseen, Kind.Right => 1, Kind.Left when !IsRightToLeft => 0, _ => 2 };
        }
    }

    static void PairBrackets(ReadOnlySpan<char> text, Span<byte> levels)
    {
        Span<byte> open = stackalloc byte[DeepestBrackets];
        var count = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] is '(' or '[' && count < DeepestBrackets)
                open[count++] = levels[i];
            else if (text[i] is ')' or ']' && count > 0)
                levels[i] = open[--count];
        }
    }

    [ProcessReset]
    static void ResetStatics() => PrefersRightToLeft = false;
}
