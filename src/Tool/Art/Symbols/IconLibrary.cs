using System.Text;
using Engine.Drawing;

namespace Tool.Art.Symbols;

/// <summary>The white pictures that a child can give to blocks and sounds of their own. They lie there in pixels.</summary>
internal static class IconLibrary
{
    private const string Folder = "streaming/ZIB/IconLibrary";
    private const int Size = 192;

    private static readonly (string Name, (string Name, Figure Figure)[] Icons)[] Categories =
    [
        ("moves", Moves.All),
        ("vehicles", Vehicles.All),
        ("faces", Faces.All),
        ("animals", Animals.All),
        ("things", Objects.All),
        ("shapes", Shapes.All),
        ("food", Food.All),
    ];

    public static IEnumerable<ArtFile> Files =>
        Categories.SelectMany(FilesOf).Prepend(ArtFile.Json($"{Folder}/library.json", new { categories = Categories.Select(category => category.Name) }));

    private static IEnumerable<ArtFile> FilesOf((string Name, (string Name, Figure Figure)[] Icons) category) =>
    [
        ArtFile.Json($"{Folder}/{category.Name}/category.json", new { items = category.Icons.Select(icon => icon.Name) }),
        new($"{Folder}/{category.Name}/category.png", ToPixels(category.Icons[0])),
        .. category.Icons.Select(icon => new ArtFile($"{Folder}/{category.Name}/{icon.Name}.png", ToPixels(icon))),
    ];

    private static byte[] ToPixels((string Name, Figure Figure) icon)
    {
        var drawing = VectorTexture.Decode(Encoding.UTF8.GetBytes(new Picture(icon.Name, icon.Figure).ToSvg()), icon.Name)!;
        return drawing.Raster(Size, Size).ToPng();
    }
}
