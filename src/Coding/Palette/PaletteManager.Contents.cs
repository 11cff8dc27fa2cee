using Kivo.Logger;

namespace Programming;

/// <summary>What changes in a palette while it is shown: blocks are used up, and the host adds and takes some.</summary>
public sealed partial class PaletteManager
{
    private static readonly ILog Logger = LogManager.GetLogger<PaletteManager>();

    private readonly Dictionary<string, int> blockUsageCounts = [];

    private static Dictionary<string, int> Limits => State.PaletteDefinition?.BlockCounts ?? [];

    public void OnBlockAddedToCanvas(IBlock block) => AdjustBlockUsage(block.Definition.TypeName, 1);

    public void OnBlockRemovedFromCanvas(IBlock block) => AdjustBlockUsage(block.Definition.TypeName, -1);

    public void ClearBlockCounts()
    {
        blockUsageCounts.Clear();
        PaletteScrollView.ClearGreyedOutBlocks();
    }

    public void CheckAllBlockUsageCounts()
    {
        PaletteScrollView.ClearGreyedOutBlocks();
        foreach (var (typeName, limit) in Limits)
            PaletteScrollView.CheckUsageLimitReached(typeName, limit, UsageOf(typeName));
    }

    /// <summary>Changes a limit, until the palette is built again. A type without one starts from 0.</summary>
    public void AdjustBlockCount(string typeName, int delta) => PaletteScrollView.AdjustBlockUseCount(typeName, delta, UsageOf(typeName));

    /// <summary>How many more may be placed, for each type of which there are only so many.</summary>
    public Dictionary<string, int> BlockRestrictionsLeft() => Limits.ToDictionary(limit => limit.Key, limit => limit.Value - UsageOf(limit.Key));

    public bool IsBlockGreyedOut(string typeName) => PaletteScrollView.IsBlockGreyedOut(typeName);

    /// <summary>Until the palette is built again. What can't be done is a warning in the log.</summary>
    /// <param name="atomicLevel">The main program's palette, or else that of composite blocks.</param>
    public void AddBlockToTabDefinition(string? tabName, string blockTypeName, bool atomicLevel)
    {
        var tabs = State.GetTabDefinitions(composite: !atomicLevel);
        if (tabs.Exists(other => other.ContainsBlock(blockTypeName, includeNewBlocks: false)))
        {
            Refuse("add block definition that already has been added to a tab", tabName, blockTypeName);
        }
        else if (tabs.Find(other => other.Name == tabName) is not { } tab)
        {
            Refuse("add block definition to non-existing tab", tabName, blockTypeName);
        }
        else if (BlockDefinitionManager.Instance.GetBlockDefinition(blockTypeName) is not ({ } block and not ErroneousCompositeBlockDefinition))
        {
            Refuse("add non-existing block definition to tab", tabName, blockTypeName);
        }
        else
        {
            tab.BlocksInTab.Add(block);
            if (IsSelected(tab))
                PaletteScrollView.AddBlockPaletteView(BlockPaletteViewFactory.Instance.CreateBlockPaletteView(block));
        }
    }

    /// <inheritdoc cref="AddBlockToTabDefinition"/>
    public void AddBlockToActiveTabDefinition(string blockTypeName, bool atomicLevel) =>
        AddBlockToTabDefinition(State.SelectedTabDefinition?.Name, blockTypeName, atomicLevel);

    /// <inheritdoc cref="AddBlockToTabDefinition"/>
    /// <remarks>Only a block that the strip shows can be removed.</remarks>
    public void RemoveBlockFromTabDefinition(string? tabName, string blockTypeName, bool atomicLevel)
    {
        if (State.GetTabDefinitions(composite: !atomicLevel).Find(other => other.Name == tabName) is not { } tab)
        {
            Refuse("remove block definition from non-existing tab", tabName, blockTypeName);
        }
        else if (GetBlockPaletteViewFromType(blockTypeName) is null)
        {
            Refuse("remove non-existing block definition from tab", tabName, blockTypeName);
        }
        else
        {
            if (IsSelected(tab))
                PaletteScrollView.RemoveBlockPaletteView(blockTypeName);
            tab.BlocksInTab.RemoveAll(block => block.TypeName == blockTypeName);
        }
    }

    /// <inheritdoc cref="RemoveBlockFromTabDefinition"/>
    public void RemoveBlockFromActiveTabDefinition(string blockTypeName, bool atomicLevel) =>
        RemoveBlockFromTabDefinition(State.SelectedTabDefinition?.Name, blockTypeName, atomicLevel);

    /// <summary>For a composite block that the project has no more.</summary>
    public void RemoveBlock(string typeName)
    {
        PaletteScrollView.RemoveBlockPaletteView(typeName);
        Rebuild();
    }

    private static bool IsSelected(PaletteTabDefinition tab) => tab.Name == State.SelectedTabDefinition?.Name;

    private static void Refuse(string attempt, string? tabName, string blockTypeName) =>
        Logger.Warn($"Attempting to {attempt}. Tab Name: {tabName}, Block Type Name: {blockTypeName}");

    private int UsageOf(string typeName) => blockUsageCounts.GetValueOrDefault(typeName);

    private void AdjustBlockUsage(string typeName, int delta) =>
        PaletteScrollView.OnBlockUseCountChange(typeName, blockUsageCounts[typeName] = UsageOf(typeName) + delta);
}
