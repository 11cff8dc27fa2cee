using System.Numerics;

namespace Kivo.Nodra;

/// <summary>A brick that is placed in a scene.</summary>
public sealed class ItemBrick : Component
{
    [Authored]
    public ItemPart[] parts { get; set; } = [];

    [Authored]
    public int designId { get; set; }

    /// <param name="bricks">At least one.</param>
    public static Box GetMultipleBrickBounds(IEnumerable<ItemBrick> bricks) => bricks.Select(brick => brick.GetSingleBrickBounds()).Union();

    public Box GetSingleBrickBounds() => parts.Select(part => part.GetWholePartBounds(Vector3.Zero)).DefaultIfEmpty().Union();
}
