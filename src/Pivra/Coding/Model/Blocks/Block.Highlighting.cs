using Modules.SnapSystem;

namespace Programming.Blocks;

/// <summary>How a block shows that it runs.</summary>
public abstract partial class Block
{
    /// <summary>Kept, since a block in a loop is shown for the same strip again and again.</summary>
    private HighlightingSource? lastSource;

    public HighlightingSource? HighlightedBy { get; private set; }

    public bool IsHighlighting => HighlightedBy is not null;

    /// <summary>For a trigger: whether it is armed.</summary>
    public bool IsPulsing { get; private set; }

    public void ShowAsExecuting(IExecutionStripID? stripID, IBlock? instructionBlock)
    {
        if (stripID is not null)
            HighlightedBy = SourceFor(stripID, instructionBlock);
        else if (HighlightedBy is not null)
            HighlightedBy = null;
        else
            return;

        if (View is not null)
        {
            LowerNeighbour(BlockModelFactory.FlowInSnapPointName);
            LowerNeighbour(BlockModelFactory.FlowOutSnapPointName);
        }

        foreach (var point in SnapPoints)
        {
            if (point is { Attributes.PhysicalDirection: PhysicalDirection.Down, IsConnected: true, ConnectedTo.SnapBlock: IBlock pluggedIn })
                pluggedIn.ShowAsExecuting(stripID, instructionBlock);
        }
    }

    public bool ShowAsPulsing(bool enable)
    {
        if (View is not null)
            IsPulsing = View.PulseAnimation(enable);
        return IsPulsing;
    }

    private HighlightingSource SourceFor(IExecutionStripID stripID, IBlock? instructionBlock)
    {
        if (lastSource is null || !ReferenceEquals(lastSource.Item1, stripID) || lastSource.Item2 != instructionBlock)
            lastSource = new HighlightingSource(stripID, instructionBlock);
        return lastSource;
    }

    /// <summary>A running block lies above those before and behind it.</summary>
    private void LowerNeighbour(string snapPointName)
    {
        if (GetSnapPointByName(snapPointName) is { IsConnected: true, Attributes.Surface: SnapSurface.Outer } point
            && point.ConnectedTo is { Attributes.Surface: SnapSurface.Outer, SnapBlock.View: { } neighbour })
            neighbour.DrawUnder(View!);
    }
}
