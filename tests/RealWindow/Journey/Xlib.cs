using System.Runtime.InteropServices;

namespace Journey;

/// <summary>What xdotool can't do: ask a window to close, and look at the screen within a millisecond.</summary>
internal static class Xlib
{
    private const string Library = "libX11.so.6";
    private const int ClientMessage = 33;
    private const int WholePixels = 2;

    /// <summary>As a window manager does after a click on the window's cross.</summary>
    public static void AskToClose(nint display, nint window)
    {
        // An event is 24 words; those of this kind: type, serial, is sent, display, window, message, bits of a datum, data.
        var message = new nint[24];
        (message[0], message[4], message[5], message[6]) = (ClientMessage, window, XInternAtom(display, "WM_PROTOCOLS", 0), 32);
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        _ = XSendEvent(display, window, 0, 0, message);
        _ = XFlush(display);
    }

    /// <summary>The colours in one row of the screen.</summary>
    public static int CountColours(nint display, int y, int width)
    {
        var row = XGetImage(display, XDefaultRootWindow(display), 0, y, width, 1, -1, WholePixels);
        var count = Enumerable.Range(0, width).Select(x => XGetPixel(row, x, 0)).Distinct().Count();
        _ = XDestroyImage(row);
        return count;
    }

    [DllImport(Library)]
    public static extern nint XOpenDisplay([MarshalAs(UnmanagedType.LPUTF8Str)] string name);

    [DllImport(Library)]
    public static extern int XCloseDisplay(nint display);

    [DllImport(Library)]
    private static extern nint XInternAtom(nint display, [MarshalAs(UnmanagedType.LPUTF8Str)] string name, int onlyIfExists);

    [DllImport(Library)]
    private static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] message);

    [DllImport(Library)]
    private static extern int XFlush(nint display);

    [DllImport(Library)]
    private static extern nint XDefaultRootWindow(nint display);

    [DllImport(Library)]
    private static extern nint XGetImage(nint display, nint drawable, int x, int y, int width, int height, nint planes, int format);

    [DllImport(Library)]
    private static extern nint XGetPixel(nint image, int x, int y);

    [DllImport(Library)]
    private static extern int XDestroyImage(nint image);
}
