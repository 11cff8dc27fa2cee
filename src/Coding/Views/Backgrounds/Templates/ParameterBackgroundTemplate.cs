/*
 * Builds a parameter's slot from a stretchable gap followed by a socket of fixed width. The two
 * entry points differ just in the gap's picture, which has to match the body it continues.
 */
namespace Programming;

/// <summary>The slots of parameters.</summary>
internal static class ParameterBackgroundTemplate
{
    private const float SocketWidth = 56;

    public static void BuildForInstruction(EngineObject home) => Build(home, "instructionMiddle");

    public static void BuildForData(EngineObject home) => Build(home, "reporterMiddle");

    private static void Build(EngineObject home, string filler) => home.AddComponent<InstructionParameterBackgroundHandler>(handler =>
    {
        handler.AlongLeft(width: 0);
        handler.LeftStretchImage = handler.Enamelled("Gap", filler).AlongLeft(width: 0);
        // Has no sprite yet, as the picture depends on the parameter's type.
        handler.ParameterImage = handler.Enamelled("Socket").AlongLeft(SocketWidth);
        handler.ParameterRect = handler.ParameterImage.RectTransform;
        // A child of the socket, so it moves along with it.
        handler.AttachPoint = handler.ParameterRect.Point("AttachPoint").Bottom();
    });
}
