namespace Tool.Art.Symbols;

/// <summary>Small sets of values for the parameters of a child's own blocks, dark as all values on a white plate.</summary>
internal static class EnumLibrary
{
    private const string Folder = "streaming/ZIB/EnumLibrary";
    private const string Ink = "#505050";

    /// <summary>Programs store an item by its number. Its picture comes in two widths.</summary>
    private static readonly (string Name, (int Number, string Icon)[] Items)[] Enums =
    [
        ("Moods", [(1, "sleeping"), (2, "happy"), (3, "laughing")]),
    ];

    public static IEnumerable<ArtFile> Files => Enums.SelectMany(@enum => FilesOf($"{Folder}/{@enum.Name}", @enum.Items));

    private static IEnumerable<ArtFile> FilesOf(string folder, (int Number, string Icon)[] items) =>
    [
        ArtFile.Json(folder + "/enum.json", new { HasAudioPreview = false, items = items.ToDictionary(item => item.Number, item => item.Icon) }),
        .. from item in items
           join face in Faces.All on item.Icon equals face.Name
           from picture in new[] { new Picture(face.Name, face.Figure), Picture.OfValue(face.Name + "-L", face.Figure) }
           select ArtFile.InPixels(folder, picture with { Ink = Ink }),
    ];
}
