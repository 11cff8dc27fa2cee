using Modules.Common.Manager;
using Modules.SnapSystem;

namespace Programming;

/// <summary>Makes one interaction of all blocks that are dragged at a time, and keeps what follows from moving them up to date.</summary>
public sealed class BlockDragInteractionManager : IManager
{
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
        Lift(blockSet, isLifted: false);
        if (SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged || InteractionLifespan.CurrentInteraction is not BlockDragInteraction interaction)
            return;

        UndoRedoListener.Instance.CheckCancelEvent(dropZone);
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

    private static void Lift(IReadOnlyList<ISnapBlock> blocks, bool isLifted)
    {
        foreach (var block in blocks)
        {
            (block as IDataBlock)?.OutputDisplay?.SetSuspended(isLifted);
            (block.View?.ContentView as BlockView)?.Lift(isLifted);
        }
    }
}
