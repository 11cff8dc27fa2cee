/*
 * Names the roles of blocks; BlockShapeExtensions.CorrespondingBlockType derives one from a shape.
 */
namespace Programming;

public enum BlockType
{
    Instruction = 0,
    Trigger = 1,
    Reporter = 2,
    Comment = 3,
}
