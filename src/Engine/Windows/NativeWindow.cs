using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Input;
using Engine.Platform;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>A window of the desktop. Points and sizes are pixels, counted from the lower left.</summary>
public sealed unsafe class NativeWindow : IDisposable
{
    private const float DotsPerInch = 96;

    private readonly SDL_Window* window;
    private readonly ScreenFit screenFit;
    private readonly List<SDL_Rect> changes = [];
    private SDL_Surface* converted;

    internal NativeWindow(WindowPlan plan)
    {
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (plan.IsMaximized)
            flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        window = SDL_CreateWindow(plan.Title, plan.Size.Width, plan.Size.Height, flags);
        if (window == null)
            throw new CannotStartException($"The window \"{plan.Title}\" could not be opened: {SDL_GetError()}.");

        screenFit = new ScreenFit(window);
        SDL_SetWindowMinimumSize(window, plan.Least.Width, plan.Least.Height);
        if (plan.Place is { } place)
            SDL_SetWindowPosition(window, place.X, place.Y);
        SDL_ShowWindow(window);
        HasFocus = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0;
    }

    public int Width => Size.Width;

    public int Height => Size.Height;

    /// <summary>Pixels to the inch, as far as the desktop tells.</summary>
    public float Dpi => DotsPerInch * Math.Max(SDL_GetWindowDisplayScale(window), 0.5f);

    public bool HasFocus { get; private set; }

    public bool IsMinimized { get; private set; }

    /// <summary>Whether the user wants to close what it shows, as by its cross. That is up to whoever opened it.</summary>
    public bool IsCloseRequested { get; internal set; }

    /// <summary>Whether the whole program is to end, as at a log-out.</summary>
    public bool IsEndRequested { get; internal set; }

    /// <summary>How often it has lost its picture, or got a new size to fill.</summary>
    internal int LostPictures { get; private set; } = 1;

    /// <summary>Takes what the user does in it.</summary>
    public Action<InputRecord>? Input { get; set; }

    /// <summary>Where text is being entered; none switches typing and input methods off.</summary>
    public Rect? TextArea
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            UpdateTextInput();
        }
    }

    /// <summary>What Windows knows it by; zero on other systems.</summary>
    internal nint WindowsHandle => SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WIN32_HWND_POINTER, 0);

    internal bool HasIcon { get; private set; }

    /// <summary>Pixels for one of the desktop's units.</summary>
    private float Density => Math.Max(SDL_GetWindowPixelDensity(window), 0.1f);

    private Size Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new Size(width, height);
        }
    }

    /// <summary>The memory for the next picture of a part, which holds the last one unless that is lost.</summary>
    /// <param name="area">Counted from the upper left.</param>
    /// <returns>None if the window has become smaller since the frame began.</returns>
    internal PixelBuffer? BeginPicture(Rectangle area)
    {
        var surface = Surface();
        if (!IsDrawnAsIs(surface->format))
            surface = ConvertedFor(surface);
        var whole = new PixelBuffer(surface->pixels, surface->w, surface->h, surface->pitch);
        return area.Right <= whole.Width && area.Bottom <= whole.Height ? whole.Part(area) : null;
    }

    /// <summary>Notes what of a part was drawn anew.</summary>
    internal void NoteChanges(Rectangle part, List<SKRectI> changed)
    {
        foreach (var area in changed)
            changes.Add(new SDL_Rect { x = part.X + area.Left, y = part.Y + area.Top, w = area.Width, h = area.Height });
    }

    /// <summary>Brings all that was noted to the screen.</summary>
    internal void ShowPicture()
    {
        if (changes.Count == 0)
            return;

        fixed (SDL_Rect* areas = CollectionsMarshal.AsSpan(changes))
        {
            for (var i = 0; converted != null && i < changes.Count; i++)
                SDL_BlitSurface(converted, areas + i, Surface(), areas + i);
            SDL_UpdateWindowSurfaceRects(window, areas, changes.Count);
        }

        changes.Clear();
    }

    public void Dispose()
    {
        SDL_DestroySurface(converted);
        SDL_DestroyWindow(window);
    }

    internal void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                IsCloseRequested = true;
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                IsEndRequested = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED or SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                HasFocus = happened.Type == SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                IsMinimized = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                IsMinimized = false;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED when !WindowDrag.GoesOn(happened):
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                LostPictures++;
                break;
            case >= SDL_EventType.SDL_EVENT_DISPLAY_FIRST and <= SDL_EventType.SDL_EVENT_DISPLAY_LAST:
                screenFit.Hear(happened.display);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                KeepLeastSize(happened.window.data1, happened.window.data2);
                break;
            default:
                if (InputReader.Read(happened, this) is { } record)
                    Input?.Invoke(record);
                break;
        }
    }

    /// <summary>Called every frame.</summary>
    internal void FitScreen() => screenFit.Follow(IsMinimized);

    internal void SetIcon(PixelTexture icon)
    {
        var surface = SDL_CreateSurface(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888);
        for (var y = 0; y < icon.Height; y++)
        {
            for (var x = 0; x < icon.Width; x++)
            {
                var (r, g, b, a) = icon[x, y].ToBytes();
                SDL_WriteSurfacePixel(surface, x, icon.Height - 1 - y, r, g, b, a);
            }
        }

        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
        HasIcon = true;
    }

    /// <summary>The desktop's units run from the upper left corner. Of its pixels, the lower left one is (0, 0).</summary>
    internal Vector2 ToPixels(float x, float y) => new(x * Density, Height - 1 - y * Density);

    private static bool IsDrawnAsIs(SDL_PixelFormat format) =>
        format is SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888;

    /// <summary>To some desktops the least size is only a wish.</summary>
    private void KeepLeastSize(int width, int height)
    {
        int leastWidth, leastHeight;
        if (SDL_GetWindowMinimumSize(window, &leastWidth, &leastHeight) && (width < leastWidth || height < leastHeight))
            SDL_SetWindowSize(window, Math.Max(width, leastWidth), Math.Max(height, leastHeight));
    }

    private SDL_Surface* Surface()
    {
        var surface = SDL_GetWindowSurface(window);
        return surface != null ? surface : throw new InvalidOperationException($"The window gives no memory to draw into: {SDL_GetError()}.");
    }

    /// <summary>A surface of the same size for windows whose pixels are made up in another way.</summary>
    private SDL_Surface* ConvertedFor(SDL_Surface* surface)
    {
        if (converted != null && converted->w == surface->w && converted->h == surface->h)
            return converted;

        SDL_DestroySurface(converted);
        return converted = SDL_CreateSurface(surface->w, surface->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
    }

    private void UpdateTextInput()
    {
        if (TextArea is not { } area)
        {
            SDL_StopTextInput(window);
            return;
        }

        var place = new SDL_Rect
        {
            x = (int)(area.X / Density),
            y = (int)((Height - area.YMax) / Density),
            w = (int)(area.Width / Density),
            h = (int)(area.Height / Density),
        };
        SDL_SetTextInputArea(window, &place, 0);
        if (!SDL_TextInputActive(window))
            SDL_StartTextInput(window);
    }
}
