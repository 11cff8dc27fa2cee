using System.Numerics;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>The part of the canvas that the camera may show: just what the background covers.</summary>
internal sealed class PannableArea(RectTransform background)
{
    /// <param name="area">In world units.</param>
    public void Cover(Box area)
    {
        background.Position = area.Center;
        background.SetAnchoredZPosition(0);

        var scale = background.AccumulatedScale;
        background.Size = new Vector2(area.Size.X / scale.X, area.Size.Y / scale.Y);
    }

    /// <summary>Where a camera must go so that it shows nothing but the area.</summary>
    /// <param name="viewSize">What it sees, in world units.</param>
    /// <param name="hiddenBelow">How much of that the palette hides at the bottom; there it may look beyond the area.</param>
    public Vector2 Clamp(Vector2 position, Vector2 viewSize, float hiddenBelow)
    {
        // An area smaller than the view may move to and fro in it.
        var area = background.GetWorldSpaceRect();
        var (upperRight, lowerLeft) = (area.Max - (viewSize / 2), area.Min + (viewSize / 2) - new Vector2(0, hiddenBelow));
        return Vector2.Clamp(position, Vector2.Min(upperRight, lowerLeft), Vector2.Max(upperRight, lowerLeft));
    }
}
