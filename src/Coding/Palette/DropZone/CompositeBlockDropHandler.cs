using System.Numerics;
using Kivo.Logger;
using Modules.SnapSystem;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Keeps the blocks of the composite in the drop zone on a canvas that only its thumbnail sees, and adds what is dropped.</summary>
public static class CompositeBlockDropHandler
{
    /// <summary>In shares of the screen: what the toolbar, the palette and the frame leave of a block's inside.</summary>
    private static readonly (Vector2 LowerLeft, Vector2 UpperRight) Uncovered = (new(0.03f, 0.28f), new(0.97f, 0.82f));

    private static readonly ILog Logger = LogManager.GetLogger(typeof(CompositeBlockDropHandler));
    private static readonly ClassWide<PCompositeBlockDefinition?> Shown = new();
    private static readonly ClassWide<bool> HasTakenBlocks = new();

    public static PCompositeBlockDefinition? CompositeBlockDefinition => Shown.Value;

    /// <summary>Whether anything was dropped since <see cref="SetupCanvas"/>.</summary>
    public static bool DropRecorded => HasTakenBlocks.Value;

    private static IProgrammingCanvasView CanvasView => ProgrammingCanvasPropertyManager.Instance.CompositePreviewCanvasView;

    public static void SetupCanvas(PCompositeBlockDefinition? compositeBlockDef)
    {
        Clear();
        HasTakenBlocks.Value = false;
        if (compositeBlockDef is null)
            return;

        // A canvas that can't be built takes no drops, since those would write half of it back.
        CanvasHandler.Instance.CreateProgrammingCanvasContent(compositeBlockDef.canvas, CanvasView);
        Shown.Value = compositeBlockDef;
    }

    public static void Clear()
    {
        CanvasView.ClearCanvas();
        Shown.Value = null;
    }

    /// <summary>A library block takes nothing, and no block takes itself or what was given to another.</summary>
    public static bool WillAccept(IReadOnlyList<ISnapBlock> blocks) =>
        CompositeBlockDefinition?.typeName is { } own
        && !ModelUtil.TypeNameIsLibraryBlock(own)
        && blocks.All(block => block is IBlock { Definition.TypeName: var typeName } && typeName != own && !IsParameterishTypeName(typeName));

    public static bool IsParameterishTypeName(string typeName) =>
        typeName.StartsWith("Parameter-", StringComparison.Ordinal) || typeName.StartsWith("StripParameter-", StringComparison.Ordinal);

    /// <summary>Moves the blocks from the open canvas into the composite.</summary>
    /// <param name="viewportSpacePosition">In shares of the thumbnail, from its lower left.</param>
    /// <returns>False when there was nothing to move.</returns>
    public static bool HandleDrop(IReadOnlyList<ISnapBlock>? snapBlocks, Vector2 viewportSpacePosition)
    {
        if (snapBlocks is not { Count: > 0 } || CompositeBlockDefinition is not { canvas: var canvas } composite)
            return false;

        SnapSystemConfiguration.SnapSoundRepo?.PlaySound("Drop");
        var first = AddStartBlockToStripIfApplicable(ModelUtil.InitialSnapBlockInBlockSet(snapBlocks)!);
        foreach (var block in snapBlocks)
            SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock(block);

        var point = PointOf(canvas.viewState, viewportSpacePosition);
        new ProjectDeserializer(CanvasView.SnapBlockWorld).CreateAndPlaceStrip(first, point, CanvasView);
        CanvasView.SnapBlockWorld.PositionAndPlaceStrip(first.View!, point + WayIntoSight(CanvasView.CalculateWorldBoundsForBlockStrip(first), canvas.viewState));
        ProjectSerializer.Instance.Save(CanvasView, canvas, out _, out _, out _);
        CommentsCache.Instance.MoveInto(composite);
        UndoRedoListener.Instance.ForgetSteps(composite.typeName!);
        CanvasHandler.Instance.CurrentProject?.MarkChanged();
        return HasTakenBlocks.Value = true;
    }

    /// <summary>Only strips that begin with a start run when their composite does.</summary>
    /// <returns>The block that is the first one now.</returns>
    public static IBlock AddStartBlockToStripIfApplicable(IBlock firstBlock)
    {
        if (firstBlock.GetSnapPointByName(BlockModelFactory.FlowInSnapPointName) is not { } flowIn)
            return firstBlock;

        var start = BlockModelFactory.CreateBlock("Start");
        SnapSystemFacade.AttachSnapPoint(flowIn, start.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName)!);
        return start;
    }

    public static void OpenCompositeBlockForEditing()
    {
        if (CompositeBlockDefinition?.typeName is not { } typeName)
            return;

        if (BlockDefinitionManager.Instance.GetBlockDefinition(typeName) is ICompositeBlockDefinition definition)
            CanvasHandler.Instance.LoadCompositeBlock(definition);
        else
            Logger.Error("Trying to open unknown composite block: " + typeName);
    }

    /// <summary>A strip that was dropped at the rim would seem lost. Of one that is too large, the beginning is seen.</summary>
    private static Vector2 WayIntoSight(Box strip, PViewState view)
    {
        var least = PointOf(view, Uncovered.LowerLeft) - strip.Min.AsVector2();
        var most = PointOf(view, Uncovered.UpperRight) - strip.Max.AsVector2();
        return new Vector2(MathF.Max(MathF.Min(0, most.X), least.X), MathF.Min(MathF.Max(0, least.Y), most.Y));
    }

    /// <summary>The thumbnail shows what the screen would. Its camera can't be asked: that may have taken the project's picture since.</summary>
    private static Vector2 PointOf(PViewState view, Vector2 share) =>
        view.position + ((share - new Vector2(0.5f)) * CameraManager.Instance.ViewSizeAt(view.scale));
}
