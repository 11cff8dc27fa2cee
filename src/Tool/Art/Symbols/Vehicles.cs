/*
 * Lists vehicles and a robot by name, drawn in side view, from above or from the front. The train
 * comes from Things, which also serves the picture of a device, so a change there shows in both.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

internal static class Vehicles
{
    /// <summary>
    /// Windows are cut before the wheels are added, so they can't bite into them. The brackets
    /// round the tractor's big wheel confine the hub's hole to that wheel. The plane mirrors itself
    /// about 48: a point at 88 has its partner at 8, so both sides must change together.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("car", Area("M8 66V50L22 46L32 28H62L74 46L88 52V66", 4) - Area("M36 36H46V45H31", 1.5f) - Area("M54 36H60L66 45H54", 1.5f) + (Disc(26, 68, 11) | Disc(70, 68, 11))),
        ("truck", Box(6, 26, 50, 42, 5) | Area("M62 38H76L90 54V68H62", 4) + (Disc(24, 70, 11) | Disc(74, 70, 11))),
        ("train", Things.Train),
        ("tractor", Area("M40 58V16H66V44H88V64H48", 4) - Box(48, 24, 11, 16, 2) + (Disc(26, 62, 22) - Disc(26, 62, 8)) + Disc(78, 72, 12)),
        ("boat", Area("M8 64H88L76 84H20", 4) | Area("M44 10V54H14", 3) | Area("M54 22V54H78", 3).InPale()),
        ("plane", Area("M48 6Q56 12 56 26V36L88 58V68L56 58V74L68 84V90L48 84L28 90V84L40 74V58L8 68V58L40 36V26Q40 12 48 6", 1)),
        ("rocket", Area("M48 6C66 20 68 42 64 62H32C28 42 30 20 48 6", 3) - Disc(48, 34, 8) | Area("M28 44L14 62V74L30 66M68 44L66 66L82 74V62", 2).InPale() | Line("M40 74V80M56 74V80M48 74V88", 7)),
        ("robot", Box(16, 28, 64, 50, 12) - Disc(34, 48, 7) - Disc(62, 48, 7) - Line("M36 65H60", 6) | Line("M48 26V14M8 46V60M88 46V60", 7) | Disc(48, 11, 6)),
    ];
}
