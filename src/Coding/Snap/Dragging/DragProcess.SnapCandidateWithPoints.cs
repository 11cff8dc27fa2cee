using System.Numerics;
using Modules.SnapSystem.Engine;

namespace Modules.SnapSystem;

public sealed partial class DragProcess
{
    /// <summary>A snap that the drag could end with, and the two points that have to meet for it.</summary>
    public sealed class SnapCandidateWithPoints(SnapCandidate candidate, Vector2 startDragPosition)
    {
        public SnapCandidate Candidate => candidate;

        /// <summary>From the pointer to the dragged point.</summary>
        public Vector2 RelDraggedPoint { get; } = FindDraggedPoint(candidate) - startDragPosition;

        public Vector2 EffPlacedPoint { get; private set; }

        public Vector2 EffDraggedPoint { get; private set; }

        /// <summary>Whether the snap would still connect what it would have connected when it was found.</summary>
        public bool IsStillPossible
        {
            get
            {
                var (dragged, placed) = (candidate.MainPair.Dragged, candidate.MainPair.Placed);
                return !SnapBlockManager.Instance.IsDragged(placed.SnapBlock)
                    && SnapModelLogic.ValidateSnapCandidate(dragged, placed)?.AllPairs.SequenceEqual(candidate.AllPairs) == true;
            }
        }

        /// <summary>How far the dragged point is from its target.</summary>
        public Vector2 WayFrom(Vector2 pointerPosition)
        {
            EffDraggedPoint = pointerPosition + RelDraggedPoint;
            EffPlacedPoint = candidate.OtherPosition is { } other
                ? Vector2.Clamp(EffDraggedPoint, Vector2.Min(candidate.Position, other), Vector2.Max(candidate.Position, other))
                : candidate.Position;
            return EffDraggedPoint - EffPlacedPoint;
        }

        /// <summary>One aims with the end by which the blocks will hang; where neither will, with the middle between the two.</summary>
        private static Vector2 FindDraggedPoint(SnapCandidate candidate)
        {
            var dragged = candidate.MainPair.Dragged;
            if (dragged.IsAnchorPoint || candidate.OtherDraggedPoint is not { AttachPoint: not null } other)
                return dragged.VisualPosition;
            return other.IsAnchorPoint ? other.VisualPosition : (dragged.VisualPosition + other.VisualPosition) / 2;
        }
    }
}
