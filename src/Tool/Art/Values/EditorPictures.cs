/*
 * Builds named drawings in three groups that differ in how they get their colour. The two
 * plus-and-minus entries keep the ink that a Picture starts with, while OnSwitch and InPickers
 * yield uncoloured entries that All copies with SwitchInk or Ink. All is computed on each read, so
 * a caller that needs the list twice builds it twice.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Values;

/// <summary>What the editors of values show: on the switch between them, on the number pad, and in pickers.</summary>
internal static class EditorPictures
{
    private const string Ink = "#505050";
    private const string SwitchInk = "#4a3524";

    /// <summary>What blocks write as text, and pickers need a picture of.</summary>
    private static readonly string[] Texts = ["A", "B", "C", "D", "E", "F", "AB", "CD", "X", "Y", "Z", "01", "02", "03", "04"];

    public static IEnumerable<Picture> All =>
    [
        new("btnPlusMinusToggle", PlusMinus),
        new("btnPlusMinusTogglePressed", PlusMinus.Grow(1.5f)),
        .. OnSwitch.Select(picture => picture with { Ink = SwitchInk }),
        .. InPickers.Select(picture => picture with { Ink = Ink }),
    ];

    private static IEnumerable<Picture> OnSwitch =>
    [
        new("icnEditorPad", Word("123", 48, 48, 38)),
        new("icnEditorSlider", Slider),
        new("icnEditorLever", Slider.Turn(-90)),
        new("icnEditorDial", Ring(48, 48, 33, 8) | (Disc(48, 48, 23) & Box(48, 10, 40, 38, 0.1f)) | Disc(48, 48, 7)),
    ];

    /// <summary>
    /// The names of the text pictures come from Texts, so "AB" becomes icnText-AB. A text of two
    /// characters gets 44 as its last measure where a single one gets 52.
    /// </summary>
    private static IEnumerable<Picture> InPickers =>
    [
        .. Texts.Select(text => new Picture("icnText-" + text, Word(text, 48, 48, text.Length > 1 ? 44 : 52))),
        new("icnBlockType-Instruction", (Box(8, 16, 70, 64, 11) | Box(70, 36, 21, 24, 7)) - Box(0, 35, 21, 26, 7) - Arrow(32, 48, 50, 48, 9, 13)),
        new("icnBlockType-Trigger", (Disc(37, 48, 32) | Box(37, 16, 41, 64, 11) | Box(37, 16, 20, 64, 0.1f) | Box(70, 36, 21, 24, 7)) - Area("M34 35L58 48L34 61")),
        new("icnBlockType-Reporter", (Box(6, 30, 84, 50, 14) | Disc(48, 29, 15)) - Word("123", 48, 56, 25)),
    ];

    /// <summary>
    /// One path with three strokes: the upright from y 17 to 55 and the bar at y 36 cross as the
    /// plus, and the bar at y 76 is the minus.
    /// </summary>
    private static Figure PlusMinus => Line("M48 17V55M29 36H67M29 76H67", 11);

    /// <summary>
    /// Turned by -90 it also serves as the lever, so a change here alters both pictures.
    /// </summary>
    private static Figure Slider => Line("M10 48H86", 11) + Disc(58, 48, 18);
}
