using static Tool.Art.Pen;
using static Tool.Art.Tiles.Joints;

namespace Tool.Art.Tiles;

/// <summary>
/// The bodies of blocks that do something. Side by side, their faces are two units apart: a block of 150 shows from 5 to
/// 153, and its knob reaches to 164.
/// </summary>
internal static class InstructionTiles
{
    private const float Corner = 18;
    private const float LaneCorner = Corner + 2;
    private const float Foot = 8;
    private const int Height = 154;
    private const int LoopHeight = 174;
    private const int SwitchHeight = 324;

    public static IEnumerable<Tile> All =>
    [
        new("instructionLeft", Regular, 0, 38, Height, "37 112 0 41"),
        new("instructionMiddle", Regular, 60, 68, Height, "0 112 0 41"),
        new("instructionRight", Regular, 120, 164, Height, "0 112 43 41"),
        .. Plugs.Select(plug => new Tile("valueTrigger_" + plug.Slot, Regular - SocketFor(plug.Plug, 79, Height), 51, 107, Height, "0 112 0 41")),
        new("startLeft", Start, 0, 85, Height, "84 112 0 41"),
        new("endRight", Start.Mirror(93), 101, 186, Height, "0 112 84 41"),
        new("loopRight", Loop, 120, 164, LoopHeight, "0 112 43 41"),
        new("loopInner", Loop, 164, 364, LoopHeight, "10 112 79 41"),
        .. ForeverParts,
        new("switchLeft", Switch, 0, 38, SwitchHeight, "37 30 0 112"),
        new("switchTop", Switch, 154, 398, 170, "64 36 70 112"),
        new("switchBottom", Switch, 154, 398, 154, "64 104 70 21") { Top = 170 },
        new("switchPaletteInner", SwitchInPalette, 154, 258, 170, "60 1 43 1"),
        .. ContextFrame,
        new("laneFiller", (Box(5, 47, 60, 60, 12) - Socket(5, 77)) | Knob(65, 77), 0, 76, Height, "20 1 25 1"),
    ];

    private static Figure Regular => (Box(5, 1, 148, 152, Corner) - Socket(5, 77)) | Knob(153, 77);

    private static Figure Start => Box(5, 1, 170, 152, 74) | Box(90, 1, 85, 152, Corner) | Knob(175, 77);

    private static Figure Loop => (Box(5, 1, 348, 172, Corner) - Lane(153, 305, 19, 300)).Soften(Foot) - Socket(5, 97) - Socket(305, 97) | Knob(153, 97) | Knob(353, 97);

    private static Figure LoopForever => ((Box(5, 1, 200, 172, Corner) | Box(60, 1, 303, 172, 40)) - Lane(53, 205, 19, 300)).Soften(Foot) - Socket(5, 97) - Socket(205, 97) | Knob(53, 97);

    private static Figure Switch => (Box(5, 1, 382, 322, Corner) - Lane(197, 349, -100, 155) - Lane(197, 349, 169, 500)).Soften(6)
        - Socket(5, 77) - Socket(349, 77) - Socket(349, 247) | Knob(197, 77) | Knob(197, 247) | Knob(387, 77);

    /// <summary>
    /// Over a high lane, an arm rises from the right part to the bar: colours must end within it. What stands on the low
    /// part reaches a little into it, for its own edge doesn't lie on whole pixels.
    /// </summary>
    private static IEnumerable<Tile> ForeverParts =>
    [
        new("foreverLeft", LoopForever, 0, 64, LoopHeight, "0 112 0 41") { Falloff = 20 },
        new("foreverBar", LoopForever, 64, 205, 41, "10 0 21 0") { Falloff = 20 },
        new("foreverTop", LoopForever, 205, 264, 73, "0 0 0 0") { Below = 24, Falloff = 20 },
        new("foreverArmFoot", LoopForever, 230, 256, 70, "0 0 0 0") { Top = 42, Below = 24, Falloff = 20 },
        new("foreverArm", Box(5, 1, 229, 172, Corner), 205, 234, 50, "0 0 18 21") { Falloff = 20 },
        new("foreverRightLow", LoopForever, 205, 264, 104, "0 0 0 0") { Top = 70, Falloff = 20 },
        new("foreverRight", LoopForever, 264, 364, LoopHeight, "0 0 0 0") { Falloff = 20 },
    ];

    /// <summary>It surrounds its lane on all sides, so its upper and lower edges are parts of their own.</summary>
    private static IEnumerable<Tile> ContextFrame =>
    [
        new("contextTopLeft", Context, 154, 213, 19, "19 0 0 18") { Top = 1, Falloff = 18 },
        new("contextTop", Context, 213, 414, 19, "0 0 43 18") { Top = 1, Falloff = 18 },
        new("contextSide", Context, 154, 213, 152, "0 0 0 0") { Top = 20, Falloff = 18 },
        new("contextRight", Context, 213, 414, 152, "0 0 43 0") { Top = 20, Falloff = 18 },
        new("contextBottomLeft", Context, 154, 213, 19, "19 18 0 0") { Top = 172, Falloff = 18 },
        new("contextBottom", Context, 213, 414, 19, "0 18 43 0") { Top = 172, Falloff = 18 },
    ];

    private static Figure Context => Box(154, 1, 249, 190, Corner) | Knob(403, 97);

    private static Figure SwitchInPalette => (Box(5, 1, 242, 168, Corner) - Lane(168, 212, -100, 73) - Lane(168, 212, 97, 500)).Soften(6) | Knob(247, 77);

    private static Figure Lane(float left, float right, float top, float bottom) => Box(left, top, right - left, bottom - top, Math.Min(LaneCorner, (right - left) / 2 - 0.1f));
}
