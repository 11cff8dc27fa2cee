namespace Kivo.Gallery;

/// <summary>A file in an album that is no picture.</summary>
public sealed class AlbumContentModel(string? id)
{
    public string? Id => id;

    public string? Url { get; init; } = "";

    public string? SourceContentType { get; init; } = "";
}
