using Kivo.Logger;
using Modules.Common.Manager;
using Newtonsoft.Json;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>
/// The pictures that a child can give to blocks of their own. An item is named by "/", its category, "/" and its name. A
/// developer can put a whole other library among the app's data.
/// </summary>
public sealed class IconLibrary : IManager
{
    private const string FolderName = "IconLibrary";

    private static readonly ILog Logger = LogManager.GetLogger<IconLibrary>();
    private static readonly ClassWide<IconLibrary> Registered = new();

    private UrlLibraryAccess libraryAccess = null!;

    public static IconLibrary Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    private static FilePath CustomIconLibraryPath => UrlUtil.DocFolderPath.Combine(FolderName);

    private static Uri BuiltinIconLibraryPath =>
        UrlUtil.PlatformDependentStreamingAssetsPath.Combine(UrlUtil.StreamingAssetsPrefix, FolderName + "/");

    /// <summary>Other names are those of files, or of the engine's own sprites.</summary>
    public static bool IconNameRefersToLibraryItem(string iconName) => iconName.StartsWith('/');

    /// <param name="pathToIconLibrary">The address of any folder that is built like an icon library.</param>
    public static IBigLib CreateCustomBigLibrary(Uri pathToIconLibrary) => new IconBigLib(new UrlLibraryAccess(pathToIconLibrary));

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        libraryAccess = new UrlLibraryAccess(FindLibrary());
    }

    public void TearDown()
    {
    }

    /// <inheritdoc cref="UrlLibraryAccess.Load(string, ResourceScope)"/>
    public Sprite? Load(string itemID, ResourceScope resourceScope) => libraryAccess.Load(itemID, resourceScope);

    /// <inheritdoc cref="UrlLibraryAccess.Load(string, Sprite?)"/>
    public Sprite? Load(string itemID, Sprite? fallbackSprite) => libraryAccess.Load(itemID, fallbackSprite);

    /// <inheritdoc cref="UrlLibraryAccess.Load(string, out bool, Sprite?)"/>
    public Sprite? Load(string itemID, out bool isEngineResource, Sprite? fallbackSprite) =>
        libraryAccess.Load(itemID, out isEngineResource, fallbackSprite);

    public IBigLib IconBigLibrary() => new IconBigLib(libraryAccess);

    /// <summary>Any item, each as likely as the others; none when there are none.</summary>
    public string? RandomIconName()
    {
        var categories = IconBigLibrary().Categories;
        var index = App.World.Random.Next(categories.Sum(category => category.ItemCount));
        return categories.SelectMany(category => category.Items).ElementAtOrDefault(index)?.ItemID;
    }

    private static Uri FindLibrary()
    {
        if (!CustomIconLibraryPath.Combine(PIconIndex.ConfigFileName).ExistsAsFile)
            return BuiltinIconLibraryPath;

        Logger.Info("Using icon library in documents folder");
        return CustomIconLibraryPath.ToUrl(asDirectory: true);
    }

    /// <summary>An icon library to choose from.</summary>
    private sealed class IconBigLib(UrlLibraryAccess access) : IBigLib
    {
        private readonly PIconIndex index = access.LoadJson<PIconIndex>(PIconIndex.ConfigFileName) ?? new PIconIndex();

        public IReadOnlyList<IBigLibCategory> Categories => index.categories.ConvertAll(name => new IconBigLibCategory(access, name));
    }

    private sealed class IconBigLibCategory(UrlLibraryAccess library, string categoryName) : IBigLibCategory
    {
        private readonly List<string> items = ReadItems(library, categoryName);

        public int ItemCount => items.Count;

        public IReadOnlyList<IBigLibItem> Items => items.ConvertAll(name => new IconBigLibItem(library, "/" + categoryName + "/" + name));

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoadIcon(categoryName + "/" + PIconCategory.IconFileName)!;

        private static List<string> ReadItems(UrlLibraryAccess library, string categoryName)
        {
            try
            {
                if (library.LoadJson<PIconCategory>(categoryName + "/" + PIconCategory.ConfigFileName)?.items is { } items)
                    return items;
            }
            catch (Exception error) when (error is JsonException or IOException)
            {
                Logger.Debug("Unreadable icon library category", error);
            }

            Logger.Error("Bad icon library category: " + categoryName);
            return [];
        }
    }

    private sealed class IconBigLibItem(UrlLibraryAccess library, string itemID) : IBigLibItem
    {
        public string ItemID => itemID;

        public ILoadOperation<Sprite> LoadIcon() => library.AsyncLoad(itemID) ?? new DummyLoadOperation<Sprite>(null);
    }
}
