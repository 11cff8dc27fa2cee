/*
 * Loads an enumeration's definition and icons, and offers them as a model for the small picker.
 * Load reads the definition first, since the constructor takes the value range from it, and only
 * then fetches the icons. Their textures belong to the enumeration's resource scope until Dispose.
 */
using System.Globalization;
using Kivo.Logger;

namespace Programming;

/// <summary>A small set of pictures that values can be chosen from.</summary>
/// <param name="name">Begins with "/".</param>
public sealed class CustomEnum(string name, PCustomEnum contents) : IDisposable
{
    private const string DefinitionFileName = "enum.json";
    private const string LandscapeSuffix = "-L";

    private static readonly ILog Logger = LogManager.GetLogger<CustomEnum>();

    private readonly ResourceScope resourceScope = new();
    /// <summary>
    /// Keeps the definition's order, which CreateSmallLibModel passes on. Values whose icon
    /// couldn't be loaded are missing.
    /// </summary>
    private readonly OrderedDictionary<int, Sprite> icons = [];
    /// <summary>
    /// Has the same keys as icons.
    /// </summary>
    private readonly Dictionary<int, Sprite> landscapeIcons = [];

    public string Name { get; } = name;

    public PCustomEnum Contents { get; } = contents;

    /// <summary>
    /// Keys 3, 1 and 7 give a range of 1 to 7, and no items give 0 for both ends. Values without a
    /// loadable icon count too.
    /// </summary>
    public int MinValue { get; } = contents.items.Keys.DefaultIfEmpty().Min();

    public int MaxValue { get; } = contents.items.Keys.DefaultIfEmpty().Max();

    /// <returns>None, with an error in the log, when its definition can't be read.</returns>
    public static CustomEnum? Load(string name, UrlLibraryAccess libraryAccess)
    {
        if (LoadEnum(name, libraryAccess) is not { } contents)
            return null;

        var loaded = new CustomEnum(name, contents);
        loaded.LoadIcons(libraryAccess);
        return loaded;
    }

    /// <summary>
    /// Null for a value that has no loaded icon.
    /// </summary>
    public Sprite? GetLandscapeIcon(int itemValue) => landscapeIcons.GetValueOrDefault(itemValue);

    public SmallLibModel CreateSmallLibModel(ValueFlavour valueFlavour) => new()
    {
        Name = Name,
        SmallLibType = SmallLibType.Icon,
        ParameterValueType = ParameterValueType.Number,
        ValueFlavour = valueFlavour,
        SmallLibItems = [.. icons.Select(icon => new SmallLibItem(icon.Key.ToString(CultureInfo.InvariantCulture), icon.Key, icon.Value, Contents))],
    };

    public void Dispose() => resourceScope.Dispose();

    private static PCustomEnum? LoadEnum(string name, UrlLibraryAccess libraryAccess)
    {
        // Whatever goes wrong in reading or parsing is logged and becomes null, so one bad
        // definition doesn't stop the caller.
        try
        {
            return JsonParser.Parser.DeserializeJson<PCustomEnum>(UrlUtil.ReadTextFile(libraryAccess.LocalUrl(name + "/" + DefinitionFileName)));
        }
        catch (Exception error)
        {
            Logger.Error("Bad enum definition " + name + ": " + error);
            return null;
        }
    }

    private void LoadIcons(UrlLibraryAccess libraryAccess)
    {
        foreach (var (value, iconName) in Contents.items)
        {
            // A value without an icon is left out of the picker, and the rest still load.
            if (LoadIcon(libraryAccess, iconName, null) is not { } icon)
                continue;

            icons[value] = icon;
            // For "cat" this tries "cat-L", and uses the plain icon where there is no landscape
            // one.
            landscapeIcons[value] = LoadIcon(libraryAccess, iconName + LandscapeSuffix, icon) ?? icon;
        }
    }

    /// <param name="iconName">A file beside the definition, or with "/" before it an item of the icon library.</param>
    private Sprite? LoadIcon(UrlLibraryAccess libraryAccess, string iconName, Sprite? fallback)
    {
        var icon = IconLibrary.IconNameRefersToLibraryItem(iconName)
            ? IconLibrary.Instance.Load(iconName, out var isEngineResource, fallback)
            : libraryAccess.Load(Name + "/" + iconName, out isEngineResource, fallback);
        // Handing over the texture lets Dispose release it with the others.
        if (icon is not null)
            resourceScope.AddResource(icon.Texture, isEngineResource);
        return icon;
    }
}
