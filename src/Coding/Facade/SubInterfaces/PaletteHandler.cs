/*
 * Stands between the host and the palette. The host stores settings, marking states and marking
 * factories here; the palette reads them, hears of changes through the two events and asks for the
 * marking objects when it needs them. Height and view level go straight to the palette manager, so
 * SetPaletteManager has to be called before either is used.
 */
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Keeps what the host has said about the palette, for the palette to read.</summary>
public sealed class PaletteHandler : IManager, IPaletteHandler
{
    private static readonly ILog Logger = LogManager.GetLogger<PaletteHandler>();

    private readonly Dictionary<string, bool> markingStates = [];

    private Func<string, RectTransform>? blockMarkingFactory;
    private Func<string, RectTransform>? tabMarkingFactory;
    /// <summary>
    /// Null until SetPaletteManager has run, in spite of its type.
    /// </summary>
    private PaletteManager paletteManager = null!;

    public event Action<string, bool>? OnMarkingStateChanged;

    public event Action? OnRemoveAllMarkings;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    /// <summary>By block type.</summary>
    public IReadOnlyDictionary<string, bool> PaletteMarkingStates => markingStates;

    public bool EmptyTabsHidden { get; set; }

    public int BlockInstantiateDragThreshold { get; set; } = 5;

    public bool SkipPostFilterSorting { get; set; }

    public void Initialize(IManagerBundle bundle)
    {
    }

    public void TearDown()
    {
    }

    public void SetPaletteManager(PaletteManager manager) => paletteManager = manager;

    public void CloseCompositeBlockDropZonePreview(bool immediate)
    {
        // Both ways do nothing when there is no drop zone.
        if (immediate)
            CompositeBlockDropZone.Instance?.ForceClose();
        else
            CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
    }

    /// <summary>
    /// Both are replaced together, so passing null for one drops the factory set earlier.
    /// </summary>
    public void SetMarkingFactories(Func<string, RectTransform>? blockMarkingFactory, Func<string, RectTransform>? tabMarkingFactory) =>
        (this.blockMarkingFactory, this.tabMarkingFactory) = (blockMarkingFactory, tabMarkingFactory);

    public void UpdateMarkingState(string blockTypeName, bool marked)
    {
        // Only a real change is told. A type not yet known counts as changed even when marked is
        // false, so the first false raises the event and a second one does not.
        if (markingStates.TryGetValue(blockTypeName, out var known) && known == marked)
            return;

        markingStates[blockTypeName] = marked;
        OnMarkingStateChanged?.Invoke(blockTypeName, marked);
    }

    public void RemoveAllMarkings()
    {
        // Cleared before the event, so that listeners already find no states.
        // OnMarkingStateChanged is not raised for the single blocks, so listeners need both events
        // to stay in step.
        markingStates.Clear();
        OnRemoveAllMarkings?.Invoke();
    }

    public RectTransform CreateBlockMarking(string blockTypeName) => blockMarkingFactory?.Invoke(blockTypeName) ?? StandBy(nameof(blockMarkingFactory), blockTypeName);

    public RectTransform CreateTabMarking(string tabName) => tabMarkingFactory?.Invoke(tabName) ?? StandBy(nameof(tabMarkingFactory), tabName);

    public float GetNormalisedPaletteHeight() => paletteManager.PaletteHeightPct;

    public void SetPaletteViewLevel(PaletteLevel newPaletteLevel) => paletteManager.SetPaletteViewLevel(newPaletteLevel);

    /// <summary>A magenta patch, which no developer can overlook.</summary>
    private static RectTransform StandBy(string factory, string name)
    {
        // The name of the field goes into the log, which tells a missing block factory from a
        // missing tab factory.
        Logger.Error($"{factory} not set, please set it with IZIBInterface.PaletteHandler.SetMarkingFactories");
        return App.World.CreateObject(name).Area(Color.FromBytes(255, 0, 255)).RectTransform;
    }
}
