using Modules.SnapSystem;

namespace Programming;

/// <summary>Offers a value.</summary>
public abstract class DataKnobBehaviour : KnobBehaviour<IValueProvider, IBlock>
{
    public abstract ParameterValueType Datatype { get; }

    public abstract IBlock Block { get; }

    /// <summary>A block that is dropped into an executing one lights up with it, and one that is taken out stops.</summary>
    public static void UpdateHighlightOfDataBlockAndParameters(IBlock dataBlock, HighlightingSource? highlightedBy)
    {
        ExecutionHighlightManager.Instance?.SetHighlighting(dataBlock, highlightedBy);
        foreach (var point in dataBlock.SnapPoints)
        {
            if (point is { Attributes.PhysicalDirection: PhysicalDirection.Down, IsConnected: true, ConnectedTo.SnapBlock: IBlock pluggedIn })
                UpdateHighlightOfDataBlockAndParameters(pluggedIn, highlightedBy);
        }
    }

    public override void OnConnectedTo(IBlock? oldOther, IBlock? newOther)
    {
        ValueFlavourManager.MarkOutputAsDirty(Block, Block.View?.SnapBlockWorld);
        if (Block.View is not null)
            UpdateHighlightOfDataBlockAndParameters(Block, newOther?.HighlightedBy);
    }
}
