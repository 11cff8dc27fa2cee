using static Tool.Art.Pen;

namespace Tool.Art.Tiles;

/// <summary>What joins blocks. A socket is a little larger than what goes in, so that a thin gap shows between blocks.</summary>
internal static class Joints
{
    private const float Play = 1.5f;

    /// <summary>What a value looks like where it plugs in, so that a child sees what fits: its end lies on the block's upper edge.</summary>
    public static (string Kind, string Slot, Figure Plug)[] Plugs { get; } =
    [
        ("Num", "valueInput", Box(-14, -12, 28, 40, 14)),
        ("Bool", "boolInput", Area("M-15 30V2L0 -9L15 2V30")),
        ("Obj", "objInput", Box(-16, -11, 32, 40, 3)),
    ];

    /// <summary>Sticks out at the right edge of a block, on the line along which a program runs.</summary>
    public static Figure Knob(float edge, float line) => Box(edge - 14, line - 20, 24.5f, 40, 7);

    /// <summary>Takes the knob of the block before.</summary>
    public static Figure Socket(float edge, float line) => Box(edge - 24, line - 20 - Play, 34, 40 + 2 * Play, 8);

    /// <summary>Takes the plug of a value.</summary>
    public static Figure SocketFor(Figure plug, float x, float edge) => plug.Grow(Play).Move(x, edge);
}
