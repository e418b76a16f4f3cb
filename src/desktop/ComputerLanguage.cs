/*
 * Asks each system in its own way for the user's first language: Windows and macOS through a list
 * of preferred languages, others through the first of three environment variables that isn't
 * empty. A call that fails gives an empty string.
 */
using System.Linq;
using System.Runtime.InteropServices;
using System.Text;

namespace Quorvane.Desktop;

/// <summary>The language in which the computer speaks to its user. The runtime's cultures can't tell: the game runs without them.</summary>
static partial class ComputerLanguage
{
    const string Foundation = "/System/Library/Frameworks/CoreFoundation.framework/CoreFoundation";
    const uint Utf8 = 0x08000100, ByName = 8;

    /// <summary>As the system writes it, such as "fr_FR.UTF-8" or "pt-BR"; empty when it doesn't say.</summary>
    public static string Code => OperatingSystem.IsWindows() ? OfWindows() : OperatingSystem.IsMacOS() ? OfMac()
        : new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(code => !string.IsNullOrEmpty(code)) ?? "";

    static unsafe string OfWindows()
    {
        // Counted in characters, not bytes. A list that needs more room makes the call fail.
        var length = 512u;
        var names = stackalloc char[(int)length];
        // The names come one after another, each ended by a zero character. The string stops at
        // the first zero and so holds the first language alone.
        return GetUserPreferredUILanguages(ByName, out _, names, ref length) != 0 ? new string(names) : "";
    }

    static unsafe string OfMac()
    {
        const int Room = 64;
        var name = stackalloc byte[Room];
        var languages = CFLocaleCopyPreferredLanguages();
        // The array owns the text inside it, so it is copied into the buffer before the array is
        // released, and the text isn't released separately.
        var found = CFArrayGetCount(languages) > 0 && CFStringGetCString(CFArrayGetValueAtIndex(languages, 0), name, Room, Utf8) != 0;
        CFRelease(languages);
        return found ? Encoding.UTF8.GetString(MemoryMarshal.CreateReadOnlySpanFromNullTerminated(name)) : "";
    }

    [LibraryImport("kernel32")] private static unsafe partial int GetUserPreferredUILanguages(uint flags, out uint count, char* names, ref uint length);
    [LibraryImport(Foundation)] private static partial nint CFLocaleCopyPreferredLanguages();
    [LibraryImport(Foundation)] private static partial nint CFArrayGetCount(nint array);
    [LibraryImport(Foundation)] private static partial nint CFArrayGetValueAtIndex(nint array, nint index);
    [LibraryImport(Foundation)] private static unsafe partial byte CFStringGetCString(nint text, byte* into, nint room, uint encoding);
    [LibraryImport(Foundation)] private static partial void CFRelease(nint thing);
}
