/*
 * Links the app's gallery tags to the ids that the gallery's catalogue uses, found by position or
 * by name. An unknown tag gives null.
 */
namespace Kivo.Gallery;

/// <summary>The ids under which the gallery's catalogue knows the app's tags.</summary>
public sealed class GalleryTags
{
    public List<GalleryTag> galleryTags { get; set; } =
    [
        new("6f0c1c5e-0000-4000-8000-000000000001", "Robots"),
        new("6f0c1c5e-0000-4000-8000-000000000002", "Animals"),
        new("6f0c1c5e-0000-4000-8000-000000000003", "Vehicles"),
    ];

    /// <summary>
    /// Follows the list's order, so reordering it changes the results; at first 0 is Robots. A
    /// negative index gives null too.
    /// </summary>
    public string? GetGuidByIndex(int index) => galleryTags.ElementAtOrDefault(index)?.guid;

    /// <summary>
    /// Case counts: "robots" finds nothing.
    /// </summary>
    public string? GetGuidByTag(string tag) => galleryTags.Find(entry => entry.tag == tag)?.guid;

    public sealed record GalleryTag(string guid, string tag);
}
