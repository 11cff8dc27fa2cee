using Modules.Common.Extensions;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of a loop, which stretches over its lane.</summary>
internal class StretchableEnclosingInstructionBackgroundHandler : OneLaneBackgroundHandler
{
    public override float InnerLeftOffset => WidthOfSlots;

    public override void UpdatePositionAndSize(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        base.UpdatePositionAndSize(snapPoint, dimension, connected, onlyVisual);
        UpdateIconPlacement();
    }

    public override void UpdateStretch()
    {
        base.UpdateStretch();
        RectTransform.SetTopOffset(DimensionConsts.VerticalUnitSize.Total - InnerHeight);
    }

    /// <summary>The icon stands on the left part.</summary>
    public virtual void UpdateIconPlacement() => BlockView?.IconImage.RectTransform.SetAnchoredXPosition(LeftPartRect.Width / 2);
}
