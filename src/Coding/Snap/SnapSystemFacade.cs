using System.Numerics;
using Kivo.Logger;
using Modules.Common.Manager;
using Modules.SnapSystem.Engine;
using Pivra;

namespace Modules.SnapSystem;

/// <summary>
/// The one door to the snap engine. Each callback property holds one delegate: combine yours with the one that is there.
/// </summary>
public sealed class SnapSystemFacade : IManager, ISnapBlockWorldObserver
{
    private static readonly ILog Logger = LogManager.GetLogger<SnapSystemFacade>();
    private static readonly ClassWide<SnapSystemFacade> Registered = new();

    public delegate void BlocksPickedUpCallback(IReadOnlyList<ISnapBlock> pickedUpBlocks, IReadOnlyList<SnapPoint> disconnectedPoints);

    public delegate void AfterSnapCallback();

    public event Action<ISnapBlock>? BlockAddedCallback;

    public event Action<ISnapBlock>? BlockRemovedCallback;

    public event Action<ISnapBlock>? BlockMovedCallback;

    public event Action<ISnapBlock>? BlockResizedCallback;

    public static SnapSystemFacade Instance => Registered.Value;

    /// <summary>The world of the canvas that the user sees and edits.</summary>
    public static ISnapBlockWorld RealSnapBlockWorld => SnapBlockManager.Instance;

    public Func<bool>? IsBlockDraggingAllowedCallback { get; set; }

    public Func<bool>? IsSingleTappingAllowedCallback { get; set; }

    public Func<ISnapBlock, bool>? IsBlockExcludedFromSnappingCallback { get; set; }

    public Action? BlockDraggingStartedCallback { get; set; }

    /// <summary>Told the drop zone that the pointer was over, if any, and the dragged blocks.</summary>
    public Action<IDropZone?, IReadOnlyList<ISnapBlock>>? BlockDraggingEndedCallback { get; set; }

    /// <summary>Told where on the screen the pointer is.</summary>
    public Action<Vector2>? BlockDraggingNewPosition { get; set; }

    public BlocksPickedUpCallback? BlocksPickedUp { get; set; }

    public AfterSnapCallback? AfterSnap { get; set; }

    public bool IsBlockDraggingAllowed => IsBlockDraggingAllowedCallback?.Invoke() ?? true;

    public bool IsSingleTappingAllowed => IsSingleTappingAllowedCallback?.Invoke() ?? true;

    public bool AnyBlockCurrentlyBeingDragged => SnapBlockManager.Instance.AnyBlocksDragged;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapBlockManager)];

    /// <summary>For blocks that are put together off screen; nobody is told of them.</summary>
    public static SimpleSnapBlockWorld CreateSimpleSnapBlockWorld() => new("Temporary-" + App.World.Random.Next(9999));

    /// <summary>Connects two points while a program is put together: nothing moves, and nobody is told.</summary>
    public static void AttachSnapPoint(SnapPoint snapPointToAttach, SnapPoint placedSnapPoint)
    {
        if (SnapModelLogic.ValidateSnapCandidate(snapPointToAttach, placedSnapPoint) is { } candidate)
            candidate.Apply();
        else
            Logger.Error($"Failed to create a SnapCandidate from {snapPointToAttach.FullName} to {placedSnapPoint.FullName}");
    }

    /// <inheritdoc cref="SnapModelLogic.ConnectInnerPair"/>
    public static void ConnectInnerPair(SnapPoint a, SnapPoint b) => SnapModelLogic.ConnectInnerPair(a, b);

    public static ISnapBlock? GetLowestPositionedBlockInStrip(ISnapBlock block) =>
        GetLowestPositionedBlock(BlockSetCalculator.ConnectedBlockSetFromBlock(block));

    public static ISnapBlock? GetLowestPositionedBlock(IEnumerable<ConnectedBlock> connectedBlocks) =>
        connectedBlocks.MinBy(item => item.Block.View!.GetWorldPosition().Y)?.Block;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        bundle.GetManager<SnapBlockManager>().SetObserver(this);
    }

    public void TearDown()
    {
    }

    /// <summary>Ends every drag though its pointer is still held, the newest first.</summary>
    public void ForceEndCurrentDragProcesses()
    {
        var running = SnapBlockManager.Instance.ActiveDragProcesses;
        for (var i = running.Count - 1; i >= 0; i--)
            running[i].ForceEndProcess();
    }

    public void ExecuteMethodOnDraggingProcess(Action<DragProcess> method) => SnapBlockManager.Instance.ActiveDragProcesses.ForEach(method);

    public bool IsBlockExcludedFromSnapping(ISnapBlock block) => IsBlockExcludedFromSnappingCallback?.Invoke(block) ?? false;

    public void CallbackBlockDraggingStarted() => BlockDraggingStartedCallback?.Invoke();

    public void CallbackBlocksPickedUp(PickedUpBlocks pickedup) =>
        BlocksPickedUp?.Invoke(pickedup.Blocks.ConvertAll(item => item.Block), pickedup.DisconnectedPoints);

    public void CallbackBlockOnDraggedNewPosition(Vector2 screenPosition) => BlockDraggingNewPosition?.Invoke(screenPosition);

    public void CallbackBlockDraggingEnded(IDropZone? dropZone, IReadOnlyList<ISnapBlock> blockSet) =>
        BlockDraggingEndedCallback?.Invoke(dropZone, blockSet);

    public void CallbackAfterSnap() => AfterSnap?.Invoke();

    public void OnBlockAdded(ISnapBlock block) => BlockAddedCallback?.Invoke(block);

    public void OnBlockRemoved(ISnapBlock block) => BlockRemovedCallback?.Invoke(block);

    public void OnBlockMoved(ISnapBlock block) => BlockMovedCallback?.Invoke(block);

    public void OnBlockResized(ISnapBlock block) => BlockResizedCallback?.Invoke(block);
}
