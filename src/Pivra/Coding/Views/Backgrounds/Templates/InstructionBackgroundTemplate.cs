using System.Numerics;
using Modules.SnapSystem;

namespace Programming;

/// <summary>The bodies of plain instructions, and of those at the ends of strips.</summary>
internal static class InstructionBackgroundTemplate
{
    public const float LeftWidth = 38;

    /// <summary>From where the first parameter's slot is counted.</summary>
    public const float ParameterOrigin = 19;

    private const float StartWidth = 85;

    public static void Build(EngineObject home) =>
        FillIn(home.AddComponent<InstructionBackgroundHandler>(), home.Transform, "instructionLeft", "instructionRight");

    public static void BuildEnd(EngineObject home) =>
        FillIn(home.AddComponent<InstructionBackgroundHandler>(), home.Transform, "instructionLeft", "endRight");

    /// <summary>It is wider on the left: all but its round end stands as on any other block, in a place of its own.</summary>
    public static void BuildStart(EngineObject home)
    {
        var handler = home.AddComponent<InstructionBackgroundHandler>();
        var rest = home.Transform.AddPlace("Rest").AsStretch(left: DimensionConsts.TriggerWithParameterPadding);
        FillIn(handler, rest, "startLeft", "instructionRight");
        handler.LeftImage!.AsColumn(LeftWidth - StartWidth, StartWidth);
    }

    /// <summary>Adds the pieces that all instructions have.</summary>
    public static void FillIn(InstructionBackgroundHandler handler, Transform parts, string left, string right)
    {
        handler.RectTransform.Pivot = new Vector2(0, 1);
        handler.RectTransform.Fill();
        handler.LeftImage = parts.AddPiece("Left", left).AsColumn(0, LeftWidth);
        handler.RightStretchImage = parts.AddPiece("Right", right).AsStretch(LeftWidth);
        handler.ParameterOrigin = parts.AddPlace("Parameters").AsColumn(ParameterOrigin, 0);
        handler.AllBackgroundImages = [handler.LeftImage, handler.RightStretchImage];
    }
}
