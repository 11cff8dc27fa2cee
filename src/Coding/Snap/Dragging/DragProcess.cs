using System.Numerics;
using Modules.SnapSystem.Engine;

namespace Modules.SnapSystem;

/// <summary>
/// Blocks that are being dragged by one pointer. Where they could snap is found out once, when the drag starts; a move
/// only picks the nearest of these places and previews the snap.
/// </summary>
public sealed partial class DragProcess
{
    private readonly PickedUpBlocks pickedUpBlocks;
    private readonly HashSet<ISnapBlock> pickedUpBlockSet;
    private readonly List<SnapCandidateWithPoints> snapCandidates;
    private readonly DragAndDrop dragAndDrop;

    /// <param name="allSnapBlocks">What they could snap to; the dragged ones among them don't count.</param>
    /// <param name="startDragPosition">Where on the canvas the pointer is.</param>
    public DragProcess(PickedUpBlocks pickedUpBlocks, IEnumerable<ISnapBlock> allSnapBlocks, Vector2 startDragPosition)
    {
        this.pickedUpBlocks = pickedUpBlocks;
        pickedUpBlockSet = pickedUpBlocks.Blocks.Select(item => item.Block).ToHashSet();
        var placedBlocks = allSnapBlocks.Where(block => !Holds(block)).ToList();
        var nesting = new NestingLimit(placedBlocks.Concat(pickedUpBlockSet));
        snapCandidates = RelevantSnapCandidates(placedBlocks)
            .Where(candidate => !IsExcludedFromSnapping(candidate.MainPair) && nesting.Allows(candidate))
            .Select(candidate => new SnapCandidateWithPoints(candidate, startDragPosition))
            .ToList();
        dragAndDrop = pickedUpBlocks.Blocks[0].Block.View!.RootGameObject.GetComponent<DragAndDrop>()!;
    }

    /// <summary>The drop zone under the pointer.</summary>
    public IDropZone? ActiveDropZone { get; set; }

    /// <summary>The snap that a release would make. Setting it tells the point aimed at, even when it stays the same.</summary>
    public SnapCandidate? CurrentlyValidatedCandidate
    {
        get;
        set
        {
            PreviewActionOf(field)?.OnPreviewEnd();
            field = value;
            PreviewActionOf(field)?.OnPreviewStart();
        }
    }

    public bool Holds(ISnapBlock block) => pickedUpBlockSet.Contains(block);

    /// <param name="pointerPosition">On the canvas.</param>
    public void ComputeBestCandidate(Vector2 pointerPosition)
    {
        CurrentlyValidatedCandidate = PickClosestCandidate(pointerPosition);
        ShowSnapPreviewForCurrentCandidate();
    }

    public void AimAtNothing()
    {
        CurrentlyValidatedCandidate = null;
        ShowSnapPreviewForCurrentCandidate();
    }

    /// <summary>To be called before another pointer picks up or drops blocks, then <see cref="FollowCanvas"/> after it.</summary>
    public void LeaveCanvas()
    {
        AimAtNothing();
        RemoveGhosts();
    }

    /// <summary>What another pointer has made impossible is no longer offered, and the rest may have moved.</summary>
    public void FollowCanvas()
    {
        var nesting = new NestingLimit(SnapBlockManager.Instance.GetAllSnapBlocks());
        snapCandidates.RemoveAll(target => !target.IsStillPossible || !nesting.Allows(target.Candidate));
        foreach (var target in snapCandidates)
            target.Candidate.Position = target.Candidate.MainPair.Placed.VisualPosition;
    }

    /// <summary>To be called when the dragged blocks are being deleted, so that nothing snaps to them any more.</summary>
    public void ForgetCandidates() => snapCandidates.Clear();

    /// <param name="eventData">A move of the pointer; none repeats the last one.</param>
    public void RefreshPosition(PointerEventData? eventData) => dragAndDrop.RefreshPosition(eventData);

    public void EndProcess() => RemoveGhosts();

    /// <inheritdoc cref="DragAndDrop.ForceEndDrag"/>
    public void ForceEndProcess() => dragAndDrop.ForceEndDrag();

    private static ISnapPointWithSnapPreviewAction? PreviewActionOf(SnapCandidate? candidate) =>
        candidate?.MainPair.Placed.Behaviour as ISnapPointWithSnapPreviewAction;

    private static bool IsExcludedFromSnapping(SnapCandidate.SnapPair pair) =>
        SnapSystemFacade.Instance.IsBlockExcludedFromSnapping(pair.Placed.SnapBlock)
        || SnapSystemFacade.Instance.IsBlockExcludedFromSnapping(pair.Dragged.SnapBlock);

    private IEnumerable<SnapCandidate> RelevantSnapCandidates(List<ISnapBlock> placedBlocks)
    {
        var edgePoints = pickedUpBlocks.EdgePoints;
        var canSnapAround = edgePoints.Exists(point => point.Attributes.Surface == SnapSurface.Inner);
        var allowsMiddleSnap = !SnapSystemConfiguration.DisallowMiddleSnap
            && !(canSnapAround && SnapSystemConfiguration.DisallowMiddleSnapWhenAroundSnappable);

        var ends = new StripEnds();
        foreach (var placed in placedBlocks.SelectMany(block => block.SnapPoints))
        {
            if (placed.AttachPoint is null || (SnapSystemConfiguration.DisallowFrontSnap && placed.Attributes.PhysicalDirection == PhysicalDirection.Left))
                continue;

            foreach (var dragged in edgePoints)
            {
                if (SnapModelLogic.ValidateSnapCandidate(dragged, placed, ends) is not { } candidate || (candidate.IsMiddleSnap && !allowsMiddleSnap))
                    continue;
                candidate.Position = candidate.MainPair.Placed.VisualPosition;
                yield return candidate;
            }
        }
    }

    /// <summary>Among equally near ones it is the first that was found.</summary>
    private SnapCandidate? PickClosestCandidate(Vector2 pointerPosition)
    {
        SnapCandidate? closest = null;
        var shortest = float.PositiveInfinity;
        foreach (var target in snapCandidates)
        {
            var way = target.WayFrom(pointerPosition);
            if (IsWithinLimit(way) && way.Length() < shortest)
                (closest, shortest) = (target.Candidate, way.Length());
        }

        return closest;
    }

    private static bool IsWithinLimit(Vector2 way)
    {
        var limit = SnapSystemConfiguration.SnapDistanceLimit;
        return MathF.Abs(way.X) <= limit.X && MathF.Abs(way.Y) <= limit.Y;
    }
}
