/*
 * Builds the body of a regular data block from a fixed left end, a stretching right part and a
 * knob, and hands them to its handler. AddKnob is shared with the operator's body.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The bodies of blocks that give a value.</summary>
internal static class DataBackgroundTemplate
{
    private const float EndWidth = 28;
    private const float ParameterOrigin = DimensionConsts.DataBlockEdgeWidth;

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<RegularDataBlockBackgroundHandler>().Stretch().PivotAt(x: 0, y: 1);
        handler.LeftImage = handler.Enamelled("Left", "reporterLeft").AlongLeft(EndWidth);
        handler.RightStretchImage = handler.Enamelled("Right", "reporterRight").Stretch(left: EndWidth);
        // Leaves a margin of ParameterOrigin on both sides within the left end.
        handler.ParameterOrigin = handler.Place("Parameters").AlongLeft(width: EndWidth - (2 * ParameterOrigin), left: ParameterOrigin);
        handler.OutputImage = AddKnob(handler);
        // SignalPanel puts its panel into the parent of the first image, so that one should stay a
        // direct child of the body.
        handler.AllBackgroundImages = [handler.LeftImage, handler.RightStretchImage, handler.OutputImage];
    }

    /// <summary>It sticks out at the upper edge.</summary>
    public static Image AddKnob(Component parent) => parent.Enamelled("Knob").Top(top: 2, width: 48, height: 15).HeldAt(x: 0.5f, y: 0);
}
