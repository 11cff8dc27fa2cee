using System.Numerics;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>Makes one interaction of all blocks that are dragged at a time, and keeps what follows from moving them up to date.</summary>
public sealed class BlockDragInteractionManager : IManager
{
    /// <summary>The share of a strip's area that another may cover.</summary>
    private const float MostHidden = 0.6f;

    /// <summary>Whether the pointer that has moved blocks last has left the canvas.</summary>
    private bool isBeyondEdge;

    /// <summary>A strip that was let go there, to be shown once no finger holds another.</summary>
    private ISnapBlock? carriedOut;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade), typeof(InteractionAudioBank)];

    public void Initialize(IManagerBundle bundle)
    {
        var snapSystem = bundle.GetManager<SnapSystemFacade>();
        snapSystem.IsBlockDraggingAllowedCallback = MayDragBlocks;
        snapSystem.IsSingleTappingAllowedCallback = MayInteractWithBlocks;
        snapSystem.BlockDraggingStartedCallback += BlockDraggingStarted;
        snapSystem.BlockDraggingEndedCallback += BlockDraggingEnded;
        snapSystem.BlockDraggingNewPosition += position =>
            isBeyondEdge = position != Vector2.Clamp(position, Vector2.Zero, App.World.Screen.Size);
        snapSystem.BlocksPickedUp += BlocksPickedUp;
        snapSystem.AfterSnap += AfterSnap;
    }

    public void TearDown()
    {
    }

    public static bool MayInteractWithBlocks() => InteractionLifespan.CurrentInteractionIsInterruptable;

    /// <summary>Another finger may take another block.</summary>
    public static bool MayDragBlocks() => MayInteractWithBlocks() || InteractionLifespan.CurrentInteraction is BlockDragInteraction;

    public void BlockDraggingStarted()
    {
        if (SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged)
            return;

        carriedOut = null;
        CameraManager.Instance.StopAnimation();
        InteractionLifespan.SetInteraction(new BlockDragInteraction());
    }

    public void BlockDraggingEnded(IDropZone? dropZone, IReadOnlyList<ISnapBlock> blockSet)
    {
        // Before its live value shows again, which hides nothing.
        if (dropZone is null && blockSet is [var dropped, ..])
        {
            if (isBeyondEdge && FirstOf(dropped) == dropped)
                carriedOut = dropped;
            UncoverStrips(dropped);
        }

        Lift(blockSet, isLifted: false);
        if (SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged || InteractionLifespan.CurrentInteraction is not BlockDragInteraction interaction)
            return;

        if (carriedOut?.View is SnapBlockView view && view.IsAlive())
            CameraManager.Instance.Reveal(carriedOut);
        CanvasHandler.Instance.CurrentProject?.SaveCanvas();
        if (!interaction.IsEnding)
            InteractionLifespan.SetInteraction(null);
    }

    public void BlocksPickedUp(IReadOnlyList<ISnapBlock> pickedUpBlocks, IReadOnlyList<SnapPoint> disconnectedSnapPoints)
    {
        if (disconnectedSnapPoints.Count > 0)
            ExecutionManager.InterruptStrip(pickedUpBlocks);
        Lift(pickedUpBlocks, isLifted: true);
        ValueFlavourManager.Instance.UpdateFlavours();
        ExecutionHighlightManager.Instance.UpdateExecutionVisuals();
    }

    public void AfterSnap() => ValueFlavourManager.Instance.UpdateFlavours();

    /// <summary>Draws smaller strips on top that mostly lie under the dropped block's: nobody would find them there.</summary>
    private static void UncoverStrips(ISnapBlock dropped)
    {
        var (canvas, world) = (CanvasHandler.Instance.CurrentProgrammingCanvasView, SnapBlockManager.Instance);
        var strip = FirstOf(dropped);
        if (strip != dropped)
            world.RaiseStrip(strip);

        var cover = canvas.CalculateWorldBoundsForBlockStrip(strip).Front;
        foreach (var other in world.GetAllSnapBlocks().Select(FirstOf).Distinct().Where(other => other != strip))
        {
            var area = canvas.CalculateWorldBoundsForBlockStrip(other).Front;
            var overlap = Vector2.Max(Vector2.Zero, Vector2.Min(area.Max, cover.Max) - Vector2.Max(area.Min, cover.Min));
            var hidden = overlap.X * overlap.Y;
            if (hidden > MostHidden * area.Width * area.Height && hidden <= MostHidden * cover.Width * cover.Height)
                world.RaiseStrip(other);
        }
    }

    /// <summary>From within a lane, connections lead to nothing before it. So a strip is only whole when seen from its first block.</summary>
    private static ISnapBlock FirstOf(ISnapBlock block)
    {
        while (block.AnchorSnapPoint is { IsConnected: true } anchor)
            block = anchor.ConnectedTo!.SnapBlock;
        return block;
    }

    private static void Lift(IReadOnlyList<ISnapBlock> blocks, bool isLifted)
    {
        foreach (var block in blocks)
        {
            (block as IDataBlock)?.OutputDisplay?.SetSuspended(isLifted);
            (block.View?.ContentView as BlockView)?.Lift(isLifted);
        }
    }
}
