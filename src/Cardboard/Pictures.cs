using System.Runtime.CompilerServices;
using Engine.Files;
using Engine.Resources;

namespace Cardboard;

/// <summary>
/// Pictures by their path: among the world's resources, or else in the kit's own folder. One of their pixels is one unit
/// on every canvas.
/// </summary>
public static class Pictures
{
    private const float PixelsPerUnit = 100;

    /// <summary>Worlds share nothing, so each reads the kit's pictures for itself.</summary>
    private static readonly ConditionalWeakTable<World, ResourceLibrary> OfKit = [];

    public static Sprite Sprite(this World world, string path) =>
        world.Resources.Load<Sprite>(path) ?? OfKit.GetValue(world, static _ => ReadKit()).Load<Sprite>(path)
        ?? throw new FileNotFoundException($"The picture \"{path}\" is missing: put it into content/resources or content/kit.");

    /// <summary>All in a folder, of the kit's too. It reads none of them yet.</summary>
    public static IEnumerable<Sprite> SpritesIn(this World world, string folder) =>
        world.Resources.LoadAll<Sprite>(folder).Concat(OfKit.GetValue(world, static _ => ReadKit()).LoadAll<Sprite>(folder));

    public static Sprite Sprite(this World world, Sign sign) => world.Sprite($"Signs/{sign}");

    /// <summary>Named after its file, in its own size or as wide as it is said to be.</summary>
    public static Image Picture(this Component parent, string path, float? width = null) => parent.Child(Path.GetFileName(path)).Picture(path, width);

    public static Image Picture(this EngineObject home, string path, float? width = null)
    {
        var picture = home.Picture(home.World.Sprite(path)).InUnits();
        picture.RectTransform.SizeDelta = picture.NaturalSize * (width / picture.NaturalSize.X ?? 1);
        return width == null ? picture : picture.Sized(width, picture.RectTransform.Height);
    }

    /// <summary>In ink, unless it is tinted.</summary>
    public static Image Picture(this Component parent, Sign sign, float size = 36) => parent.Picture($"Signs/{sign}", size).Tinted(Paints.Ink);

    /// <summary>Named after its file, over all of its parent.</summary>
    public static Image Sliced(this Component parent, string path) => parent.Child(Path.GetFileName(path)).Sliced(path).Stretch();

    public static Image Sliced(this EngineObject home, string path) => home.Sliced(home.World.Sprite(path)).InUnits();

    /// <summary>Repeated over all of its parent. Pointers pass through it.</summary>
    public static Image Tiled(this Component parent, string path)
    {
        var picture = parent.Sliced(path).PassingHits();
        picture.Mode = ImageMode.Tiled;
        return picture;
    }

    private static Image InUnits(this Image picture)
    {
        picture.PixelSize = PixelsPerUnit / picture.Sprite!.PixelsPerUnit;
        return picture;
    }

    private static ResourceLibrary ReadKit()
    {
        var pictures = new ResourceLibrary();
        pictures.AddFolder(Folders.Shipped("kit"));
        return pictures;
    }
}
