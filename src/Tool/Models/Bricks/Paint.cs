/*
 * Turns hex colour codes into vectors of linear light and keeps them, by field for fixed parts and
 * by name for bricks.
 */
using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>The colours of the kit, as red, green and blue in linear light.</summary>
internal static class Paint
{
    public static readonly Vector3 White = Of(0xfbf7ee);
    public static readonly Vector3 Dark = Of(0x433f54);
    public static readonly Vector3 Pupil = Of(0x2c1e18);
    public static readonly Vector3 Cable = Of(0x322e3e);

    /// <summary>
    /// White and Dark must stand above, since static fields are set in textual order.
    /// </summary>
    public static readonly IReadOnlyDictionary<string, Vector3> OfBricks = new Dictionary<string, Vector3>
    {
        ["red"] = Of(0xe8453c),
        ["orange"] = Of(0xff8f26),
        ["yellow"] = Of(0xffcd2e),
        ["green"] = Of(0x68c440),
        ["teal"] = Of(0x17b8ae),
        ["sky"] = Of(0x9bdcfa),
        ["blue"] = Of(0x2f74e0),
        ["purple"] = Of(0x9152de),
        ["pink"] = Of(0xff8db8),
        ["white"] = White,
        ["dark"] = Dark,
    };

    /// <summary>
    /// Squares each channel to undo the screen's gamma roughly: 0x8f gives 0.56, then 0.31. Bits
    /// above red must be zero, as only green and blue are masked.
    /// </summary>
    public static Vector3 Of(int rgb)
    {
        var seen = new Vector3(rgb >> 16, rgb >> 8 & 0xff, rgb & 0xff) / 255;
        return seen * seen;
    }
}
