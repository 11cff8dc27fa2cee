/*
 * Holds one gallery album with its tags, pictures and other files, as AlbumReader fills it. Values
 * are set only during construction, and the lists start out empty, not null.
 */
namespace Kivo.Gallery;

public sealed class AlbumModel(string? id)
{
    public string? Id => id;

    public string? Title { get; init; }

    /// <summary>Of its owner.</summary>
    public string? DisplayName { get; init; }

    /// <summary>
    /// Comes from the field that the service calls Created.
    /// </summary>
    public DateTime CreationData { get; init; }

    public string? Culture { get; init; }

    public List<string> Tags { get; init; } = [];

    public List<string> SystemTags { get; init; } = [];

    public List<string> CatalogTags { get; init; } = [];

    public List<string> Experiences { get; init; } = [];

    public List<AlbumImageModel> Images { get; init; } = [];

    public List<AlbumContentModel> Contents { get; init; } = [];
}
