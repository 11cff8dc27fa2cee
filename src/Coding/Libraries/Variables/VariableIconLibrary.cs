/*
 * Loads the variable symbols when Initialize runs and serves them by number from then on. A JSON
 * index lists groups, each with a folder and a first number; LoadIcons walks through them and
 * fills the dictionary that GetIconForIndex reads. The nested library, category and item classes
 * offer the same groups to a picker, taking the names from the config and the sprites from the
 * dictionary. TearDown gives up the sprites, the dictionary and the config together.
 */
using System.Globalization;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The pictures that variables are named by. Programs know them by their numbers.</summary>
public sealed class VariableIconLibrary : IManager
{
    public const string VariableIconLibraryPath = "ZIB/VariableSymbols";
    public const string VariableIconConfigFileName = "variable-symbols.json";

    private static readonly ILog Logger = LogManager.GetLogger<VariableIconLibrary>();
    private static readonly ClassWide<VariableIconLibrary?> Registered = new();

    private readonly Dictionary<int, Sprite> variableIcons = [];
    private readonly ResourceScope resourceScope = new();
    private PVariableIconConfig? config;

    /// <summary>None until the component has started.</summary>
    public static VariableIconLibrary? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    /// <summary>
    /// A new wrapper on each read; it copies nothing and looks at the config only when its
    /// categories are asked for.
    /// </summary>
    public ITypedBigLib<int> BigLibrary => new SymbolBigLib(this);

    public void Initialize(IManagerBundle bundle)
    {
        // A failure in loading is logged and goes no further, so the library is registered even
        // when empty and lookups fall back to the unknown sprite.
        try
        {
            LoadIcons(VariableIconLibraryPath);
        }
        catch (Exception error)
        {
            Logger.Error("Error loading variable symbols: ", error);
        }

        Registered.Value = this;
    }

    public void TearDown()
    {
        resourceScope.Dispose();
        variableIcons.Clear();
        config = null;
    }

    /// <summary>The sprite for unknown things where there is no such symbol.</summary>
    public Sprite? GetIconForIndex(int index) => variableIcons.GetValueOrDefault(index) ?? SpriteRepo.Instance?.UnknownSprite;

    private void LoadIcons(string libraryPath)
    {
        config = LoadConfig(libraryPath + "/" + VariableIconConfigFileName);
        // Without a readable index the dictionary stays empty and the picker gets no categories.
        if (config is null)
            return;

        Logger.Debug("Loading " + config.Groups.Count + " variable symbol groups...");
        foreach (var group in config.Groups)
            LoadIconGroup(libraryPath, group);
        Logger.Debug("Done loading variable symbol groups (" + variableIcons.Count + " symbols total)");
    }

    private static PVariableIconConfig? LoadConfig(string path)
    {
        if (App.World.Resources.Load<TextResource>(path) is not { } text)
        {
            Logger.Info("No variable symbol library found at " + path);
            return null;
        }

        try
        {
            return JsonParser.Parser.DeserializeJson<PVariableIconConfig>(text.Text);
        }
        catch (Exception error)
        {
            Logger.Error("Could not parse variable symbol config", error);
            return null;
        }
    }

    private void LoadIconGroup(string libraryPath, PVariableIconGroup group)
    {
        Logger.Debug("Loading variable symbol group " + group.Name + " (" + group.Icons.Count + " symbols)");
        foreach (var (position, name) in group.Icons.Index())
        {
            // The number comes from the place in the list: with a StartIndex of 100, the third
            // name gets 102. A name that fails to load still uses up its number, so taking a name
            // out of the index or moving it changes the numbers of others, by which programs know
            // them.
            var (number, path) = (group.StartIndex + position, libraryPath + "/" + group.Name + "/" + name);
            // The first symbol to claim a number keeps it. Checking before the load means that a
            // duplicate's sprite isn't loaded at all.
            if (variableIcons.ContainsKey(number))
            {
                Logger.Warn("Duplicate variable symbol for index " + number + ". Skipping " + path);
            }
            else if (App.World.Resources.Load<Sprite>(path) is { } icon)
            {
                // Puts the sprite into the scope that TearDown disposes of.
                resourceScope.AddResource(icon, isEngineResource: true);
                variableIcons.Add(number, icon);
            }
            else
            {
                Logger.Warn("Could not load symbol " + path);
            }
        }
    }

    /// <summary>The symbols to choose from.</summary>
    private sealed class SymbolBigLib(VariableIconLibrary library) : ITypedBigLib<int>
    {
        public IReadOnlyList<IBigLibCategory> Categories => (library.config?.Groups ?? [])
            .Where(group => group.Icons.Count > 0)
            .Select(group => new SymbolBigLibCategory(library, group))
            .ToList();

        /// <summary>
        /// Null or an item of another library gives 0.
        /// </summary>
        public int ValueForItem(IBigLibItem item) => (item as SymbolBigLibItem)?.Index ?? 0;
    }

    private sealed class SymbolBigLibCategory(VariableIconLibrary library, PVariableIconGroup groupConfig) : IBigLibCategory
    {
        public int ItemCount => groupConfig.Icons.Count;

        /// <summary>
        /// Counts from StartIndex just as LoadIconGroup does, so 3 icons from 100 on give 100, 101
        /// and 102. A symbol whose sprite failed to load is still listed and shows the unknown
        /// sprite.
        /// </summary>
        public IReadOnlyList<IBigLibItem> Items =>
            [.. Enumerable.Range(groupConfig.StartIndex, ItemCount).Select(index => new SymbolBigLibItem(library, index))];

        /// <summary>The first symbol's.</summary>
        public ILoadOperation<Sprite> LoadIcon() => new DummyLoadOperation<Sprite>(library.GetIconForIndex(groupConfig.StartIndex));
    }

    private sealed class SymbolBigLibItem(VariableIconLibrary library, int index) : IBigLibItem
    {
        public int Index => index;

        public string ItemID => index.ToString(CultureInfo.InvariantCulture);

        public ILoadOperation<Sprite> LoadIcon() => new DummyLoadOperation<Sprite>(library.GetIconForIndex(index));
    }
}
