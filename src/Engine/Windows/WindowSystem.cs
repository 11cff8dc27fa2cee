using System.Drawing;
using System.Globalization;
using Engine.Drawing;
using Engine.Platform;
using SDL;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>The machine's desktop: the program's window there, and what the user does in it. One at a time, on the thread that made it.</summary>
public sealed unsafe class WindowSystem : IDisposable
{
    /// <summary>Room for what the desktop puts on top of a window; it tells how much only once the window shows.</summary>
    private const int TitleBar = 40;

    /// <summary>The same below and beside it.</summary>
    private const int Border = 8;

    private const int IconSize = 128;

    /// <summary>They have more characters than a keyboard has keys.</summary>
    private static readonly string[] LanguagesWithInputMethod = ["zh", "ja", "ko"];

    private readonly EndSignals endSignals = new();
    private readonly Task<PixelTexture>? icon;

    /// <param name="program">The name under which the desktop lists its window.</param>
    /// <param name="language">Decides whether the desktop's input method helps with typing.</param>
    /// <exception cref="CannotStartException">There is no screen, or nothing to open a window with.</exception>
    public WindowSystem(string program, VectorTexture? icon = null, CultureInfo? language = null)
    {
        // After an input method has ended, SDL goes on to use what went with it, and the program would crash at the next change
        // of focus. Accents need none. Take this out with a ppy.SDL3-CS later than 2026.629.0: SDL has been mended since.
        if (!LanguagesWithInputMethod.Contains(language?.TwoLetterISOLanguageName))
            SDL_setenv_unsafe("XMODIFIERS", "@im=none", overwrite: 1);

        // The first drawing of all takes as long to read as the desktop takes to answer and the app to start.
        this.icon = icon?.RasterAside(IconSize, IconSize);
        SDL_SetAppMetadata(program, (string?)null, program);
        // Frames are drawn by the processor: through a graphics driver they would only take longer to reach the screen.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        // Fingers are told as fingers, not once more as a mouse.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // A child that comes back from another program needn't click twice.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // What the window's cross closes may be only a page.
        SDL_SetHint(SDL_HINT_QUIT_ON_LAST_WINDOW_CLOSE, "0"u8);
        // Left to itself, it would fall back on a window that nobody sees. Other systems have but one kind.
        if (OperatingSystem.IsLinux() && SDL_GetHint(SDL_HINT_VIDEO_DRIVER) is null)
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, Environment.GetEnvironmentVariable("WAYLAND_DISPLAY") is null ? "x11" : "x11,wayland");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            return;

        SystemLibraries.RequireForWindows(program);
        throw new CannotStartException($"{program} finds no screen to open its window on. On a Linux machine without one, run it under a virtual screen, as in \"xvfb-run -a\".");
    }

    /// <summary>None before it is opened and after it was closed.</summary>
    public NativeWindow? Window { get; private set; }

    /// <summary>Opens the window on the main screen, as much larger as the user has set everything there. It is maximised where that is too narrow for it.</summary>
    public NativeWindow Open(WindowPlan plan) => Window = new NativeWindow(Fit(plan));

    /// <summary>Hands what has happened since the last frame on to the window.</summary>
    /// <param name="isWithinDrag">Whether the desktop itself is reading, and waits for the mouse to be let go. It would miss that if it were read here.</param>
    public void ReadEvents(bool isWithinDrag = false)
    {
        if (endSignals.HasArrived)
            Window?.IsEndRequested = true;

        SDL_Event happened;
        while (isWithinDrag ? TakeKnown(&happened) : SDL_PollEvent(&happened))
            Window?.Take(happened);
        Window?.FitScreen();

        if (icon is { IsCompletedSuccessfully: true } && Window is { HasIcon: false })
            Window.SetIcon(icon.Result);
    }

    public void Dispose()
    {
        Close();
        // No more than that: a sound card may still play.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        endSignals.Dispose();
    }

    internal void Close()
    {
        Window?.Dispose();
        Window = null;
    }

    /// <summary>What a window can fill there besides its frame. None if the screen is switched off.</summary>
    internal static Rectangle? FindRoom(SDL_DisplayID display)
    {
        SDL_Rect screen;
        if (!SDL_GetDisplayUsableBounds(display, &screen) || screen.w == 0)
            return null;

        var scale = ScaleOn(display);
        var (titleBar, border) = ((int)(TitleBar * scale), (int)(Border * scale));
        return new Rectangle(screen.x + border, screen.y + titleBar, screen.w - (2 * border), screen.h - titleBar - border);
    }

    private static WindowPlan Fit(WindowPlan plan)
    {
        var display = SDL_GetPrimaryDisplay();
        return FindRoom(display) is { } room ? plan.FitInto(room, ScaleOn(display)) : plan;
    }

    private static float ScaleOn(SDL_DisplayID display) => Math.Max(1, SDL_GetDisplayContentScale(display));

    /// <summary>Takes an event of which SDL has heard already, without asking the desktop for more.</summary>
    private static bool TakeKnown(SDL_Event* happened) =>
        SDL_PeepEvents(happened, 1, SDL_EventAction.SDL_GETEVENT, (uint)SDL_EventType.SDL_EVENT_FIRST, (uint)SDL_EventType.SDL_EVENT_LAST) > 0;
}
