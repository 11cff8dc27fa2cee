using System.Drawing;
using System.Runtime.InteropServices;
using SDL;
using Color = Engine.Drawing.Color;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>Where it lies on the desktop, and over what. Here all is in the desktop's units, counted from the upper left.</summary>
public sealed unsafe partial class NativeWindow
{
    private static readonly string? Driver = SDL_GetCurrentVideoDriver();

    /// <summary>Also for Windows' programs under Wine.</summary>
    private static readonly bool IsOnLinuxDesktop = Driver == "x11" || (OperatingSystem.IsWindows() && NativeLibrary.TryGetExport(NativeLibrary.Load("ntdll"), "wine_get_version", out _));

    private readonly Color ground;
    private (Rectangle Owner, Size Own) placedFor;
    private bool ownerHadFocus = true;
    private (NativeWindow? Other, bool IsOnTop) layer;

    /// <summary>Wayland places windows by itself, and doesn't tell where.</summary>
    internal static bool CanBePlaced => Driver != "wayland";

    /// <summary>Without its frame.</summary>
    internal Rectangle Place
    {
        get
        {
            int left, top, width, height;
            SDL_GetWindowPosition(window, &left, &top);
            SDL_GetWindowSize(window, &width, &height);
            return new Rectangle(left, top, width, height);
        }
    }

    /// <summary>With its frame.</summary>
    internal Rectangle Frame
    {
        get
        {
            var (place, borders) = (Place, Borders);
            return Rectangle.FromLTRB(place.Left - borders.Left, place.Top - borders.Top, place.Right + borders.Right, place.Bottom + borders.Bottom);
        }
    }

    /// <summary>What of its screen is free for windows.</summary>
    internal Rectangle ScreenArea
    {
        get
        {
            SDL_Rect screen;
            SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &screen);
            return new Rectangle(screen.x, screen.y, screen.w, screen.h);
        }
    }

    /// <summary>Whether it is neither minimised nor maximised.</summary>
    internal bool HasOwnPlace => !IsMinimized && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) == 0;

    internal int LeastWidth
    {
        get
        {
            int width;
            SDL_GetWindowMinimumSize(window, &width, null);
            return width;
        }
    }

    /// <summary>How much of its right side is left to another window that lies there.</summary>
    internal int Ceded
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ReadSize();
            NeedsPicture = true;
        }
    }

    /// <summary>Where on its screen a window can lie with its title bar in view.</summary>
    private Rectangle Room
    {
        get
        {
            var (screen, titleBar) = (ScreenArea, Borders.Top);
            return screen with { Y = screen.Y + titleBar, Height = screen.Height - titleBar };
        }
    }

    private int CededPixels => (int)(Ceded * Density);

    private bool IsFullScreen => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    private (int Left, int Top, int Right, int Bottom) Borders
    {
        get
        {
            int top, left, bottom, right;
            return SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right) ? (left, top, right, bottom) : default;
        }
    }

    internal void PutFrame(Rectangle frame)
    {
        var borders = Borders;

        // In this order: in its old size it may not fit there, and the desktop would push it back.
        SDL_SetWindowSize(window, frame.Width - borders.Left - borders.Right, frame.Height - borders.Top - borders.Bottom);
        SDL_SetWindowPosition(window, frame.X + borders.Left, frame.Y + borders.Top);
    }

    /// <summary>Gives it its own place again if it is minimised or maximised.</summary>
    internal void Restore() => SDL_RestoreWindow(window);

    /// <summary>Puts it over the program's other windows, unless the user works with another program.</summary>
    internal void Raise(bool takesFocus)
    {
        if (!system.HasFocus)
            return;

        SDL_SetHint(SDL_HINT_WINDOW_ACTIVATE_WHEN_RAISED, "0"u8);
        SDL_RaiseWindow(window);
        SDL_ResetHint(SDL_HINT_WINDOW_ACTIVATE_WHEN_RAISED);
        if (takesFocus && !HasFocus)
            SDL_RaiseWindow(window);
    }

    /// <summary>Keeps it above another window, whichever of the two is in use, until it is called with none.</summary>
    internal void StayOver(NativeWindow? other)
    {
        // Some desktops minimise an owner with what it owns. Whatever lies above all else needs none, but would cover other
        // programs too, and itself lies under a full screen.
        var isOnTop = other != null && IsOnLinuxDesktop && system.HasFocus && !other.IsFullScreen;
        if ((other, isOnTop) == layer)
            return;

        layer = (other, isOnTop);
        SDL_SetWindowParent(window, null);
        SDL_SetWindowAlwaysOnTop(window, isOnTop);
        if (other != null && !isOnTop)
            SDL_SetWindowParent(window, other.window);
        if (other != null)
            Raise(takesFocus: false);
    }

    /// <summary>Goes to the other window's middle whenever that has moved, and takes the focus when that gets it.</summary>
    internal void KeepOver(NativeWindow owner)
    {
        var places = (owner.Place, Place.Size);
        if (places != placedFor)
        {
            var corner = WindowPlan.Over(owner.Place, Place.Size, owner.Room);
            SDL_SetWindowPosition(window, corner.X, corner.Y);
        }

        if (owner.HasFocus && !ownerHadFocus)
            SDL_RaiseWindow(window);
        (placedFor, ownerHadFocus) = (places, owner.HasFocus);
    }

    /// <summary>Where a point of another window lies in this one, in the desktop's units.</summary>
    internal (float X, float Y) PlaceSeenFrom(NativeWindow other, float x, float y)
    {
        var (here, there) = (Place, other.Place);
        return (x + there.X - here.X, y + there.Y - here.Y);
    }

    /// <summary>Seen only until the other window is there, and where its corners are round.</summary>
    private void FillCeded()
    {
        var surface = Surface();
        var (r, g, b, _) = ground.ToBytes();
        var part = new SDL_Rect { x = surface->w - CededPixels, w = CededPixels, h = surface->h };
        SDL_FillSurfaceRect(surface, &part, SDL_MapSurfaceRGB(surface, r, g, b));
        SDL_UpdateWindowSurfaceRects(window, &part, 1);
    }

    private void BelongTo(NativeWindow owner)
    {
        SDL_SetWindowParent(window, owner.window);
        KeepOver(owner);
    }
}
