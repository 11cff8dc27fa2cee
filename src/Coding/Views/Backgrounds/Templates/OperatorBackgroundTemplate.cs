/*
 * Builds the operator's body: an Output strip that holds the middle and the knob, and on each side
 * an end, a socket and an arm. The parts are then shared out between two components,
 * OperatorInputPosition for the sides and OperatorOutputPosition for the strip. The handler passes
 * the inputs' dimensions to both of them, so both must be set before its UpdateForInputDimensions
 * is called.
 */
using Modules.SnapSystem;

namespace Programming;

/// <summary>The body of an operator: a middle between two arms, from which its inputs hang.</summary>
internal static class OperatorBackgroundTemplate
{
    private const float SocketWidth = 56;
    private const float ArmHeight = DimensionConsts.BinaryOperatorArmHeight;

    public static void Build(EngineObject home)
    {
        var handler = home.AddComponent<OperatorBackgroundHandler>().Stretch().PivotAt(x: 0, y: 1);
        var output = handler.Place("Output").AlongLeft(DimensionConsts.BinaryOperatorMiddleWidth);
        // Isn't placed, so it fills the Output strip and follows its size.
        var middle = output.Enamelled("Middle", "operatorMiddle");
        var knob = DataBackgroundTemplate.AddKnob(output);
        var leftEnd = handler.Enamelled("LeftEnd", "operatorLeft").TopLeft(width: 0, height: ArmHeight);
        // Sockets have no sprite yet, because theirs depends on the value type of the input.
        var leftSocket = handler.Enamelled("LeftSocket").TopLeft(width: SocketWidth, height: ArmHeight);
        var leftArm = handler.Enamelled("LeftArm", "operatorArm").TopLeft(width: 0, height: ArmHeight);
        // The right side mirrors the left, anchored to the other edge. Ends and arms start without
        // width on both sides.
        var rightArm = handler.Enamelled("RightArm", "operatorArm").TopRight(width: 0, height: ArmHeight);
        var rightSocket = handler.Enamelled("RightSocket").TopRight(width: SocketWidth, height: ArmHeight);
        var rightEnd = handler.Enamelled("RightEnd", "operatorRight").TopRight(width: 0, height: ArmHeight);

        handler.AllBackgroundImages = [middle, knob, leftEnd, leftSocket, leftArm, rightArm, rightSocket, rightEnd];

        handler.OperatorOutput = home.AddComponent<OperatorOutputPosition>(made => (made.OutputRect, made.OutputImage) = (output, knob));
        handler.OperatorInput = home.AddComponent<OperatorInputPosition>(made =>
        {
            (made.LeftInputRect, made.RightInputRect) = (leftSocket.RectTransform, rightSocket.RectTransform);
            // This is the picture inside the strip, whereas OutputRect above is the strip itself.
            made.MiddleRect = middle.RectTransform;
            (made.LeftMiddleStretchRect, made.RightMiddleStretchRect) = (leftArm.RectTransform, rightArm.RectTransform);
            (made.LeftEndRect, made.RightEndRect) = (leftEnd.RectTransform, rightEnd.RectTransform);
        });
    }
}
