using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Windows;

/// <summary>
/// A logout may end the screen before any program has been asked to close. Xlib then ends the program, within whatever call
/// first notices; Windows does so once its windows have been told. This is the last chance to save.
/// </summary>
internal static unsafe class LostScreen
{
    /// <summary>The index of a window's procedure among its values.</summary>
    private const int Procedure = -4;

    /// <summary>The message that tells whether the session really ends.</summary>
    private const uint EndOfSession = 0x16;

    private static Action? farewell;
    private static nint usualProcedure;

    /// <param name="saveAll">Runs on the main thread, and can't use the screen any more.</param>
    public static void Watch(NativeWindow window, Action saveAll)
    {
        farewell = saveAll;
        if (OperatingSystem.IsWindows())
            usualProcedure = SetWindowValue(window.WindowsHandle, Procedure, (nint)(delegate* unmanaged<nint, uint, nint, nint, nint>)&Hear);
        else if (NativeLibrary.TryLoad("libX11.so.6", out var xlib))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, int>, nint>)NativeLibrary.GetExport(xlib, "XSetIOErrorHandler"))(&End);
    }

    [DllImport("user32", EntryPoint = "SetWindowLongPtrW")]
    private static extern nint SetWindowValue(nint window, int index, nint value);

    [DllImport("user32", EntryPoint = "CallWindowProcW")]
    private static extern nint PassOn(nint procedure, nint window, uint message, nint first, nint second);

    [UnmanagedCallersOnly]
    private static nint Hear(nint window, uint message, nint first, nint second)
    {
        if (message == EndOfSession && first != 0)
            Leave();
        return PassOn(usualProcedure, window, message, first, second);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int End(nint display)
    {
        Leave();
        return 0;
    }

    private static void Leave()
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
    }
}
