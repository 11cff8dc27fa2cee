/*
 * Derives from a block's shape its type, and from both which flow snap points it has.
 */
namespace Programming;

internal static class BlockShapeExtensions
{
    /// <summary>
    /// The range arm relies on the arms above it: Loop (5) and even Comment (9) give Instruction,
    /// BinaryInput (3) is already taken as Reporter, and 10 throws.
    /// </summary>
    public static BlockType CorrespondingBlockType(this BlockShape shape) => shape switch
    {
        BlockShape.Start => BlockType.Trigger,
        BlockShape.BinaryInput or BlockShape.RegularData => BlockType.Reporter,
        >= BlockShape.Regular and <= BlockShape.Comment => BlockType.Instruction,
        _ => throw new ArgumentException("shape=" + shape),
    };

    public static bool HasFlowInSnapPoint(this BlockShape shape) => shape.CorrespondingBlockType() == BlockType.Instruction;

    public static bool HasFlowOutSnapPoint(this BlockShape shape) =>
        shape.CorrespondingBlockType() is BlockType.Instruction or BlockType.Trigger && shape is not (BlockShape.LoopForever or BlockShape.End);
}
