using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>A canvas with the blocks of one snap-block world.</summary>
public interface IProgrammingCanvasView : ICanvasView, IReadableCanvasView
{
    ISnapBlockWorld SnapBlockWorld { get; }

    IEnumerable<IInstructionBlock> GetTriggers();

    /// <summary>The box around all blocks, in world units; empty at the origin when there are none.</summary>
    Box CalculateCanvasContentWorldBounds();

    /// <summary>The box around a block and all that is connected with it.</summary>
    Box CalculateWorldBoundsForBlockStrip(ISnapBlock block);

    /// <summary>What each block covers of the world.</summary>
    IEnumerable<Rect> GetBlockAreas();

    /// <summary>Whether a block lies under a point of the screen.</summary>
    bool ScreenPointOverViews(Vector2 screenPoint, Camera canvasCamera);

    bool IsEmpty();

    /// <summary>Puts an empty comment into the middle of the screen, if there are comments.</summary>
    void AddCommentBox();
}
