/*
 * Holds the catalogue of block types in four sets: built-in, library, custom and generated.
 * Initialize fills them and then publishes the manager through Instance, so it must run before
 * other code uses that. Lookups choose the set by the form of the name and by a fixed precedence.
 * Later only the library and custom sets are replaced, each replacement raising its event.
 */
using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Pivra;

namespace Programming;

public sealed class BlockDefinitionManager : Component, IBlockDefinitionManager, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<BlockDefinitionManager>();
    private static readonly ClassWide<IBlockDefinitionManager> Registered = new();

    /// <summary>They have no implementation yet, and so must not reach users.</summary>
    private static readonly string[] UnfinishedBlocks = ["AccelerometerZ", "MicrophonePitch"];

    private readonly BlockDefinitionSet<IBlockDefinition> builtin = new();
    private readonly BlockDefinitionSet<IBlockDefinitionMetadataView> library = new();
    private readonly BlockDefinitionSet<IBlockDefinitionMetadataView> custom = new();
    private readonly BlockDefinitionSet<IBlockDefinition> generated = new();

    public event Action? OnLibraryBlockDefinitionsUpdated;

    public event Action? OnCustomBlockDefinitionsUpdated;

    public static IBlockDefinitionManager Instance => Registered.Value;

    /// <summary>
    /// Initialize fetches the first two from the bundle, so they have to be listed here.
    /// </summary>
    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(BlockPaletteViewFactory), typeof(FeatureManager), typeof(AndroidNativeUtil)];

    public List<IBlockDefinitionMetadataView> BlockDefinitionMetadataViews => [.. builtin.All, .. library.All, .. custom.All, .. generated.All];

    public IReadOnlyList<IBlockDefinitionMetadataView> CustomBlockSet => [.. custom.All];

    public IReadOnlyList<DataBlockDefinition> DataBlockDefinitions { get; private set; } = [];

    public void Initialize(IManagerBundle bundle)
    {
        // The sort is stable, so blocks of the same kind keep their order from the table.
        builtin.Set(BlockTable.Load(World.Resources).OrderBy(KindOrder));
        BlockLibrary.SetNewLibraryResourceScope();
        SetLibraryBlockSet(BlockLibrary.LoadBlockList());
        SetCustomBlockSet((IReadOnlyList<IBlockDefinitionMetadataView>)[]);
        generated.Set(GenerateBlocks(bundle.GetManager<BlockPaletteViewFactory>()));
        if (bundle.GetManager<FeatureManager>().ActiveMode >= FeatureManager.Mode.Demo)
            Array.ForEach(UnfinishedBlocks, RemoveBlockDef);
        // Taken after the removal above, so that removed blocks don't appear in it. It is a copy,
        // which later changes to the sets don't touch.
        DataBlockDefinitions = builtin.All.OfType<DataBlockDefinition>().ToList();
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    public IBlockDefinition? GetBlockDefinition(string typeName)
    {
        // A custom block hides a built-in one of the same name, but only if its whole definition
        // can be had; otherwise the search goes on. A library name is looked up in the library
        // alone.
        var definition = ModelUtil.TypeNameIsLibraryBlock(typeName)
            ? GetLibraryBlockDefinition(typeName)
            : custom.Find(typeName)?.BlockDefinition ?? builtin.Find(typeName) ?? generated.Find(typeName);
        if (definition is null)
            Logger.Warn("Unknown block: " + typeName);
        return definition;
    }

    public IBlockDefinition? GetBuiltinBlockDefinition(string typeName) => builtin.Find(typeName);

    public IBlockDefinition? GetSpecialBlockDefinition(string typeName) => generated.Find(typeName);

    /// <summary>
    /// Null for an unknown name, and also for a known block whose definition can't be had.
    /// GetLibraryBlockDefinitionMetadataView tells the two apart.
    /// </summary>
    public IBlockDefinition? GetLibraryBlockDefinition(string typeName) => library.Find(typeName)?.BlockDefinition;

    public IBlockDefinitionMetadataView? GetLibraryBlockDefinitionMetadataView(string typeName) => library.Find(typeName);

    public void SetLibraryBlockSet(IReadOnlyList<IBlockDefinitionMetadataView> definitions)
    {
        // The set is replaced before the event is raised, so that handlers find the new blocks.
        library.Set(definitions);
        OnLibraryBlockDefinitionsUpdated?.Invoke();
    }

    /// <summary>
    /// The cast picks the other overload; without it this method would call itself endlessly.
    /// </summary>
    public void SetCustomBlockSet(IReadOnlyList<ICompositeBlockDefinition> definitions) =>
        SetCustomBlockSet((IReadOnlyList<IBlockDefinitionMetadataView>)definitions);

    public void SetCustomBlockSet(IReadOnlyList<IBlockDefinitionMetadataView> definitions)
    {
        custom.Set(definitions);
        OnCustomBlockDefinitionsUpdated?.Invoke();
    }

    /// <summary>
    /// Raises no event, unlike SetCustomBlockSet with an empty list.
    /// </summary>
    public void ClearNonFixedBlocks() => custom.Set([]);

    public void ClearLibraryBlocks()
    {
        foreach (var definition in library.All.OfType<IDisposable>())
            definition.Dispose();
    }

    /// <summary>
    /// Puts instructions first, then triggers, data blocks and the rest. Triggers are tested before
    /// instructions because a trigger's definition can be an instruction definition too and would
    /// then get 0 instead of 1.
    /// </summary>
    private static int KindOrder(IBlockDefinition definition) => definition switch
    {
        ITriggerBlockDefinition => 1,
        IInstructionBlockDefinition => 0,
        IDataBlockDefinition => 2,
        _ => 3,
    };

    /// <summary>
    /// Parameter numbers start at 1, icon indexes at 0. Three icons give parameters 1 to 3, each as
    /// Boolean and as Number, and with the strip parameter seven definitions.
    /// </summary>
    private static IEnumerable<IBlockDefinition> GenerateBlocks(BlockPaletteViewFactory icons)
    {
        foreach (var (index, icon) in icons.ParameterNrIcons.Index())
        {
            yield return new ParameterDataBlockDefinition(index + 1, ParameterValueType.Boolean, icon);
            yield return new ParameterDataBlockDefinition(index + 1, ParameterValueType.Number, icon);
        }

        yield return new StripParameterBlockDefinition(1, icons.StripParameterNrIcons[0]);
    }

    private void RemoveBlockDef(string typeName)
    {
        if (GetBlockDefinition(typeName) is not null)
            builtin.Remove(typeName);
    }
}
