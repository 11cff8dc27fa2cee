using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>
/// For as long as the user drags or resizes a window, or has its menu open, Windows stays within the call that reads events.
/// SDL tells so again and again from within, and frames go on from there.
/// </summary>
internal static unsafe class WindowDrag
{
    private static Action? runFrame;

    public static void Watch(Action runFrame)
    {
        WindowDrag.runFrame = runFrame;
        SDL_AddEventWatch(&Hear, 0);
    }

    /// <summary>Whether an event says only that a drag goes on. SDL tells it as an exposure, though no picture is lost.</summary>
    public static bool GoesOn(in SDL_Event happened) => happened is { Type: SDL_EventType.SDL_EVENT_WINDOW_EXPOSED, window.data1: 1 };

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint data, SDL_Event* happened)
    {
        if (GoesOn(*happened))
            runFrame!();
        return true;
    }
}
