using System.Text;
using System.Text.Json;

namespace Tool.Art;

/// <summary>A file of the content folder.</summary>
/// <param name="Path">Below that folder.</param>
internal sealed record ArtFile(string Path, byte[] Content)
{
    private static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    public static ArtFile Of(string folder, IDrawing drawing) => new($"{folder}/{drawing.Name}.svg", Encoding.UTF8.GetBytes(drawing.ToSvg()));

    public static ArtFile Json(string path, object content) => new(path, Encoding.UTF8.GetBytes(JsonSerializer.Serialize(content, Readable) + "\n"));
}
