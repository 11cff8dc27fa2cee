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

    /// <summary>The points that data blocks are plugged into.</summary>
    private SnapPoint[] Sockets => field ??= [.. SnapPoints.Where(point => point.Attributes.PhysicalDirection == PhysicalDirection.Down)];

    public void ShowAsExecuting(IExecutionStripID? stripID, IBlock? instructionBlock)
    {
        if (stripID is not null)
        {
            HighlightedBy = SourceFor(stripID, instructionBlock);
            SignalStatus(HighlightedBy, isExecuting: true);
        }
        else if (HighlightedBy is not null)
        {
            SignalStatus(HighlightedBy, isExecuting: false);
            HighlightedBy = null;
        }
        else
        {
            return;
        }

        if (View is not null)
        {
            LowerNeighbour(BlockModelFactory.FlowInSnapPointName);
            LowerNeighbour(BlockModelFactory.FlowOutSnapPointName);
        }

        foreach (var socket in Sockets)
        {
            if (socket is { IsConnected: true, ConnectedTo.SnapBlock: IBlock pluggedIn })
                pluggedIn.ShowAsExecuting(stripID, instructionBlock);
        }
    }

    public bool ShowAsPulsing(bool enable) =>
        IsPulsing = View?.PulseAnimation(enable && ExecutionEngine.ExecutionHighlightingEnabled) ?? false;

    private void SignalStatus(HighlightingSource source, bool isExecuting)
    {
        if (ExecutionEngine.Instance?.CurrentExecution is not { IsComplete: false } execution)
            return;

        if (ExecutionEngine.ExecutionHighlightingEnabled)
            View?.Highlight(isExecuting);

        var operation = View?.SnapBlock?.Name() ?? Definition.TypeName;
        if (source.Item2 == this)
            execution.FireInstructionExecutionHook(operation, isExecuting, ViewEngineObject, source.Item1);
        else
            execution.FireDataBlockExecutionHook(operation, isExecuting, ViewEngineObject, source.Item2?.ViewEngineObject, source.Item1);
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
