using System.Xml;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>An SVG drawing. It is drawn anew for each size in which it is shown.</summary>
public sealed class VectorTexture : Texture
{
    private readonly Func<byte[]> source;
    private SKPicture? picture;
    private bool? hasFilters;

    static VectorTexture()
    {
        // A drawing is complete in itself: showing it reaches for no other file or address.
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    private VectorTexture(Func<byte[]> source, string name)
        : base(name) => this.source = source;

    public override int Width => (int)MathF.Ceiling(Picture.CullRect.Width);

    public override int Height => (int)MathF.Ceiling(Picture.CullRect.Height);

    public override bool IsLoaded => picture != null;

    /// <summary>Such as a blur.</summary>
    internal bool HasFilters => hasFilters ??= source().AsSpan().IndexOf("<filter"u8) >= 0;

    private SKPicture Picture => picture ??= Load();

    /// <summary>Reads an SVG drawing; null when the bytes are none.</summary>
    public static new VectorTexture? Decode(byte[] bytes, string name = "") =>
        Read(bytes) is { } picture ? new VectorTexture(() => bytes, name) { picture = picture } : null;

    /// <summary>A drawing that is read when it is first used, and again after it was unloaded.</summary>
    public static VectorTexture Packaged(Func<byte[]> source, string name) => new(source, name);

    public override void Unload() => Release();

    public override void Anticipate() => picture ??= Load();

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

        picture.Dispose();
        picture = null;
        CountFreed();
    }

    private static SKPicture? Read(byte[] bytes)
    {
        try
        {
            using var reader = XmlReader.Create(new MemoryStream(bytes), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
            reader.MoveToContent();
            if (reader.LocalName != "svg" || new SKSvg().Load(new MemoryStream(bytes)) is not { } picture)
                return null;

            CountLoaded();
            return picture;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private SKPicture Load() => Read(source()) ?? throw new InvalidDataException($"The picture \"{Name}\" is no readable SVG drawing.");
}
