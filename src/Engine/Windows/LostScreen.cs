using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Windows;

/// <summary>
/// Some desktops end the whole screen at a logout, before any program has been asked to close. Xlib then ends the program, within
/// whatever call first notices, and this is the last chance to save.
/// </summary>
internal static unsafe class LostScreen
{
    private static Action? farewell;

    /// <param name="saveAll">Runs on the main thread, and can't use the screen any more.</param>
    public static void Watch(Action saveAll)
    {
        farewell = saveAll;
        if (NativeLibrary.TryLoad("libX11.so.6", out var xlib))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)NativeLibrary.GetExport(xlib, "XSetIOErrorHandler"))(&End);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int End(nint display)
    {
        try
        {
            farewell?.Invoke();
        }
        catch (Exception error)
        {
            Console.Error.WriteLine(error);
        }

        Environment.Exit(0);
        return 0;
    }
}
