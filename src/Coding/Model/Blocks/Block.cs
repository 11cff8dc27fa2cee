/*
 * Holds what blocks have in common: definition, parameters, snap points, view and the highlighting
 * while a program runs. The constructor makes the parameters, the factory adds the snap points
 * afterwards, and the lookups here find those by name. ShowAsExecuting turns highlighting on for a
 * strip and off for null, tells the view and the running execution through SignalStatus, and
 * repeats itself for the blocks in the sockets, so that an expression lights up with its
 * instruction. Taps go to the current interaction first and reach SingleTapAction only if it
 * doesn't claim them.
 */
using Modules.SnapSystem;
using Pivra;

namespace Programming.Blocks;

/// <summary>Base of all blocks. <see cref="BlockModelFactory"/> makes them, with their snap points.</summary>
public abstract class Block : IBlock
{
    private static readonly ClassWide<int> BlocksMade = new();

    private readonly string name;

    /// <summary>Kept, since a block in a loop is shown for the same strip again and again.</summary>
    private HighlightingSource? lastSource;

    protected Block(IBlockDefinition definition)
    {
        Definition = definition ?? throw new ArgumentNullException(nameof(definition), "Definition must not be null");
        // The position given here later names the parameter's socket, so the order of the
        // definition must be kept.
        Parameters = definition.ParameterDefinitions.Select((parameter, position) => new Parameter(parameter, this, position)).ToList();
        name = $"{definition.TypeName}#{++BlocksMade.Value}";
    }

    public IBlockDefinition Definition { get; }

    public IReadOnlyList<IParameter> Parameters { get; }

    /// <summary>
    /// Only for a block that has parameters; it throws on an empty list.
    /// </summary>
    public IParameter FirstParameter => Parameters[0];

    public List<SnapPoint> SnapPoints { get; set; } = [];

    public SnapPoint? AnchorSnapPoint { get; set; }

    public ISnapBlockView? View { get; set; }

    public bool DragEnabled { get; set; } = true;

    public EngineObject? RootEngineObject => View?.RootGameObject;

    public EngineObject? ViewEngineObject => View?.ContentView?.RectTransform.Object;

    public HighlightingSource? HighlightedBy { get; private set; }

    public bool IsHighlighting => HighlightedBy is not null;

    /// <summary>For a trigger: whether it is armed.</summary>
    public bool IsPulsing { get; private set; }

    /// <summary>The points that data blocks are plugged into.</summary>
    private SnapPoint[] Sockets => field ??= [.. SnapPoints.Where(point => point.Attributes.PhysicalDirection == PhysicalDirection.Down)];

    /// <summary>
    /// Null when there is no such point, as with "flow_in" on a shape that nothing can precede. Of
    /// equal names, the first added wins.
    /// </summary>
    public SnapPoint? GetSnapPointByName(string pointName)
    {
        foreach (var point in SnapPoints)
        {
            if (point.Name == pointName)
                return point;
        }

        return null;
    }

    public SnapPoint? GetSnapPointForParameter(int index) => GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(index));

    public SnapPoint? GetSnapPointForInnerStart(int index) => GetSnapPointByName(BlockModelFactory.GetInnerStartSnapPointName(index));

    public void OnSingleTap(PointerEventData eventData)
    {
        CompositeBlockDropZone.Instance?.ClosePreview(animate: true, forceClose: false);
        // Comparing with true covers the case of no interaction, where the result is null and the
        // block acts on the tap itself.
        if (InteractionLifespan.CurrentInteraction?.TakeBlockTap(this, eventData) != true)
            SingleTapAction();
    }

    public virtual void OnPotentialDrag(PointerEventData eventData) =>
        InteractionLifespan.CurrentInteraction?.TakePotentialBlockDrag(this, eventData);

    public virtual void SingleTapAction()
    {
    }

    public virtual void OnDeleteBlock()
    {
    }

    /// <summary>The type name, "#" and a number that no other block of the app has.</summary>
    public virtual string Name() => name;

    public override string ToString() => name;

    /// <summary>
    /// The instruction block is handed on unchanged to plugged-in blocks, which is how they know
    /// whom they are working for.
    /// </summary>
    public void ShowAsExecuting(IExecutionStripID? stripID, IBlock? instructionBlock)
    {
        if (stripID is not null)
        {
            HighlightedBy = SourceFor(stripID, instructionBlock);
            SignalStatus(HighlightedBy, isExecuting: true);
        }
        else if (HighlightedBy is not null)
        {
            // The signal comes before the clearing, since it must name the same source that was
            // given at the start.
            SignalStatus(HighlightedBy, isExecuting: false);
            HighlightedBy = null;
        }
        else
        {
            // A block that wasn't highlighted stops here, and what is plugged into it isn't
            // visited either.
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

    /// <summary>
    /// Records what the view reports, not what was asked for: without a view it is false, and with
    /// highlighting disabled the view is told to stop.
    /// </summary>
    public bool ShowAsPulsing(bool enable) =>
        IsPulsing = View?.PulseAnimation(enable && ExecutionEngine.ExecutionHighlightingEnabled) ?? false;

    private void SignalStatus(HighlightingSource source, bool isExecuting)
    {
        // With no execution, or a completed one, neither view nor hooks are told, though the
        // caller still updates HighlightedBy.
        if (ExecutionEngine.Instance?.CurrentExecution is not { IsComplete: false } execution)
            return;

        if (ExecutionEngine.ExecutionHighlightingEnabled)
            View?.Highlight(isExecuting);

        var operation = View?.SnapBlock?.Name() ?? Definition.TypeName;
        // The source names the instruction being run. If that is this block, it reports as an
        // instruction; otherwise it is data within one, and the instruction's view goes along.
        if (source.Item2 == this)
            execution.FireInstructionExecutionHook(operation, isExecuting, ViewEngineObject, source.Item1);
        else
            execution.FireDataBlockExecutionHook(operation, isExecuting, ViewEngineObject, source.Item2?.ViewEngineObject, source.Item1);
    }

    private HighlightingSource SourceFor(IExecutionStripID stripID, IBlock? instructionBlock)
    {
        // The kept source is reused only if both strip and instruction are the same; the strip is
        // compared by reference.
        if (lastSource is null || !ReferenceEquals(lastSource.Item1, stripID) || lastSource.Item2 != instructionBlock)
            lastSource = new HighlightingSource(stripID, instructionBlock);
        return lastSource;
    }

    /// <summary>A running block lies above those before and behind it.</summary>
    private void LowerNeighbour(string snapPointName)
    {
        // Both ends must be outer points. The first block in a lane is connected to the inner
        // point of the block around it, which is no neighbour and keeps its place.
        if (GetSnapPointByName(snapPointName) is { IsConnected: true, Attributes.Surface: SnapSurface.Outer } point
            && point.ConnectedTo is { Attributes.Surface: SnapSurface.Outer, SnapBlock.View: { } neighbour })
            neighbour.DrawUnder(View!);
    }
}
