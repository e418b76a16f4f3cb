/*
 * Runs a background thread on Linux that opens its own connection to the X server, asks for raw
 * button presses and adds them to two running totals. Other threads read the totals through Left
 * and Right and compare them with what they have already handled, as they are not reset here.
 * Without a display or the input extension the thread ends and both stay 0. Each call of Start
 * adds a thread, so a second call would count every press twice.
 */
using System.Runtime.InteropServices;
using System.Threading;

namespace Quorvane.Desktop;

/// <summary>
/// Counts presses of the mouse buttons as they happen. The window library only tells whether a button is down when it is
/// asked, so a quick click between two pictures would be lost. Works where the screen is an X server; elsewhere it counts nothing.
/// </summary>
static unsafe partial class ClickCounter
{
    const string X = "libX11.so.6", Input = "libXi.so.6";
    const int GenericEvent = 35, RawPress = 15, AllMasters = 1;

    /// <summary>
    /// Follows the field order of Xlib's XGenericEventCookie. XNextEvent fills a whole XEvent, 192
    /// bytes on 64-bit systems, so the 56 bytes of named fields are padded by 160 more; without
    /// them it would write past the variable.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Cookie
    {
        public int Type;
        public nuint Serial;
        public int Sent;
        public nint Display;
        public int Extension, Kind;
        public uint Number;
        public nint Data;
        fixed long rest[20];
    }

    /// <summary>
    /// The beginning of XInput's XIRawEvent, as far as the button number. It is only read through a
    /// pointer into the library's memory, so the rest can be left out.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Press
    {
        public int Type;
        public nuint Serial;
        public int Sent;
        public nint Display;
        public int Extension, Kind;
        public nuint Time;
        public int Device, Source, Button;
    }

    [StructLayout(LayoutKind.Sequential)]
    struct Mask
    {
        public int Device, Length;
        public byte* Bits;
    }

    static int left, right;

    public static int Left => Volatile.Read(ref left);
    public static int Right => Volatile.Read(ref right);

    public static void Start()
    {
        if (OperatingSystem.IsLinux())
            new Thread(Count) { IsBackground = true, Name = "clicks" }.Start();
    }

    static void Count()
    {
        try
        {
            var display = XOpenDisplay(0);
            if (display == 0 || XQueryExtension(display, "XInputExtension", out var extension, out _, out _) == 0)
                return;
            var bits = stackalloc byte[4];
            // The mask has one bit for each kind of event: 15 / 8 is byte 1 and 15 % 8 is bit 7,
            // which sets that byte to 128.
            bits[RawPress / 8] = 1 << RawPress % 8;
            var mask = new Mask { Device = AllMasters, Length = 4, Bits = bits };
            // Raw events are selected on the root window, so presses over other programs count
            // too; a reader has to check where the pointer is.
            if (XISelectEvents(display, XDefaultRootWindow(display), &mask, 1) != 0)
                return;
            Cookie next;
            while (true)
            {
                XNextEvent(display, &next);
                if (next.Type != GenericEvent || next.Extension != extension || XGetEventData(display, &next) == 0)
                    continue;
                var button = ((Press*)next.Data)->Button;
                if (button == 1)
                    Interlocked.Increment(ref left);
                else if (button == 3)
                    Interlocked.Increment(ref right);
                // Each successful XGetEventData must be paired with this call, or memory grows
                // with every press. The button has to be read before it.
                XFreeEventData(display, &next);
            }
        }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException)
        {
            // Without these libraries quick clicks stay uncounted, and all else works.
        }
    }

    [LibraryImport(X)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(X)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int extension, out int firstEvent, out int firstError);

    [LibraryImport(X)]
    private static partial int XNextEvent(nint display, Cookie* next);

    [LibraryImport(X)]
    private static partial int XGetEventData(nint display, Cookie* cookie);

    [LibraryImport(X)]
    private static partial void XFreeEventData(nint display, Cookie* cookie);

    [LibraryImport(Input)]
    private static partial int XISelectEvents(nint display, nuint window, Mask* masks, int count);
}
