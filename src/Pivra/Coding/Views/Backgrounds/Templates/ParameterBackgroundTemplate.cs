/*
 * Builds the slot of one parameter: a filler, a socket and, at the middle of the socket's lower
 * edge, the point to attach to. The two public methods differ only in the filler's sprite.
 */
using System.Numerics;

namespace Programming;

/// <summary>The slots of parameters.</summary>
internal static class ParameterBackgroundTemplate
{
    private const float SocketWidth = 56;

    public static void BuildForInstruction(EngineObject home) => Build(home, "instructionMiddle");

    public static void BuildForData(EngineObject home) => Build(home, "reporterMiddle");

    private static void Build(EngineObject home, string filler) => home.AddComponent<InstructionParameterBackgroundHandler>(handler =>
    {
        // The slot and its gap start without width at x = 0. Only the socket has one, 56, so it
        // sticks out of the slot until that is resized.
        handler.AsColumn(0, 0);
        handler.LeftStretchImage = home.Transform.AddPiece("Gap", filler).AsColumn(0, 0);
        handler.ParameterImage = home.Transform.AddPiece("Socket").AsColumn(0, SocketWidth);
        handler.ParameterRect = handler.ParameterImage.RectTransform;
        handler.AttachPoint = handler.ParameterRect.AddPlace("AttachPoint").AsPoint(new Vector2(0.5f, 0));
    });
}
