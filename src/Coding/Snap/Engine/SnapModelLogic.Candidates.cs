using SnapPair = Modules.SnapSystem.Engine.SnapCandidate.SnapPair;

namespace Modules.SnapSystem.Engine;

public static partial class SnapModelLogic
{
    /// <summary>The snap that would join the two points, with all that it would connect besides; none when they can't snap.</summary>
    /// <param name="ends">To be handed on from call to call where many are made.</param>
    public static SnapCandidate? ValidateSnapCandidate(SnapPoint draggedSnapPoint, SnapPoint placedSnapPoint, StripEnds? ends = null)
    {
        ArgumentNullException.ThrowIfNull(draggedSnapPoint);
        ArgumentNullException.ThrowIfNull(placedSnapPoint);
        EnsureLaneIsClosed(draggedSnapPoint);
        EnsureLaneIsClosed(placedSnapPoint);

        if (CreateSnapPair(draggedSnapPoint, placedSnapPoint) is not { } mainPair)
            return null;

        ends ??= new StripEnds();
        return draggedSnapPoint.Attributes.Surface == SnapSurface.Inner
            ? ValidateAroundSnap(draggedSnapPoint, placedSnapPoint, ends)
            : ValidateOuterSnap(mainPair, ends);
    }

    public static SnapPair? CreateSnapPair(SnapPoint draggedSnapPoint, SnapPoint placedSnapPoint) =>
        placedSnapPoint.Matches(draggedSnapPoint, out var connectAction, allowInnerInner: false)
            ? new SnapPair(draggedSnapPoint, placedSnapPoint, connectAction)
            : null;

    /// <summary>Connects the candidate's points and puts every block in its place.</summary>
    public static void SnapFromCandidate(SnapCandidate snapCandidate)
    {
        var positioningInfo = CalculateBlocksToPosition(snapCandidate);
        snapCandidate.Apply();
        SnapEngineUtil.PositionAllBlocks(positioningInfo);
    }

    private static void EnsureLaneIsClosed(SnapPoint point)
    {
        if (point is { Attributes.Surface: SnapSurface.Inner, ConnectedTo: null })
            throw new ArgumentException("Unconnected inner snap-point: " + point.FullName);
    }

    /// <summary>Onto a free point, or between it and what it is connected to: the next block, or the end of an empty lane.</summary>
    private static SnapCandidate? ValidateOuterSnap(SnapPair mainPair, StripEnds ends)
    {
        var (dragged, placed) = (mainPair.Dragged, mainPair.Placed);
        if (dragged.IsConnected)
            return null;
        if (placed.ConnectedTo is null)
            return new SnapCandidate(mainPair);
        if (!AllowsMiddleSnapping(placed) || !AllowsMiddleSnapping(placed.ConnectedTo))
            return null;

        return JoinOwnEndToPartnerOf(placed, dragged.SnapBlock, ends) is { } extraPair ? new SnapCandidate(mainPair, extraPair) : null;
    }

    /// <summary>
    /// The lane takes the whole strip, from its first block to its last, and the enclosing block takes the strip's place
    /// between whatever that was connected to.
    /// </summary>
    private static SnapCandidate? ValidateAroundSnap(SnapPoint dragged, SnapPoint placed, StripEnds ends)
    {
        if (SnapSystemConfiguration.DisallowAroundSnap || dragged.IsConnected)
            return null;

        var laneEnd = dragged.ConnectedTo!;
        var stopBeforeEnd = SnapSystemConfiguration.SpecialCaseStripEndsWhenAroundSnapping;
        if (ends.Find(placed.SnapBlock, dragged.Attributes.PhysicalDirection, true, stopBeforeEnd) is not { } far
            || ends.Find(far.SnapBlock, placed.Attributes.PhysicalDirection, true, stopBeforeEnd) is not { } near
            || CreateSnapPair(dragged, near) is not { } mainPair
            || CreateSnapPair(laneEnd, far) is not { } endPair)
            return null;

        var extraPairs = new List<SnapPair> { endPair };
        foreach (var stripEnd in (ReadOnlySpan<SnapPoint>)[near, far])
        {
            if (!stripEnd.IsConnected)
                continue;
            if (JoinOwnEndToPartnerOf(stripEnd, dragged.SnapBlock, ends) is not { } pair)
                return null;
            extraPairs.Add(pair);
        }

        return new SnapCandidate(mainPair, [.. extraPairs]);
    }

    private static bool AllowsMiddleSnapping(SnapPoint point) => point.Behaviour is not ISocketBehaviour { AllowsMiddleSnapping: false };

    /// <summary>Joins the dragged strip's end that faces as the placed point does to what that is connected to now.</summary>
    private static SnapPair? JoinOwnEndToPartnerOf(SnapPoint placed, ISnapBlock draggedBlock, StripEnds ends) =>
        ends.Find(draggedBlock, placed.Attributes.PhysicalDirection, false, false) is { } draggedEnd
            ? CreateSnapPair(draggedEnd, placed.ConnectedTo!)
            : null;
}
