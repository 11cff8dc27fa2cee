using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The custom enumerations that ship with the app. Each is loaded when it is first needed.</summary>
public sealed class EnumLibrary : IManager, IDisposable
{
    public const string ENUM_LIBRARY_PATH = UrlUtil.StreamingAssetsPrefix + "EnumLibrary/";

    private static readonly ClassWide<EnumLibrary?> Registered = new();

    private readonly Dictionary<string, CustomEnum> enumsByName = [];
    private UrlLibraryAccess libraryAccess = null!;

    public static EnumLibrary Instance
    {
        get
        {
            if (Registered.Value is null)
                new EnumLibrary().Initialize(null!);
            return Registered.Value!;
        }
    }

    public static Uri AssetPath => UrlUtil.PlatformDependentStreamingAssetsPath.Combine(ENUM_LIBRARY_PATH);

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SpriteRepo)];

    public void Initialize(IManagerBundle bundle)
    {
        libraryAccess = new UrlLibraryAccess(AssetPath);
        Registered.Value = this;
    }

    public void TearDown()
    {
        Dispose();
        Registered.Value = null;
    }

    public void Dispose()
    {
        foreach (var customEnum in enumsByName.Values)
            customEnum.Dispose();
        enumsByName.Clear();
    }

    /// <summary>None when there is no such enumeration, or when it can't be read.</summary>
    /// <param name="flavourName">"/" and the name of its folder.</param>
    public CustomEnum? GetEnum(string flavourName)
    {
        if (!ValueFlavour.IsFlavourLibraryNameFormat(flavourName))
            return null;
        return enumsByName.TryGetValue(flavourName, out var known) ? known : GetEnumFromDiskAndAddToCache(flavourName);
    }

    private CustomEnum? GetEnumFromDiskAndAddToCache(string flavourName)
    {
        if (CustomEnum.Load(flavourName, libraryAccess) is not { } loaded)
            return null;

        enumsByName.Add(flavourName, loaded);
        return loaded;
    }
}
