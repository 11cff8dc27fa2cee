using Kivo.Logger;
using Newtonsoft.Json;
using Programming;
using Programming.Palette;
using Utilities;
using Filter = Programming.Palette.Filter;

namespace Halix;

/// <summary>Makes palettes of the blocks that activities list, and lets free play's grow with each activity that is done.</summary>
public static class PaletteJsonParser
{
    public const string DefaultTab = "Tab0";
    public const string DefaultCategoryColor = "FFFFFF";

    private const string UserSoundsTab = "UserSounds";
    private const string ModelBlockTab = "ModelBlock";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(PaletteJsonParser));

    private static readonly string[] TabOrder =
    [
        "flowcontrol", "sensor", "sensorreporter", "advsensor", "hardware", "advhardware", "sound", "variable", "math", "comparison", "advmath",
        "uicontrol", "compositeblock", "compositeblock2", "compositeblock3",
    ];

    private static readonly Dictionary<string, string> categoryColor = new()
    {
        ["undefined"] = "Undefined",
        ["flowcontrol"] = "FlowControl",
        ["hardware"] = "Hardware",
        ["advhardware"] = "AdvHardware",
        ["sensor"] = "Sensor",
        ["advsensor"] = "AdvSensor",
        ["sound"] = "Sound",
        ["math"] = "Math",
        ["variable"] = "Variable",
        ["compositeblock"] = "CompositeBlock",
        ["compositeblock2"] = "CompositeBlock2",
        ["compositeblock3"] = "CompositeBlock3",
        ["compositeblock4"] = "CompositeBlock4",
        ["softdevice"] = "SoftDevice",
        [UserSoundsTab] = "UserSound",
        [ModelBlockTab] = "CompositeBlockPaletteTab",
    };

    /// <returns>The new text of free play's palette file; none when either activity has no palette that can be read.</returns>
    public static string? UnlockBlocksToFreePlayPalette(ActivityData source, ActivityData freePlay)
    {
        if (ReadPalette(source) is not { } sourcePalette || ReadPalette(freePlay) is not { } palette)
            return null;

        var content = palette.Composite = palette.Atomic ??= new PaletteContent();
        var offeredTabs = (sourcePalette.Atomic?.TabDefinitions ?? []).Concat(source.Blocks.GetToUnlock().Select(block => NewTab(GetTab(block.Category))));
        foreach (var tab in offeredTabs.Where(tab => tab.Name != DefaultTab && !content.TabDefinitions.Exists(known => known.Name == tab.Name)))
            content.TabDefinitions.Add(tab);
        SortTabs(palette);

        var rule = AsFilterList(content.Contents);
        foreach (var (block, isComposite) in EntriesOf(source).Where(entry => entry.Block.ToUnlock))
            AddNewFilterToBase(rule, GetBlockFilter(block, isComposite, freePlay.ShowTabs));
        foreach (var hidden in (string[])["^Parameter-", "^StripParameter-", "^SetBlockColor-"])
            AddNewFilterToBase(rule, ByTypeName(hidden, tab: null));

        content.Contents = rule;
        return JsonParser.Parser.SerializeToJson(palette);
    }

    public static PalettePersistenceModel ConvertActivityDataToPaletteModel(ActivityData activity)
    {
        var listed = EntriesOf(activity).Where(entry => entry.Block.ExplicitInPalette).ToList();
        var content = new PaletteContent
        {
            TabDefinitions = TabsOf(activity),
            Contents = new FilterListTabRule([.. LeadingFilters(activity), .. listed.Select(entry => GetBlockFilter(entry.Block, entry.IsComposite, activity.ShowTabs))]),
        };
        var palette = new PalettePersistenceModel
        {
            Atomic = content,
            Composite = content,
            AllowCompositeBlockEditing = activity.ShowNewCompositeBlockButton,
            BlockConsumables =
            [
                .. listed.Where(entry => entry.Block.ConsumableAmount > 0)
                    .Select(entry => new BlockConsumable { Name = TypeNameOf(entry.Block, entry.IsComposite), Count = entry.Block.ConsumableAmount }),
            ],
        };
        SortTabs(palette);
        return palette;
    }

    /// <summary>Of its installed palette; empty when it has none.</summary>
    public static string ReadPaletteJsonFromFile(ActivityData activity) =>
        PathUtility.ActivityPalettePath(activity) is var path && File.Exists(path) ? File.ReadAllText(path) : "";

    public static string GetTab(string category) => category switch
    {
        "Sensor" or "SensorReporter" or "AdvSensor" or "UIControl" => "sensor",
        "Hardware" or "AdvHardware" => "hardware",
        "Variable" or "AdvVariable" or "Math" or "AdvMath" or "Comparison" => "variable",
        _ => category.Replace("_", "").ToLowerInvariant(),
    };

    /// <summary>Tabs without a fixed place follow those that have one; the child's own sounds and blocks come last.</summary>
    public static void SortTabs(PalettePersistenceModel palette)
    {
        if (palette.Atomic?.TabDefinitions is not { } tabs)
            return;

        var sorted = tabs.OrderBy(tab => Array.IndexOf(TabOrder, tab.Name) is >= 0 and var place ? place : TabOrder.Length).ToList();
        tabs.Clear();
        tabs.AddRange(sorted);
        MoveTabDefinitionToEnd(tabs, tabs.Find(tab => tab.Name == UserSoundsTab));
        MoveTabDefinitionToEnd(tabs, tabs.Find(tab => tab.Name == ModelBlockTab));
    }

    public static Filter GetBlockFilter(BlockContainerData block, bool isComposite, bool useTabs) =>
        ByTypeName($"^{TypeNameOf(block, isComposite)}$", new ConstantTabRule(useTabs ? GetTab(block.Category) : DefaultTab));

    public static string GetFullCompositeBlockName(BlockContainerData block) => block.LibraryPath;

    /// <summary>Unless one with the same value is there, whatever its tab.</summary>
    public static void AddNewFilterToBase(FilterListTabRule rule, Filter filter)
    {
        if (!rule.Filters.Exists(known => known.Value == filter.Value))
            rule.Filters.Add(filter);
    }

    public static void MoveTabDefinitionToEnd(List<TabDefinition> tabs, TabDefinition? tab)
    {
        if (tab is null)
            return;

        tabs.Remove(tab);
        tabs.Add(tab);
    }

    private static PalettePersistenceModel? ReadPalette(ActivityData activity)
    {
        try
        {
            return ReadPaletteJsonFromFile(activity) is { Length: > 0 } json ? JsonParser.Parser.DeserializeJson<PalettePersistenceModel>(json) : null;
        }
        catch (JsonException error)
        {
            Logger.Error($"The palette of {activity} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>A rule of another kind stays in force, as the first filter.</summary>
    private static FilterListTabRule AsFilterList(TabRule? rule) => rule as FilterListTabRule ?? new(rule is null ? [] : [ByTypeName("^", rule)]);

    private static IEnumerable<(BlockContainerData Block, bool IsComposite)> EntriesOf(ActivityData activity) =>
        activity.Blocks.CompositeBlocks.Blocks.Select(block => (block, true)).Concat(activity.Blocks.AtomicBlocks.Blocks.Select(block => (block, false)));

    private static string TypeNameOf(BlockContainerData block, bool isComposite) => isComposite ? GetFullCompositeBlockName(block) : block.Name;

    private static List<TabDefinition> TabsOf(ActivityData activity)
    {
        if (!activity.ShowTabs)
            return [new TabDefinition(DefaultTab, "ABCDEF", activity.ShowNewCompositeBlockButton, activity.ShowNewSoundBlockButton)];

        var names = EntriesOf(activity).Select(entry => GetTab(entry.Block.Category)).Distinct().ToList();
        if (activity.ShowNewSoundBlockButton)
            names.Add(UserSoundsTab);
        if (activity.ShowNewCompositeBlockButton)
            names.Add(ModelBlockTab);
        return names.ConvertAll(NewTab);
    }

    private static TabDefinition NewTab(string name) =>
        new(name, categoryColor.GetValueOrDefault(name, DefaultCategoryColor), showNewCompositeBlockButton: name == ModelBlockTab, showNewSoundBlockButton: name == UserSoundsTab);

    /// <summary>They hide what only belongs inside a model block, and deal out the child's own blocks, the newest first.</summary>
    private static IEnumerable<Filter> LeadingFilters(ActivityData activity)
    {
        yield return ByTypeName("^SetBlockColor", new ConstantTabRule(null));
        yield return ByTypeName("^StripParameter-", new ConstantTabRule(null));
        yield return ByTypeName("^Parameter-", new ConstantTabRule(activity.Model == ModelType.CreativeCanvas ? ModelBlockTab : null));
        if (activity.ShowNewSoundBlockButton)
            yield return new Filter(nameof(FieldType.Category), "UserSound", Reversed(UserSoundsTab));
        if (activity.ShowNewCompositeBlockButton)
            yield return new Filter(nameof(FieldType.Category), "Composite", new FilterListTabRule([ByTypeName("^[^/]", Reversed(ModelBlockTab))]));

        SpecialOpsTabRule Reversed(string tab) => new(SpecialOpsTabRule.Reverse, new ConstantTabRule(activity.ShowTabs ? tab : DefaultTab));
    }

    private static Filter ByTypeName(string pattern, TabRule? tab) => new(nameof(FieldType.TypeName), pattern, tab);
}
