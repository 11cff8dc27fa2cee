using System.Numerics;
using Modules.SnapSystem.Engine;
using Modules.SnapSystem.Formula;

namespace Modules.SnapSystem;

/// <summary>Lets pointers tap a block on the canvas, and drag it with all that hangs from it.</summary>
[Needs(typeof(SnapBlockView))]
internal sealed class DragAndDrop
    : Component, IPointerDownHandler, IPotentialDragHandler, IPointerClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    /// <summary>From the pointer to the view's place.</summary>
    private Vector2 selectedOffset;

    private PointerEventData? lastEventData;

    /// <summary>Whether the drop zone that was entered last takes the dragged blocks.</summary>
    private bool dropZoneIsAccepting;

    /// <summary>Where on the canvas the pointer has picked the blocks up; none for a new one, which it has brought along.</summary>
    private Vector2? pickUpPosition;

    public SnapBlockView SnapBlockView { get; private set; } = null!;

    /// <summary>None while nothing is dragged.</summary>
    public PickedUpBlocks? PickedUpBlocks { get; private set; }

    public bool IsDragging => PickedUpBlocks is { Blocks.Count: > 0 };

    private static SnapSystemFacade Facade => SnapSystemFacade.Instance;

    private static SnapBlockManager Canvas => SnapBlockManager.Instance;

    private ISnapBlock Block => SnapBlockView.SnapBlock!;

    /// <summary>A deleted block still gets the events of the frame in which it goes.</summary>
    private bool IsDeleted => Object.IsCondemned;

    private List<ISnapBlock> DraggedBlocks => PickedUpBlocks!.Blocks.ConvertAll(item => item.Block);

    /// <summary>Where on the canvas the pointer is, as seen by the camera that saw the press.</summary>
    public static Vector2 EventWorldPosition(PointerEventData eventData)
    {
        if (eventData.PressCamera is not { } camera)
            return eventData.Position;

        var place = camera.ScreenToWorld(new Vector3(PixelInSight(eventData, camera.World), 0));
        return new Vector2(place.X, place.Y);
    }

    /// <summary>Takes the press, so that a tap can follow.</summary>
    public void OnPointerDown(PointerEventData eventData)
    {
    }

    public void OnInitializePotentialDrag(PointerEventData eventData)
    {
        // A second finger doesn't take a dragged block from the first.
        if (!Block.DragEnabled || IsDragging)
            return;

        selectedOffset = SnapBlockView.GetWorldPosition() - EventWorldPosition(eventData);
        Block.OnPotentialDrag(eventData);
    }

    public void OnPointerClick(PointerEventData eventData)
    {
        if (!IsDeleted && !IsDragging && Facade.IsSingleTappingAllowed)
            SnapBlockView.DidSingleTap(eventData);
    }

    public void OnBeginDrag(PointerEventData eventData)
    {
        if (IsDeleted || !Facade.IsBlockDraggingAllowed || !Block.DragEnabled || Canvas.IsDragged(Block))
            eventData.Dragged = null;
        else if (eventData.Hit is { } hit && !IsOnIgnoredLayer(hit))
            PickUp(eventData);
    }

    public void OnDrag(PointerEventData eventData)
    {
        if (!IsDragging)
            return;

        Facade.CallbackBlockOnDraggedNewPosition(eventData.Position);
        if (SnapBlockView.DragProcess is not { } process)
            return;

        MoveTo(EventWorldPosition(eventData), FindDropZone(eventData), process);
        lastEventData = eventData;
    }

    public void OnEndDrag(PointerEventData eventData)
    {
        if (eventData.IsLost)
        {
            ForceEndDrag();
            return;
        }

        OnDrag(eventData);
        EndDrag();
    }

    /// <summary>
    /// Ends the drag as if the pointer were released. But nobody has let go: what is held over a drop zone returns to where
    /// it was picked up.
    /// </summary>
    public void ForceEndDrag()
    {
        if (lastEventData is null)
            return;

        OnDrag(lastEventData);
        if (pickUpPosition is { } origin && SnapBlockView.DragProcess is { ActiveDropZone: not null } process)
            MoveTo(origin, zone: null, process);
        EndDrag();
    }

    /// <inheritdoc cref="DragProcess.RefreshPosition"/>
    internal void RefreshPosition(PointerEventData? eventData)
    {
        if ((eventData ?? lastEventData) is { } move)
            OnDrag(move);
    }

    protected override void OnCreated() => SnapBlockView = GetComponent<SnapBlockView>()!;

    protected override void OnDestroyed()
    {
        SnapBlockView.DragProcess?.ForgetCandidates();
        if (lastEventData is not null)
            OnEndDrag(lastEventData);
    }

    /// <summary>When the pointer has left the window, it is the nearest place in sight, so that no block gets lost.</summary>
    private static Vector2 PixelInSight(PointerEventData eventData, World world) => Vector2.Clamp(eventData.Position, Vector2.Zero, world.Screen.Size);

    private static bool IsOnIgnoredLayer(in Hit hit) => (SnapSystemConfiguration.IgnoreLayerMask >> hit.Object.Layer & 1) != 0;

    private static void PlaySound(string key) => SnapSystemConfiguration.SnapSoundRepo?.PlaySound(key);

    /// <summary>Sizes and places what is left on the canvas.</summary>
    private static void CloseGap(List<SnapPoint> disconnectedPoints)
    {
        var env = new NormalFormulaEnvironment();
        var resized = BlockSetCalculator.AffectedSnapPoints(disconnectedPoints, env);
        var pushed = BlockSetCalculator.BlocksPushedByResizing(resized, env);
        SnapEngineUtil.RedimensionSnapPoints(resized, env, onlyVisual: false);
        SnapEngineUtil.PositionBlocks(pushed, onlyVisual: false);
    }

    private static void Snap(SnapCandidate candidate)
    {
        PlaySound("Snap");
        SnapModelLogic.SnapFromCandidate(candidate);
        Facade.CallbackAfterSnap();
        Canvas.RaiseStrip(candidate.MainPair.Dragged.SnapBlock);
    }

    private void PickUp(PointerEventData eventData)
    {
        Facade.CallbackBlockDraggingStarted();
        PlaySound("Grab");
        var position = EventWorldPosition(eventData);
        pickUpPosition = eventData.PressHit?.Object.Transform.IsBelow(Transform) == true ? position : null;
        Canvas.ChangeWhileOthersDrag(() =>
        {
            PickedUpBlocks = SnapModelLogic.PickUp(Block);
            Facade.CallbackBlocksPickedUp(PickedUpBlocks);
            CloseGap(PickedUpBlocks.DisconnectedPoints);

            var targets = Canvas.GetBlocksSatisfying(block => !Canvas.IsDragged(block));
            SnapBlockView.DragProcess = new DragProcess(PickedUpBlocks, targets, position);
            Canvas.ActiveDragProcesses.Add(SnapBlockView.DragProcess);
        });
        Canvas.RaiseBlocks(PickedUpBlocks!);

        // The drag may be ended before the pointer is released; that release is no tap then.
        eventData.IsEligibleForClick = false;
        lastEventData = eventData;
    }

    private void MoveTo(Vector2 position, IDropZone? zone, DragProcess process)
    {
        var oldZone = process.ActiveDropZone;
        if (oldZone is not null && oldZone != zone)
            Leave(oldZone);

        process.ActiveDropZone = zone;
        if (zone is null)
            process.ComputeBestCandidate(position);
        else
            process.AimAtNothing();

        SnapBlockView.SetWorldPosition(position + selectedOffset);
        SnapEngineUtil.PositionBlocks(PickedUpBlocks!.Blocks, onlyVisual: false);
        if (zone is not null && zone != oldZone)
            Enter(zone);
    }

    private void EndDrag()
    {
        if (SnapBlockView.DragProcess is not { } process)
            return;

        SnapBlockView.DragProcess = null;
        Canvas.ActiveDragProcesses.Remove(process);
        var blocks = DraggedBlocks;
        Canvas.ChangeWhileOthersDrag(() => Release(process, blocks));
        process.ActiveDropZone?.ShowZoneAsSelected(false);
        process.EndProcess();

        PickedUpBlocks = null;
        lastEventData = null;
        Facade.CallbackBlockDraggingEnded(process.ActiveDropZone, blocks);
    }

    private void Release(DragProcess process, List<ISnapBlock> blocks)
    {
        if (process.ActiveDropZone is { } zone && dropZoneIsAccepting)
            zone.HandleDrop(blocks);
        else if (process.CurrentlyValidatedCandidate is { } candidate)
            Snap(candidate);
        else
            PlaySound("Drop");
    }

    /// <summary>None beside the canvas: whoever gives a block to the hub there doesn't throw it away.</summary>
    private IDropZone? FindDropZone(PointerEventData eventData)
    {
        if (eventData.Position.X < 0 || eventData.Position.X > World.Screen.Width)
            return null;

        var pixel = PixelInSight(eventData, World);
        foreach (var zone in SnapSystemConfiguration.DropZones ?? [])
        {
            if (zone.IsOverDropZone(pixel, eventData.PressCamera))
                return zone;
        }

        return null;
    }

    private void Leave(IDropZone zone)
    {
        zone.ShowZoneAsSelected(false);
        foreach (var item in PickedUpBlocks!.Blocks)
        {
            PutUnder(SnapSystemConfiguration.ProgrammingParentTransform, item.Block);
            zone.ShowBlockAsNotOverZone(item.Block.View!);
        }
    }

    private void Enter(IDropZone zone)
    {
        dropZoneIsAccepting = zone.WillAccept(DraggedBlocks);
        if (!dropZoneIsAccepting)
        {
            zone.ShowZoneAsRejecting();
            return;
        }

        zone.ShowZoneAsSelected(true);
        foreach (var item in PickedUpBlocks!.Blocks)
        {
            PutUnder(zone.DropZoneAsParent ?? SnapSystemConfiguration.ProgrammingParentTransform, item.Block);
            zone.ShowBlockAsOverZone(item.Block.View!);
        }
    }

    private static void PutUnder(Transform? parent, ISnapBlock block) => block.View!.RootGameObject.Transform.SetParent(parent);
}
