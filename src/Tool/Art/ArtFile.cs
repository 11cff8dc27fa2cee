using System.Text;
using System.Text.Json;
using Engine.Drawing;

namespace Tool.Art;

/// <summary>A file of the content folder.</summary>
/// <param name="Path">Below that folder.</param>
internal sealed record ArtFile(string Path, byte[] Content)
{
    private const int PixelsPerUnit = 2;

    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    public static ArtFile Of(string folder, IDrawing drawing) => new($"{folder}/{drawing.Name}.svg", Encoding.UTF8.GetBytes(drawing.ToSvg()));

    /// <summary>A picture for those who read no drawings.</summary>
    public static ArtFile InPixels(string folder, Picture picture)
    {
        var drawing = VectorTexture.Decode(Encoding.UTF8.GetBytes(picture.ToSvg()), picture.Name)!;
        return new($"{folder}/{picture.Name}.png", drawing.Raster(drawing.Width * PixelsPerUnit, drawing.Height * PixelsPerUnit).ToPng());
    }

    public static ArtFile Json(string path, object content) => new(path, Encoding.UTF8.GetBytes(JsonSerializer.Serialize(content, Readable) + "\n"));
}
