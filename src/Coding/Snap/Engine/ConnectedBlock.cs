namespace Modules.SnapSystem.Engine;

/// <summary>A block of a set that was found by walking along connections, and how it was reached.</summary>
public sealed class ConnectedBlock
{
    public ConnectedBlock(ISnapBlock block, SnapPoint? blockSnapPoint)
    {
        Block = block;
        BlockSnapPoint = blockSnapPoint;
    }

    /// <param name="fallbackParentBlock">Its parent, unless the cause point is a lane's end and so names the parent itself.</param>
    public ConnectedBlock(ISnapBlock block, SnapPoint? blockSnapPoint, SnapPoint? causeSnapPoint, ISnapBlock? fallbackParentBlock)
        : this(block, blockSnapPoint)
    {
        CauseSnapPoint = causeSnapPoint;
        ParentBlock = causeSnapPoint is { Attributes.Surface: SnapSurface.Inner } ? causeSnapPoint.SnapBlock : fallbackParentBlock;
    }

    public ISnapBlock Block { get; }

    /// <summary>Its own point through which it was reached; none for the block that the walk began with.</summary>
    public SnapPoint? BlockSnapPoint { get; }

    /// <summary>The point of the block before it that led here.</summary>
    public SnapPoint? CauseSnapPoint { get; }

    /// <summary>The block in whose lane the walk found it.</summary>
    public ISnapBlock? ParentBlock { get; }

    public override string ToString() =>
        $"{Block.Name()}.{BlockSnapPoint?.Name ?? "null"} <~ {CauseSnapPoint?.FullName ?? "null"}";
}
