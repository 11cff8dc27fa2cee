using Engine.Input;
using Engine.Logging;
using SDL;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>The machine's desktop: its windows, and what the user does in them. One at a time, on the thread that made it.</summary>
public sealed unsafe class WindowSystem : IDisposable
{
    /// <summary>While the user goes from one window to another, none has the focus for a moment.</summary>
    private const int FramesBetweenWindows = 30;

    private readonly List<NativeWindow> windows = [];
    private readonly MouseHold mouse = new();
    private int framesWithoutFocus;

    public WindowSystem()
    {
        // Frames are drawn by the processor: through a graphics driver they would only take longer to reach the screen.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        // Fingers are told as fingers, not once more as a mouse.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // Whoever works with two windows at once needn't click into each of them first.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new PlatformNotSupportedException($"No window can be opened here: {SDL_GetError()}. On a machine without a screen, run it under a virtual one, as in \"xvfb-run -a\".");
    }

    public IReadOnlyList<NativeWindow> Windows => windows;

    public IClipboard Clipboard { get; } = new SystemClipboard();

    /// <summary>Whether the user works with any of its windows.</summary>
    public bool HasFocus => framesWithoutFocus < FramesBetweenWindows;

    /// <param name="width">In the desktop's units: on a high-density screen it takes more pixels.</param>
    public NativeWindow Open(string title, int width, int height)
    {
        var window = new NativeWindow(this, title, width, height);
        windows.Add(window);
        return window;
    }

    /// <summary>Hands what has happened since the last frame on to the windows.</summary>
    public void ReadEvents()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
        {
            if (happened.Type == SDL_EventType.SDL_EVENT_QUIT)
                windows.ForEach(window => window.IsCloseRequested = true);

            var id = SDL_GetWindowID(SDL_GetWindowFromEvent(&happened));
            if (windows.Find(window => window.Id == id) is { } meant)
                mouse.Hand(happened, meant);
        }

        framesWithoutFocus = windows.Exists(window => window.HasFocus) ? 0 : framesWithoutFocus + 1;
    }

    public void Dispose()
    {
        foreach (var window in windows.ToArray())
            window.Dispose();
        SDL_Quit();
    }

    /// <summary>The desktop's browser gets the address as one argument, escaped; no command line is made of it.</summary>
    internal void ShowPage(Uri page, EngineLog log)
    {
        if (!SDL_OpenURL(page.AbsoluteUri))
            log.Warning($"No browser shows {page.GetLeftPart(UriPartial.Path)}: {SDL_GetError()}");
    }

    internal void Forget(NativeWindow window)
    {
        windows.Remove(window);
        mouse.Forget(window);
    }
}
