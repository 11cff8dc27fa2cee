/*
 * Turns the tables of figures into the files of the icon library: one library.json with the
 * categories, and for each category a list, a cover picture and its icons. Names in the lists and
 * names of the pictures come from the same entries, so they agree.
 */
namespace Tool.Art.Symbols;

/// <summary>The white pictures that a child can give to blocks and sounds of their own. They lie there in pixels.</summary>
internal static class IconLibrary
{
    private const string Folder = "streaming/ZIB/IconLibrary";

    /// <summary>
    /// The order here is the order in library.json, and each name is also a folder.
    /// </summary>
    private static readonly (string Name, (string Name, Figure Figure)[] Icons)[] Categories =
    [
        ("moves", Moves.All),
        ("vehicles", Vehicles.All),
        ("faces", Faces.All),
        ("animals", Animals.All),
        ("things", Objects.All),
        ("jobs", Jobs.All),
        ("shapes", Shapes.All),
        ("food", Food.All),
        ("gestures", Gestures.All),
        ("cat", Performances.Cat),
        ("music", Performances.Music),
        ("dragon", Performances.Dragon),
    ];

    public static IEnumerable<ArtFile> Files =>
        Categories.SelectMany(FilesOf).Prepend(ArtFile.Json($"{Folder}/library.json", new { categories = Categories.Select(category => category.Name) }));

    /// <summary>
    /// The first icon doubles as the cover, so an empty category would throw here. The cover is
    /// named "category", a name that no icon may take.
    /// </summary>
    private static IEnumerable<ArtFile> FilesOf((string Name, (string Name, Figure Figure)[] Icons) category) =>
    [
        ArtFile.Json($"{Folder}/{category.Name}/category.json", new { items = category.Icons.Select(icon => icon.Name) }),
        ArtFile.InPixels($"{Folder}/{category.Name}", new Picture("category", category.Icons[0].Figure)),
        .. category.Icons.Select(icon => ArtFile.InPixels($"{Folder}/{category.Name}", new Picture(icon.Name, icon.Figure))),
    ];
}
