using System.Collections;
using System.Runtime.InteropServices;
using Engine.Drawing.Pictures;
using Engine.Objects;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>An SVG drawing. It is drawn anew for each size in which it is shown.</summary>
public sealed class VectorTexture : Texture
{
    private readonly DrawingFile file;
    private SKPicture? picture;
    private (Border Border, SKColor? Color)? within;

    /// <summary>A drawing that is read when it is first used, and again after it was unloaded.</summary>
    internal VectorTexture(DrawingFile file, string name)
        : base(name) => this.file = file;

    public override int Width => (int)MathF.Ceiling(Picture.CullRect.Width);

    public override int Height => (int)MathF.Ceiling(Picture.CullRect.Height);

    public override bool IsLoaded => picture != null;

    /// <summary>Such as a blur.</summary>
    internal bool HasFilters => file.HasFilters;

    internal RecentPanels Panels => file.Panels;

    private SKPicture Picture => picture ??= Load();

    /// <summary>Reads an SVG drawing; null when the bytes are none.</summary>
    public static new VectorTexture? Decode(byte[] bytes, string name = "")
    {
        var file = new DrawingFile(() => bytes);
        if (file.Picture == null)
            return null;

        var texture = new VectorTexture(file, name);
        texture.picture = texture.Load();
        return texture;
    }

    public override void Unload() => Release();

    public override IEnumerator ReadAhead(World world)
    {
        if (!IsLoaded)
            yield return world.RunInBackground(() => file.Picture);
    }

    /// <summary>Its pixels at a size of your choice.</summary>
    public PixelTexture Raster(int width, int height)
    {
        var raster = new PixelTexture(width, height, Name);
        raster.Write(pixels =>
        {
            using var surface = pixels.ToSurface();
            Draw(surface.Canvas, new SKRect(0, 0, Width, Height), new SKRect(0, 0, width, height));
        });
        return raster;
    }

    /// <summary>The same on another core, while the texture may be used on.</summary>
    internal Task<PixelTexture> RasterAside(int width, int height) => Task.Run(() => new VectorTexture(file, Name).Raster(width, height));

    /// <summary>The same drawing for another core, which may go on with it after this one was unloaded.</summary>
    internal VectorTexture Lend() => new(file, Name) { picture = Picture };

    /// <returns>The one colour, opaque or clear, of all that lies within a border; none where there are others.</returns>
    internal SKColor? ColorWithin(Border border)
    {
        if (within?.Border != border)
            within = (border, FindColorWithin(border));
        return within.Value.Color;
    }

    internal override void Draw(SKCanvas canvas, SKRect part, SKRect target)
    {
        canvas.Save();
        canvas.ClipRect(target);
        canvas.Translate(target.Left, target.Top);
        canvas.Scale(target.Width / part.Width, target.Height / part.Height);
        canvas.Translate(-part.Left, -part.Top);
        canvas.DrawPicture(Picture);
        canvas.Restore();
    }

    protected internal override void Release()
    {
        if (picture == null)
            return;

        file.Forget();
        picture = null;
        CountFreed();
    }

    private SKColor? FindColorWithin(Border border)
    {
        var middle = new SKRect(border.Left, border.Top, Width - border.Right, Height - border.Bottom);
        if (middle.Width < 1 || middle.Height < 1)
            return null;

        using var bitmap = new SKBitmap(PixelBuffer.Format((int)middle.Width, (int)middle.Height));
        bitmap.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(bitmap))
            Draw(canvas, middle, bitmap.Info.Rect);
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        return pixels[0] >> 24 is 0 or 255 && !pixels.ContainsAnyExcept(pixels[0]) ? new SKColor(pixels[0]) : null;
    }

    private SKPicture Load()
    {
        var loaded = file.Picture ?? throw new InvalidDataException($"The picture \"{Name}\" is no readable SVG drawing.");
        CountLoaded();
        return loaded;
    }
}
