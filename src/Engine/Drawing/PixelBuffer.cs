using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Memory that holds a picture, top row first, four bytes a pixel: blue, green, red and opacity.</summary>
public readonly record struct PixelBuffer(nint Address, int Width, int Height, int RowBytes)
{
    internal static SKImageInfo Format(int width, int height) => new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>For drawing into some of its rows.</summary>
    internal SKSurface ToSurface(int top, int height) => SKSurface.Create(Format(Width, height), Address + top * RowBytes, RowBytes);

    internal SKSurface ToSurface() => ToSurface(0, Height);

    internal void Clear()
    {
        using var surface = ToSurface();
        surface.Canvas.Clear();
    }
}
