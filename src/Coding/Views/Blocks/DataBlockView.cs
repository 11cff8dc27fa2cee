/*
 * Makes a value block as wide as its parameters plus a fixed offset, at a constant height, and
 * puts the output display back over the output point after each size update.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The view of a block that gives a value.</summary>
internal sealed class DataBlockView : BlockViewWithParameters
{
    public override float Width => Background.WidthOfParameters + DimensionConsts.DataBlockParameterBaseOffset;

    public override float Height => DimensionConsts.DataBlockHeight + DimensionConsts.DataBlockPadding;

    public override void Initialize()
    {
        base.Initialize();
        PlaceOutputDisplay((Block as IDataBlock)?.OutputDisplay);
    }

    public override void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        base.UpdateSizeForSnapPoint(snapPoint, dimension, connected, onlyVisual);
        // Follows the base call, because resizing the view can move the output point.
        PlaceOutputDisplay((Block as IDataBlock)?.OutputDisplay);
    }
}
