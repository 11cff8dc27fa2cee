using System.Globalization;
using System.Xml;
using Engine.Drawing;

namespace Engine.Resources;

/// <summary>
/// Reads packaged pictures as textures or sprites. A drawing may say in its root element how its sprite is to be used:
/// data-border="8 8 8 8" (left, bottom, right, top) is the part that keeps its size when it is stretched, and
/// data-pixels-per-unit="100" its scale.
/// </summary>
internal static class PictureFiles
{
    public static void AddTo(ResourceKinds kinds)
    {
        kinds.Add(ReadPixels, ".png", ".jpg", ".jpeg", ".webp");
        kinds.Add(ReadDrawing, ".svg");
        kinds.Add(file => new Sprite(ReadPixels(file)), ".png", ".jpg", ".jpeg", ".webp");
        kinds.Add(ReadDrawnSprite, ".svg");
    }

    private static Texture ReadPixels(PackagedFile file) => PixelTexture.Packaged(file.Read, file.Name);

    private static Texture ReadDrawing(PackagedFile file) => VectorTexture.Packaged(file.Read, file.Name);

    private static Sprite ReadDrawnSprite(PackagedFile file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file.Read()), new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
        reader.MoveToContent();
        var scale = Numbers(reader.GetAttribute("data-pixels-per-unit"));
        var border = Numbers(reader.GetAttribute("data-border"));
        return new Sprite(
            ReadDrawing(file),
            pixelsPerUnit: scale is [var pixels] ? pixels : 100,
            border: border is [var left, var bottom, var right, var top] ? new Border(left, bottom, right, top) : default);
    }

    private static float[] Numbers(string? text) =>
        text == null ? [] : [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];
}
