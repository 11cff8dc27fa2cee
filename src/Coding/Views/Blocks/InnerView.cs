/*
 * Gives a lane the width of its contents' depth, but at least DefaultEmptyInnerWidth, at a
 * constant height, and moves it sideways within the block.
 */
using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The place of a lane within its block.</summary>
public sealed class InnerView : UiComponent
{
    public void UpdateSize(SnapPointDimension dimension) => RectTransform.Size = new(
        MathF.Max(DimensionConsts.DefaultEmptyInnerWidth, dimension.Depth), DimensionConsts.VerticalUnitSize.Total);

    public void UpdatePosition(float x) => RectTransform.SetAnchoredXPosition(x);
}
