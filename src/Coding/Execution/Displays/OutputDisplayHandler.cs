/*
 * Keeps the value displays of data blocks in step with the canvas. Snap system callbacks maintain
 * the list of data blocks, and each update first works out which of them are roots, then evaluates
 * those and passes the results to their displays. The dictionary holds just the displays that are
 * switched on, so being in it decides whether one has to be enabled or disabled.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>Shows, beside every data block that stands alone on the canvas, the value that it has right now.</summary>
internal sealed class OutputDisplayHandler
{
    private readonly IValueReadAccess scope;
    private readonly List<IDataBlock> dataBlocks = [];
    private readonly Dictionary<IDataBlock, IOutputDisplay> displays = [];

    /// <param name="scope">In which values are read: that of the program, so that a display shows what the program sees.</param>
    public OutputDisplayHandler(SnapSystemFacade snapSystemFacade, IValueReadAccess scope)
    {
        this.scope = scope;
        snapSystemFacade.BlockAddedCallback += OnBlockAdded;
        snapSystemFacade.BlockRemovedCallback += OnBlockRemoved;
    }

    public void UpdateAllDisplays()
    {
        // Has to come first, so that a block plugged into another since the last update is no
        // longer evaluated here.
        UpdateRootSet();
        foreach (var (block, display) in displays)
            display.SetDisplayedValue(CurrentValue(block), block.ValueType, block.CurrentValueFlavour);
    }

    public void DisableAllDisplays()
    {
        foreach (var display in displays.Values)
        {
            display.SetEnabled(false);
            display.SetDisplayedValue(null, ParameterValueType.Number, ValueFlavour.Plain);
        }

        // Emptying this makes the next update enable the displays again. The block list stays,
        // because blocks are reported only when added.
        displays.Clear();
    }

    private void UpdateRootSet()
    {
        foreach (var block in dataBlocks)
        {
            // Checked on every update, as a block can stop or start being a root while it stays in
            // the list. TryAdd succeeds only the first time, so a display is enabled once and not
            // on each update.
            if (!block.IsRootOfExpression)
                Forget(block);
            else if (block.OutputDisplay is { } display && displays.TryAdd(block, display))
                display.SetEnabled(true);
        }
    }

    private object? CurrentValue(IDataBlock block)
    {
        var value = block.ParameterValueProvider?.Evaluate(scope);
        return block.ValueType switch
        {
            ParameterValueType.Number => Parameter.AsNumberValue(value),
            ParameterValueType.Boolean => Parameter.AsBooleanValue(value),
            _ => value,
        };
    }

    private void Forget(IDataBlock block)
    {
        if (displays.Remove(block, out var display))
            display.SetEnabled(false);
    }

    private void OnBlockAdded(ISnapBlock block)
    {
        if (block is IDataBlock dataBlock)
            dataBlocks.Add(dataBlock);
    }

    private void OnBlockRemoved(ISnapBlock block)
    {
        if (block is not IDataBlock dataBlock)
            return;

        dataBlocks.Remove(dataBlock);
        Forget(dataBlock);
    }
}
