/*
 * Pairs a block with its editor's type and item rectangles.
 */
namespace Programming;

internal sealed record AdornerInfo(string BlockId, string AdornerType, IReadOnlyList<Rect> AdornerItemScreenRects) : IAdornerInfo;
