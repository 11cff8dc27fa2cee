using System.Collections;
using Modules.Common.Manager;
using Pivra;
using Programming.Palette;

namespace Programming;

/// <summary>Knows the open project's palette, which half of it is shown, and which tab.</summary>
public sealed class PaletteStateController : Component, IManager
{
    public const int NoTab = -1;

    private const string DefaultPaletteFile = "DefaultPalette.json";

    private static readonly ClassWide<PaletteStateController> Registered = new();

    private PalettePersistenceModel? persistencePalette;
    private PaletteLevel paletteLevel;
    private PalettePersistenceModel? defaultPaletteConfig;
    private PalettePersistenceModel? defaultPaletteOverride;
    private int selectedAtomicTab;
    private PaletteUIController tabBar = null!;
    private PaletteHandler paletteHandler = null!;

    public static PaletteStateController Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
    [
        typeof(PaletteManager), typeof(BlockPaletteViewFactory), typeof(BlockDefinitionManager), typeof(PaletteViewFactory),
        typeof(BlockCategoryColorLibrary), typeof(PaletteHandler),
    ];

    /// <summary>None until the first canvas opens.</summary>
    public PaletteDefinition? PaletteDefinition { get; private set; }

    public int SelectedTab { get; private set; } = NoTab;

    /// <summary>None while no tab is selected.</summary>
    public PaletteTabDefinition? SelectedTabDefinition => GetTabDefinitions().ElementAtOrDefault(SelectedTab);

    public bool InCompositeMode { get; private set; }

    public bool AllowCompositeBlockEditing => (persistencePalette ?? DefaultPaletteConfig).AllowCompositeBlockEditing;

    /// <summary>A file in the documents folder takes the place of the one that ships.</summary>
    public PalettePersistenceModel DefaultPaletteConfig => (defaultPaletteOverride ??= ReadOverride()) ?? (defaultPaletteConfig ??= ReadShipped());

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        tabBar = bundle.GetManager<PaletteManager>().PaletteUIController;
        paletteHandler = bundle.GetManager<PaletteHandler>();
    }

    public void TearDown()
    {
    }

    /// <summary>For the next build.</summary>
    public void SetPersistablePalette(PalettePersistenceModel? pPalette, PaletteLevel level) => (persistencePalette, paletteLevel) = (pPalette, level);

    /// <inheritdoc cref="SetPersistablePalette"/>
    public void SetPaletteLevel(PaletteLevel level) => paletteLevel = level;

    /// <summary>Builds the palette anew, without showing it. When that fails, the last one stays.</summary>
    public void LoadPaletteDefinition() => LoadPaletteDefinition(persistencePalette, paletteLevel);

    /// <summary>Builds another palette, and keeps it only if that worked.</summary>
    public void LoadPaletteDefinition(PalettePersistenceModel? pPalette, PaletteLevel level)
    {
        var defaultPalette = DefaultPaletteConfig;
        pPalette ??= defaultPalette;
        PaletteDefinition = new PaletteBuilder(level, paletteHandler).Build(pPalette, defaultPalette);
        SetPersistablePalette(pPalette, level);
    }

    public void ShowPaletteFor(ICanvasContext context) => Show(composite: !context.IsMainProgram);

    public void ShowPaletteForMainProgram() => Show(composite: false);

    public void ShowCompositeBlockPalette() => Show(composite: true);

    /// <summary>Those that are shown.</summary>
    public List<PaletteTabDefinition> GetTabDefinitions() => GetTabDefinitions(InCompositeMode);

    public List<PaletteTabDefinition> GetTabDefinitions(bool composite) =>
        (composite ? PaletteDefinition?.CompositeTabDefinitions : PaletteDefinition?.AtomicTabDefinitions) ?? [];

    /// <summary>Selects a tab; none, and no change, when there are no tabs.</summary>
    public PaletteTabDefinition? GetSelectedPaletteTabDefinition(int tabIndex, out int prevTabIndex)
    {
        prevTabIndex = SelectedTab;
        if (GetTabDefinitions() is not { Count: > 0 } tabs)
            return null;

        SelectedTab = tabIndex;
        var existing = Math.Clamp(tabIndex, 0, tabs.Count - 1);
        if (!InCompositeMode)
            selectedAtomicTab = existing;
        return tabs[existing];
    }

    public bool IsNewTab(int tabIndex) => tabIndex != NoTab && tabIndex != SelectedTab;

    /// <summary>Has the selected tab's blocks shown anew.</summary>
    public void UpdateActiveTab()
    {
        if (SelectedTabDefinition is { } tab)
            tabBar.UpdateActiveTab(SelectedTab, tab);
    }

    public void ForgetSelectedTab() => SelectedTab = NoTab;

    public void ResetState() => (SelectedTab, selectedAtomicTab) = (NoTab, 0);

    /// <summary>
    /// Builds the palette anew while it is shown. Where empty tabs are hidden, that may add or take a tab: then the bar is made
    /// anew too, on the tab that was open.
    /// </summary>
    internal void Refresh()
    {
        var (before, selected) = (TabNames(), SelectedTabDefinition?.Name);
        LoadPaletteDefinition();
        var after = TabNames();
        if (after.SequenceEqual(before))
            return;

        var index = after.IndexOf(selected!) is >= 0 and var found ? found : SelectedTab;
        SelectedTab = NoTab;
        tabBar.UpdateTabs(GetTabDefinitions());
        tabBar.OnTabClicked(index, forceUpdate: true);
    }

    private static PalettePersistenceModel Read(string text) =>
        JsonParser.Parser.DeserializeJson<PalettePersistenceModel>(text) ?? throw new InvalidDataException($"\"{DefaultPaletteFile}\" is empty.");

    private static PalettePersistenceModel? ReadOverride() =>
        UrlUtil.DocFolderPath.Combine(DefaultPaletteFile) is { ExistsAsFile: true } file ? Read(File.ReadAllText(file.AbsoluteDiskPath)) : null;

    /// <summary>One after the other, since those of a whole tab would make it stumble when it is first opened.</summary>
    private IEnumerator ReadIconsAhead(List<IBlockDefinition> blocks)
    {
        foreach (var block in blocks)
        {
            yield return null;
            yield return block.PaletteIcon?.Texture.ReadAhead(World);
        }
    }

    private PalettePersistenceModel ReadShipped() => Read(World.Resources.Load<TextResource>("Programming/" + DefaultPaletteFile)?.Text
        ?? throw new FileNotFoundException($"The default palette is missing: load the app's resources, which hold \"{DefaultPaletteFile}\"."));

    private List<string> TabNames() => GetTabDefinitions().ConvertAll(tab => tab.Name);

    private void Show(bool composite)
    {
        if (PaletteDefinition is null)
            return;

        InCompositeMode = composite;
        tabBar.UpdateTabs(GetTabDefinitions());
        tabBar.OnTabClicked(selectedAtomicTab, forceUpdate: true);
        StopAllRoutines();
        StartRoutine(ReadIconsAhead([.. GetTabDefinitions().SelectMany(tab => tab.BlocksInTab).Where(block => block is not ICompositeBlockDefinition)]));
    }
}
