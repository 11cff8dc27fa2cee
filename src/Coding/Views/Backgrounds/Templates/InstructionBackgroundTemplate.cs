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
        var rest = handler.Place("Rest").Stretch(left: DimensionConsts.TriggerWithParameterPadding);
        FillIn(handler, rest, "startLeft", "instructionRight");
        handler.LeftImage!.AlongLeft(StartWidth, left: LeftWidth - StartWidth);
    }

    /// <summary>Adds the parts that all instructions have.</summary>
    public static void FillIn(InstructionBackgroundHandler handler, Component parts, string left, string right)
    {
        handler.Stretch().PivotAt(x: 0, y: 1);
        handler.LeftImage = parts.Enamelled("Left", left).AlongLeft(LeftWidth);
        handler.RightStretchImage = parts.Enamelled("Right", right).Stretch(left: LeftWidth);
        handler.ParameterOrigin = parts.Place("Parameters").AlongLeft(width: 0, left: ParameterOrigin);
        handler.AllBackgroundImages = [handler.LeftImage, handler.RightStretchImage];
    }
}
