namespace Quorvane.Engine;

/// <summary>The portrait view inside the window, in pixels, origin bottom left.</summary>
public static class Screen
{
    static readonly List<string> notes = [];

    public static int Width { get; private set; } = 1080;
    public static int Height { get; private set; } = 1920;

    /// <summary>Size of the picture drawn inside, 0.5 to 1; the graphics level sets it and the program reads it.</summary>
    public static float Detail { get; set; } = 1;

    /// <summary>Whether the window fills the monitor; the program follows it.</summary>
    public static bool IsFull { get; set; }

    /// <summary>Whether the pointer is over something that can be pressed; the program shows a hand then.</summary>
    public static bool OverButton { get; set; }

    /// <summary>Whether the pointer steers something; where it is let go beside the window, the program brings it back.</summary>
    public static bool PointerSteers { get; set; }

    /// <summary>Lines noted since the last frame, for developer builds.</summary>
    public static IReadOnlyList<string> Notes => notes;

    public static void Note(string line)
    {
        if (App.Developer)
            notes.Add(line);
    }

    internal static void ClearNotes() => notes.Clear();

    internal static void Set(int width, int height)
    {
        (Width, Height) = (width, height);
        Detail = 1;
        OverButton = PointerSteers = IsFull = false;
        notes.Clear();
    }
}
