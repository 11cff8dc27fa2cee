using System.Globalization;
using System.Xml;
using Engine.Drawing.Pictures;
using SkiaSharp;
using Svg;
using Svg.Skia;

namespace Engine.Drawing;

/// <summary>An SVG file and what has been read from it, which never changes: the textures of several worlds may share it.</summary>
internal sealed class DrawingFile(Func<byte[]> read)
{
    private readonly Lock gate = new();
    private SKPicture? picture;
    private bool? hasFilters;

    static DrawingFile()
    {
        // A drawing is complete in itself: showing it reaches for no other file or address.
        SvgDocument.ResolveExternalImages = ExternalType.None;
        SvgDocument.ResolveExternalElements = ExternalType.None;
    }

    /// <summary>Null when the file is no drawing.</summary>
    /// <remarks>Whoever asks while another thread reads it waits for that.</remarks>
    public SKPicture? Picture
    {
        get
        {
            lock (gate)
                return picture ??= Parse(read());
        }
    }

    /// <summary>Such as a blur.</summary>
    public bool HasFilters => hasFilters ??= read().AsSpan().IndexOf("<filter"u8) >= 0;

    public RecentPanels Panels { get; } = new();

    /// <summary>
    /// A drawing may say in its root element how its sprite is to be used: data-border="8 8 8 8" (left, bottom, right, top) is
    /// the part that keeps its size when it is stretched, and data-pixels-per-unit="100" its scale.
    /// </summary>
    public SpriteUse Use => field ??= ReadUse();

    /// <summary>Its picture is collected once no texture has it any more.</summary>
    public void Forget()
    {
        picture = null;
        Panels.Forget();
    }

    private static XmlReader OpenAtRoot(byte[] bytes)
    {
        var reader = XmlReader.Create(new MemoryStream(bytes), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        return reader;
    }

    private static SKPicture? Parse(byte[] bytes)
    {
        try
        {
            using var root = OpenAtRoot(bytes);
            return root.LocalName == "svg" ? new SKSvg().Load(new MemoryStream(bytes)) : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    private static float[] Numbers(string? text) =>
        text == null ? [] : [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    private SpriteUse ReadUse()
    {
        using var root = OpenAtRoot(read());
        return new SpriteUse(
            Numbers(root.GetAttribute("data-pixels-per-unit")) is [var pixels] ? pixels : 100,
            Numbers(root.GetAttribute("data-border")) is [var left, var bottom, var right, var top] ? new Border(left, bottom, right, top) : default);
    }

    internal sealed record SpriteUse(float PixelsPerUnit, Border Border);
}
