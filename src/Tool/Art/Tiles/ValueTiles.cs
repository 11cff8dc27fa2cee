/*
 * Describes the tiles for value blocks. A whole body is drawn once as a figure, and each Tile
 * names the stretch between left and right that is cut from it, so neighbouring parts share their
 * edges. Plugs supplies the shapes: sockets are cut into lower edges, and knobs stick out above.
 * Operators come in a wide form and in a narrower one for the palette, each a flat arm with a
 * deeper middle.
 */
using static Tool.Art.Pen;
using static Tool.Art.Tiles.Joints;

namespace Tool.Art.Tiles;

/// <summary>The bodies of blocks that give a value. They hang below the block that takes it.</summary>
internal static class ValueTiles
{
    /// <summary>
    /// Also the line on which sockets are centred in height: a round plug rises 12 above it, and
    /// 1.5 more for play, so its socket starts at 73.5.
    /// </summary>
    private const int Height = 87;
    private const int ArmHeight = 31;
    private const int OperatorHeight = 85;

    /// <summary>
    /// Parts with a socket are centred on it: 72 lies midway between 44 and 100, and 70 between 42
    /// and 98. Take(2) relies on the order of Plugs and gives palette parts to numbers and truth
    /// values only.
    /// </summary>
    public static IEnumerable<Tile> All =>
    [
        new("reporterLeft", Reporter, 0, 28, Height, "27 30 0 41"),
        new("reporterMiddle", Reporter, 60, 68, Height, "0 30 0 41"),
        new("reporterRight", Reporter, 116, 144, Height, "0 30 27 41"),
        .. Plugs.Select(plug => new Tile("reporter_" + plug.Slot, Reporter - SocketFor(plug.Plug, 72, Height), 44, 100, Height, "0 30 0 41")),
        .. Plugs.Select(plug => new Tile("reporter_snapKnob_" + plug.Kind, plug.Plug.Move(24, 13), 0, 48, 15)),
        new("operatorLeft", Operator, 0, 28, ArmHeight, "27 0 0 0"),
        new("operatorMiddle", Operator, 140, 196, OperatorHeight),
        new("operatorArm", Operator, 60, 68, ArmHeight),
        new("operatorRight", Operator, 308, 336, ArmHeight, "0 0 27 0"),
        .. Plugs.Select(plug => new Tile("binaryOperator_input" + plug.Kind, Operator - SocketFor(plug.Plug, 70, ArmHeight), 42, 98, ArmHeight)),
        .. Plugs.Take(2).SelectMany(InPalette),
    ];

    private static Figure Reporter => Box(1, 1, 142, 84, 24);

    /// <summary>Operators in the palette are narrower, and show where values go by white plates.</summary>
    private static IEnumerable<Tile> InPalette((string Kind, string Slot, Figure Plug) plug)
    {
        // Only the file names differ: "Num" becomes "Value", as in operatorPaletteValueLeft, while
        // "Bool" stays as it is.
        var kind = plug.Kind == "Num" ? "Value" : plug.Kind;
        // The three parts meet at 97 and 153 and together cover the full 249. The middle one
        // carries the plug at 125, its own centre, and has room above for it. The plates are 92
        // wide, a little less than the arms of 97 and 96.
        return
        [
            new($"operatorPalette{kind}Left", PaletteOperator - SocketFor(plug.Plug, 48, ArmHeight), 0, 97, ArmHeight),
            new($"operatorPalette{kind}Right", PaletteOperator - SocketFor(plug.Plug, 201, ArmHeight), 153, 249, ArmHeight),
            new($"operatorPalette{kind}Mid", PaletteOperator | (plug.Plug.Move(125, 1) & Box(0, -20, 249, 40, 0.1f)), 97, 153, OperatorHeight) { Above = 13 },
            InputTiles.Plate($"operatorPaletteInput{kind}Left", plug.Plug, 92, 28, 10),
            InputTiles.Plate($"operatorPaletteInput{kind}Right", plug.Plug, 92, 10, 28),
        ];
    }

    /// <summary>
    /// The deep middle runs from 98 to 152, within the part from 97 to 153. If it grew past that,
    /// the side parts, which are only as high as the arm, would cut it off.
    /// </summary>
    private static Figure PaletteOperator => Box(1, 1, 247, 29, 14) | Box(98, 1, 54, 83, 14);

    private static Figure Operator => Box(1, 1, 334, 29, 14) | Box(141, 1, 54, 83, 14);
}
