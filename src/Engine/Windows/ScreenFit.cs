using SDL;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>Has a window that reaches beyond its screen fill that after a change, as when the second one has gone.</summary>
internal sealed unsafe class ScreenFit(SDL_Window* window)
{
    /// <summary>For the desktop, which may lay its windows anew by itself. In nanoseconds.</summary>
    private const ulong Patience = 1_000_000_000;

    private ulong? changedAt;
    private bool wasMaximized;

    public void Hear(in SDL_DisplayEvent change)
    {
        // This alone comes from a panel, unless no room is left: then the screen was switched off.
        if (change.type != SDL_EventType.SDL_EVENT_DISPLAY_USABLE_BOUNDS_CHANGED || WindowSystem.FindRoom(change.displayID) is null)
            changedAt = change.timestamp;
    }

    public void Follow(bool isMinimized)
    {
        if (changedAt is null)
            return;

        // Until it has its usual size again, there is nothing to fit. To maximise a minimised one would also bring it back.
        var flags = SDL_GetWindowFlags(window);
        var isMaximized = (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if (isMinimized || isMaximized || (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0)
        {
            (changedAt, wasMaximized) = (SDL_GetTicksNS(), isMaximized);
        }
        else if (SDL_GetTicksNS() >= changedAt + Patience)
        {
            Fit();
            (changedAt, wasMaximized) = (null, false);
        }
    }

    private void Fit()
    {
        // It may still lie where a screen was switched off.
        var display = SDL_GetDisplayForWindow(window);
        if (WindowSystem.FindRoom(display) is null)
            display = SDL_GetPrimaryDisplay();
        SDL_Rect screen;
        if (WindowSystem.FindRoom(display) is not { } room || !SDL_GetDisplayUsableBounds(display, &screen))
            return;

        // By its real title bar: a window that the desktop has laid into half of the screen is as high as that allows.
        int width, height, titleBar;
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowBordersSize(window, &titleBar, null, null, null);
        if (width <= screen.w && height + titleBar <= screen.h)
            return;

        // This it goes back to when the user restores it. Who has just done that wouldn't want it maximised again.
        SDL_SetWindowSize(window, Math.Min(width, room.Width), Math.Min(height, room.Height));
        SDL_SetWindowPosition(window, room.X, room.Y);
        if (!wasMaximized)
            SDL_MaximizeWindow(window);
    }
}
