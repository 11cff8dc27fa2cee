namespace Modules.SnapSystem;

/// <summary>What all snap points of a kind have in common; they share one object.</summary>
/// <param name="sticky">A sticky outer point takes its partner along when its block is picked up, unless that is sticky too.</param>
public sealed class SnapPointAttributes(PhysicalDirection physicalDirection, SnapSurface surface, bool sticky)
{
    /// <summary>By direction.</summary>
    private static readonly PhysicalDirection[] OppositePhysicalDirection =
        [PhysicalDirection.Down, PhysicalDirection.Up, PhysicalDirection.Right, PhysicalDirection.Left];

    public PhysicalDirection PhysicalDirection { get; } = physicalDirection;

    public SnapSurface Surface { get; } = surface;

    public bool Sticky { get; } = sticky;

    public static PhysicalDirection OppositeDirection(PhysicalDirection dir) => OppositePhysicalDirection[(int)dir];

    /// <param name="allowInnerInner">Two inner points meet only where a block's own empty lane is closed.</param>
    public bool PositionMatches(SnapPointAttributes other, bool allowInnerInner) =>
        PhysicalDirection == OppositeDirection(other.PhysicalDirection)
        && (allowInnerInner || Surface != SnapSurface.Inner || other.Surface != SnapSurface.Inner);
}
