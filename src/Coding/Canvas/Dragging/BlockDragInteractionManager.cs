using System.Numerics;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;

namespace Programming;

/// <summary>Makes one interaction of all blocks that are dragged at a time, and keeps what follows from moving them up to date.</summary>
public sealed class BlockDragInteractionManager : IManager
{
    /// <summary>The share of a strip's area that another may cover.</summary>
    private const float MostHidden = 0.6f;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade), typeof(InteractionAudioBank)];

    public void Initialize(IManagerBundle bundle)
    {
        var snapSystem = bundle.GetManager<SnapSystemFacade>();
        snapSystem.IsBlockDraggingAllowedCallback = MayDragBlocks;
        snapSystem.IsSingleTappingAllowedCallback = MayInteractWithBlocks;
        snapSystem.BlockDraggingStartedCallback += BlockDraggingStarted;
        snapSystem.BlockDraggingEndedCallback += BlockDraggingEnded;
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

        CameraManager.Instance.StopAnimation();
        InteractionLifespan.SetInteraction(new BlockDragInteraction());
    }

    public void BlockDraggingEnded(IDropZone? dropZone, IReadOnlyList<ISnapBlock> blockSet)
    {
        // Before its live value shows again, which hides nothing.
        if (dropZone is null && blockSet is [var dropped, ..])
            UncoverStrips(dropped);
        Lift(blockSet, isLifted: false);
        if (SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged || InteractionLifespan.CurrentInteraction is not BlockDragInteraction interaction)
            return;

        if (dropZone is null && blockSet is [var strip, ..] && !CameraManager.Instance.Sees(strip))
            CameraManager.Instance.Reveal(strip);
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

    /// <summary>Draws smaller ones on top that mostly lie under the dropped one's strip: nobody would find them there.</summary>
    private static void UncoverStrips(ISnapBlock dropped)
    {
        var (canvas, world) = (CanvasHandler.Instance.CurrentProgrammingCanvasView, SnapBlockManager.Instance);
        var cover = canvas.CalculateWorldBoundsForBlockStrip(dropped).Front;
        var others = world.GetAllSnapBlocks().Except(world.GetAllConnectedSnapBlocksForBlock(dropped)).ToList();
        while (others is [var other, ..])
        {
            var strip = BlockSetCalculator.ConnectedBlockSetFromBlock(other);
            others.RemoveAll(block => strip.Exists(item => item.Block == block));
            var area = canvas.CalculateWorldBoundsForBlockStrip(other).Front;
            var overlap = Vector2.Max(Vector2.Zero, Vector2.Min(area.Max, cover.Max) - Vector2.Max(area.Min, cover.Min));
            var hidden = overlap.X * overlap.Y;
            if (hidden > MostHidden * area.Width * area.Height && hidden <= MostHidden * cover.Width * cover.Height)
                world.RaiseBlocks(new ConnectedBlocks(strip));
        }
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
