using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

/// <summary>Variables are open boxes: a thing goes in or comes out.</summary>
internal static class DataIcons
{
    public static IEnumerable<Picture> All =>
    [
        new("GlobalVariableStore", Crate | In),
        new("LocalVariableStore", Own + (Crate | In).Scale(0.6f, 48, 80)),
        new("VariableScope", Fence.InPale() + Crate.Scale(0.74f).Move(0, 13)),
        new("SendValueOutOfZIB", Frame + Arrow(44, 52, 76, 20, 10, 15)),
        new("SetExecutionEnvironmentValue", World.Move(-8, 8).Scale(0.9f) + Arrow(88, 8, 64, 32, 9, 14)),
        new("SetBlockColor", Box(8, 40, 60, 46, 10).InPale() + (Line("M84 10L60 40", 9) | Area("M62 34L72 44Q62 66 38 64Q48 56 50 44Q54 34 62 34", 2))),
        new("TimerPreset", Stopwatch + Play(49, 54, 1)),
        new("TimerStop", Stopwatch + Box(36, 42, 24, 24, 4)),
        Picture.OfValue("GlobalVariableFetch", Crate | Out),
        Picture.OfValue("LocalVariableFetch", Own + (Crate | Out).Scale(0.6f, 48, 80)),
        Picture.OfValue("ReportValueFromOutsideZIB", Frame + Arrow(86, 10, 56, 40, 10, 15)),
        Picture.OfValue("GetExecutionEnvironmentValue", World.Move(-8, 8).Scale(0.9f) + Arrow(64, 32, 78, 18, 9, 14)),
        Picture.OfValue("TimerRead", Stopwatch | Line("M48 54L60 42", 8)),
    ];

    private static Figure In => Arrow(48, 6, 48, 22, 10, 14);

    private static Figure Out => Arrow(48, 40, 48, 22, 10, 14);

    private static Figure Own => Line("M10 46L48 10L86 46M20 46V86H76V46", 8).InPale();

    /// <summary>What happens to a variable within it stays there.</summary>
    private static Figure Fence => Union(4, picket => Area("M6 76V18L12 8L18 18V76", 2).Move(24 * picket, 0)) | Line("M10 34H86", 8);

    private static Figure Frame => Line("M50 12H22Q12 12 12 22V74Q12 84 22 84H74Q84 84 84 74V50", 9);

    private static Figure World => Disc(48, 48, 36) - Line("M8 48H88M48 12C30 30 30 66 48 84C66 66 66 30 48 12", 5);
}
