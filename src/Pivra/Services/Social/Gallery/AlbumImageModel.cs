namespace Kivo.Gallery;

public sealed class AlbumImageModel(string? id)
{
    public string? Id => id;

    public string? Description { get; init; } = "";

    /// <summary>The picture in each of its sizes.</summary>
    public List<ImageInfo> Urls { get; init; } = [];
}
