/*
 * Builds an operator's body from a middle column with a knob on top and, on each side, an end, a
 * socket and an arm. The sockets and the middle have a width here; the ends and arms start at 0,
 * pinned to the upper corners. The rects go to two further components on the same object,
 * OperatorOutputPosition and OperatorInputPosition, which the handler refers to.
 */
using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of an operator: a middle between two arms, from which its inputs hang.</summary>
internal static class OperatorBackgroundTemplate
{
    private const float SocketWidth = 56;

    private static readonly Vector2 TopLeft = new(0, 1);
    private static readonly Vector2 TopRight = new(1, 1);

    public static void Build(EngineObject home)
    {
        var (handler, parts) = (home.AddComponent<OperatorBackgroundHandler>(), home.Transform);
        handler.RectTransform.Pivot = TopLeft;
        handler.RectTransform.Fill();

        // Middle and knob share this place and move with it: the middle fills it, and the knob
        // stays centred on its upper edge.
        var output = parts.AddPlace("Output").AsColumn(0, DimensionConsts.BinaryOperatorMiddleWidth);
        var middle = output.AddPiece("Middle", "operatorMiddle");
        var knob = DataBackgroundTemplate.AddKnob(output);
        var leftEnd = AddToArm(parts, "LeftEnd", "operatorLeft", TopLeft, 0);
        var leftSocket = AddToArm(parts, "LeftSocket", null, TopLeft, SocketWidth);
        var leftArm = AddToArm(parts, "LeftArm", "operatorArm", TopLeft, 0);
        var rightArm = AddToArm(parts, "RightArm", "operatorArm", TopRight, 0);
        var rightSocket = AddToArm(parts, "RightSocket", null, TopRight, SocketWidth);
        var rightEnd = AddToArm(parts, "RightEnd", "operatorRight", TopRight, 0);
        // This body doesn't go through InstructionBackgroundTemplate.FillIn, so it has to list its
        // pieces itself.
        handler.AllBackgroundImages = [middle, knob, leftEnd, leftSocket, leftArm, rightArm, rightSocket, rightEnd];

        // The callbacks here and below capture the pieces made above, so those have to come first.
        handler.OperatorOutput = home.AddComponent<OperatorOutputPosition>(made => (made.OutputRect, made.OutputImage) = (output, knob));
        handler.OperatorInput = home.AddComponent<OperatorInputPosition>(made =>
        {
            (made.LeftInputRect, made.RightInputRect) = (leftSocket.RectTransform, rightSocket.RectTransform);
            made.MiddleRect = middle.RectTransform;
            (made.LeftMiddleStretchRect, made.RightMiddleStretchRect) = (leftArm.RectTransform, rightArm.RectTransform);
            (made.LeftEndRect, made.RightEndRect) = (leftEnd.RectTransform, rightEnd.RectTransform);
        });
    }

    /// <summary>
    /// The corner is both anchor and pivot: left pieces widen to the right from the upper left
    /// corner, right ones to the left from the upper right. Their height doesn't depend on the
    /// parent's.
    /// </summary>
    private static Image AddToArm(Transform home, string name, string? sprite, Vector2 corner, float width) =>
        home.AddPiece(name, sprite).PinnedTo(corner, Vector2.Zero, new Vector2(width, DimensionConsts.BinaryOperatorArmHeight));
}
