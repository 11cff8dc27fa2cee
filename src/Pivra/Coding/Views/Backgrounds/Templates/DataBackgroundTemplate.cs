/*
 * Builds the body of a value block from a left end of fixed width, a right piece that takes up the
 * remaining width, and a knob on top. The parts go straight under the given object and are handed
 * to its RegularDataBlockBackgroundHandler. AddKnob also serves OperatorBackgroundTemplate.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The bodies of blocks that give a value.</summary>
internal static class DataBackgroundTemplate
{
    private const float EndWidth = 28;
    private const float ParameterOrigin = DimensionConsts.DataBlockEdgeWidth;

    /// <summary>
    /// The knob sinks 2 into the body, so 13 of its 15 in height stand out.
    /// </summary>
    private static readonly Vector2 KnobSize = new(48, 15);

    public static void Build(EngineObject home)
    {
        var (handler, parts) = (home.AddComponent<RegularDataBlockBackgroundHandler>(), home.Transform);
        handler.RectTransform.Pivot = new Vector2(0, 1);
        handler.RectTransform.Fill();
        handler.LeftImage = parts.AddPiece("Left", "reporterLeft").AsColumn(0, EndWidth);
        handler.RightStretchImage = parts.AddPiece("Right", "reporterRight").AsStretch(EndWidth);
        // It runs from ParameterOrigin to EndWidth - ParameterOrigin, which keeps the same margin
        // to both sides of the left end.
        handler.ParameterOrigin = parts.AddPlace("Parameters").AsColumn(ParameterOrigin, EndWidth - (2 * ParameterOrigin));
        handler.OutputImage = AddKnob(parts);
        handler.AllBackgroundImages = [handler.LeftImage, handler.RightStretchImage, handler.OutputImage];
    }

    /// <summary>It sticks out at the upper edge.</summary>
    public static Image AddKnob(Transform home) =>
        home.AddPiece("Knob").Anchor(new Vector2(0.5f, 1), new Vector2(0.5f, 1), new Vector2(0.5f, 0), new Vector2(0, -2), KnobSize);
}
