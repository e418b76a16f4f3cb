namespace Quorvane.Engine;

/// <summary>The icons that texts can hold, by their numbers.</summary>
static class TextIcons
{
    const string Folder = "icons/text/";

    static readonly Art?[] all = new Art?[64];

    public static Art? Get(int number)
    {
        if (number >= all.Length)
            return null;
        return all[number] ??= Assets.Get<Art>(Folder + number);
    }

    [ProcessReset]
    static void ResetStatics() => Array.Clear(all);
}
