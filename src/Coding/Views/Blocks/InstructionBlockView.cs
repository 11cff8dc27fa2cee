/*
 * Adds lanes to a block with parameters. A size update first goes through the base class, which
 * updates the background and the block's size; then the lane concerned is resized and all lanes
 * are moved to the background's left offset.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The view of a block that does something.</summary>
public class InstructionBlockView : BlockViewWithParameters
{
    /// <summary>One for each lane.</summary>
    [Authored]
    public List<InnerView> InnerViews { get; set; } = [];

    /// <summary>
    /// The switch applies to Shape alone, and its result is added to the sum before it.
    /// </summary>
    public override float Width => Background.WidthOfParameters + DimensionConsts.InstructionPadding + DimensionConsts.RightConnectorWidth + Shape switch
    {
        BlockShape.Start or BlockShape.End => HasParameters ? DimensionConsts.TriggerWithParameterPadding : DimensionConsts.TriggerPadding,
        _ => 0,
    };

    public override float Height => DimensionConsts.VerticalUnitSize.Total + Shape switch
    {
        BlockShape.Loop or BlockShape.LoopForever or BlockShape.Context => DimensionConsts.EnclosingTopHeight,
        _ => 0,
    };

    public override void UpdateSizeForSnapPoint(SnapPoint snapPoint, SnapPointDimension dimension, bool connected, bool onlyVisual)
    {
        base.UpdateSizeForSnapPoint(snapPoint, dimension, connected, onlyVisual);
        if (InnerViews.Count == 0 || !BearsOnSize(snapPoint))
            return;

        foreach (var inner in InnerViews)
        {
            // A lane is recognised as the parent of the attach point, so the points must stay its
            // direct children.
            if (snapPoint.IsKnob && snapPoint.AttachPoint?.Parent == inner.Transform)
                inner.UpdateSize(dimension);
        }

        // Runs for parameters too, as a wider slot can shift where the lanes begin.
        PlaceInnerViews();
    }

    internal void PlaceInnerViews()
    {
        foreach (var inner in InnerViews)
            inner.UpdatePosition(((InstructionBackgroundHandler)Background).InnerLeftOffset);
    }
}
