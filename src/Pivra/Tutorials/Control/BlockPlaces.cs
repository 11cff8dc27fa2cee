using System.Numerics;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>
/// A canvas that is left for the inside of a block is built anew on the way back, and its blocks get new ids. This knows
/// the tracked ones again by their types and places.
/// </summary>
internal sealed class BlockPlaces(TrackedWork tracked)
{
    private readonly Dictionary<string, (string Canvas, Vector2 Position)> places = [];

    private static string OpenCanvas => CanvasHandler.Instance.EditedBlockId ?? "";

    /// <summary>To be called between steps, while the blocks stand still.</summary>
    public void CatchUp()
    {
        foreach (var id in tracked.CanvasBlocks.ToArray())
        {
            if ((TutorialUtility.FindBlock(id) ?? Recognize(id)) is not { View: { } view } block)
                continue;

            if (block.Name() != id)
                tracked.Rename(id, block.Name());
            places[block.Name()] = (OpenCanvas, view.GetWorldPosition());
        }
    }

    private IBlock? Recognize(string oldId) => places.TryGetValue(oldId, out var place) && place.Canvas == OpenCanvas
        ? TutorialUtility.BlocksOnCanvas
            .Where(block => block.Definition.TypeName == TutorialUtility.GetBlockTypeFromId(oldId) && !tracked.CanvasBlocks.Contains(block.Name()))
            .MinBy(block => Vector2.Distance(block.View!.GetWorldPosition(), place.Position))
        : null;
}
