using System.Runtime.InteropServices;

namespace Quorvane.Desktop;

/// <summary>On Windows a program with a window has no console. Started from one, it prints there what it has to say.</summary>
static partial class CallersConsole
{
    const int OfTheCaller = -1;

    public static void Borrow()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(OfTheCaller);
    }

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int process);
}
