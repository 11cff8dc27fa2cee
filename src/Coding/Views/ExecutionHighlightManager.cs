using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Brings the look of running blocks up to date after they were moved or snapped.</summary>
public sealed class ExecutionHighlightManager : IManager
{
    private static readonly ClassWide<ExecutionHighlightManager> Registered = new();

    private readonly HashSet<IBlock> resizedBlocks = [];
    private readonly OrderedDictionary<IBlock, HighlightingSource?> dirtyBlocks = [];

    public static ExecutionHighlightManager Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <summary>Takes effect with the next update. For a block that is set twice, the last source counts.</summary>
    public void SetHighlighting(IBlock block, HighlightingSource? highlightedBy) => dirtyBlocks[block] = highlightedBy;

    /// <summary>The block was laid out anew: with the next update, what is plugged into it by then shows what it shows itself.</summary>
    public void Refresh(IBlock block) => resizedBlocks.Add(block);

    public void UpdateExecutionVisuals()
    {
        foreach (var block in resizedBlocks)
        {
            if (block.HighlightedBy is { } source)
                block.ShowAsExecuting(source.Item1, source.Item2);
        }

        resizedBlocks.Clear();
        foreach (var (block, source) in dirtyBlocks)
            block.ShowAsExecuting(source?.Item1, source?.Item2);
        dirtyBlocks.Clear();
    }
}
