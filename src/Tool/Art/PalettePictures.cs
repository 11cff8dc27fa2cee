/*
 * Gathers the drawings for the palette: tiles for the tab and the line, a picture for each tab's
 * sign, and round badges for the delete and upgrade buttons. Signs are reused from KitSigns,
 * Things and the block icons, so they change along with those. Tiles, pictures and badges go out
 * in one list as IDrawing. Badge writes its own SVG: a painted disc with the sign on it and, for
 * the confirming form, a question mark.
 */
using Tool.Art.Icons;
using Tool.Art.Tiles;
using static Tool.Art.Pen;

namespace Tool.Art;

/// <summary>The palette's tabs and line, and what its buttons and the blocks that can be opened show.</summary>
internal static class PalettePictures
{
    /// <summary>
    /// Tab pictures are named "paletteTab" plus the colour set, such as "paletteTabMath", beside
    /// the tile that is plain "paletteTab". Each badge comes in three forms, where the disabled one
    /// changes only the paint and the confirming one only IsQuestion.
    /// </summary>
    public static IEnumerable<IDrawing> All =>
    [
        // The tab has no lower edge: it runs into the line.
        new Tile("paletteTab", Box(0, 0, 64, 200, 22), 0, 64, 104, "26 8 26 41"),
        new Tile("paletteLine", Box(-20, 0, 56, 18, 0.1f), 0, 16, 18, "4 0 4 0") { Falloff = 6 },
        .. Tabs.Select(tab => new Picture("paletteTab" + tab.ColorSet, tab.Figure)),
        new Picture("paletteNewBlock", Line("M48 16V80M16 48H80", 18)),
        new Picture("paletteNewSound", Things.Microphone.Scale(0.94f, 0, 48).Move(-10, 0) + Line("M76 56V84M62 70H90", 10)),
        new Badge("paletteDelete", "#c2473a", KitSigns.Draw(Cardboard.Sign.Bin)),
        new Badge("paletteDeleteDisabled", Pale, KitSigns.Draw(Cardboard.Sign.Bin)),
        new Badge("paletteDeleteConfirm", "#c2473a", KitSigns.Draw(Cardboard.Sign.Bin)) { IsQuestion = true },
        new Badge("paletteUpgrade", "#3f72a8", KitSigns.Draw(Cardboard.Sign.Book)),
        new Badge("paletteUpgradeDisabled", Pale, KitSigns.Draw(Cardboard.Sign.Book)),
        new Badge("paletteUpgradeConfirm", "#3f72a8", KitSigns.Draw(Cardboard.Sign.Book)) { IsQuestion = true },
        new Picture("modelBlockIndicator", Pencil),
        new Picture("modelBlockLTriggerIndicator", Pencil.Move(40, 0), 176),
    ];

    /// <summary>
    /// Paint for disabled badges. It goes into the SVG text unchanged, so it must be a colour that
    /// SVG understands.
    /// </summary>
    private const string Pale = "#c9ad84";

    /// <summary>By colour set.</summary>
    private static (string ColorSet, Figure Figure)[] Tabs =>
    [
        ("FlowControl", IconOf(FlowIcons.All, "Start")),
        ("Hardware", Things.SteeringWheel),
        ("AdvHardware", KitSigns.Draw(Cardboard.Sign.Gear)),
        ("Sensor", Signs.Eye(48, 48).Scale(2.3f)),
        ("AdvSensor", Disc(48, 23, 17) | Line("M48 30V64", 11) | Box(12, 64, 72, 24, 9)),
        ("Sound", Things.Speaker | Things.SoundWaves),
        ("UserSound", Things.Microphone),
        ("Variable", IconOf(DataIcons.All, "GlobalVariableStore")),
        ("Math", Line("M26 12V40M12 26H40M58 26H86M15 59L37 81M37 59L15 81M58 61H86M58 79H86", 10)),
        ("CompositeBlock", Things.Hub),
        ("CompositeBlock2", Block - Disc(35, 32, 9) - Disc(59, 64, 9)),
        ("CompositeBlock3", Block - Disc(29, 29, 8) - Disc(46, 48, 8) - Disc(63, 67, 8)),
        ("CompositeBlock4", Block - Disc(33, 32, 8) - Disc(60, 32, 8) - Disc(33, 64, 8) - Disc(60, 64, 8)),
        ("SoftDevice", Box(4, 15, 88, 66, 12) - Box(13, 24, 62, 48, 4) - Disc(83, 48, 4) | Disc(44, 48, 14)),
        ("CompositeBlockPaletteTab", Block - Pencil.Scale(0.58f).Move(-1, 0)),
        ("Undefined", Block),
    ];

    /// <summary>
    /// Moved by 40 for the picture that is 176 wide, its middle goes from 48 to 88, which is half
    /// that width.
    /// </summary>
    private static Figure Pencil => KitSigns.Draw(Cardboard.Sign.Pencil);

    /// <summary>
    /// The notch starts outside the body at -6, so its rounded outer corners fall away and the cut
    /// is 8 deep. The knob is added after the cut and overlaps the body from 72 to 80. At 20 high
    /// against 22 it would fit the notch with 1 to spare above and below.
    /// </summary>
    private static Figure Block => Box(6, 12, 74, 72, 13) - Box(-6, 37, 20, 22, 6) | Box(72, 38, 20, 20, 6);

    /// <summary>
    /// Compares names exactly and builds the whole icon list for each call. First throws
    /// InvalidOperationException if no icon has the name, so a renamed icon shows up here rather
    /// than as an empty tab.
    /// </summary>
    private static Figure IconOf(IEnumerable<Picture> icons, string name) => icons.First(icon => icon.Name == name).Figure;

    /// <summary>A painted disc of board with a sign on it.</summary>
    private sealed record Badge(string Name, string Paint, Figure Sign) : IDrawing
    {
        /// <summary>Drawn mirrored, with a question mark at its corner: it is the back of a button that turns over.</summary>
        public bool IsQuestion { get; init; }

        /// <summary>
        /// Scaling about the middle and moving by -26 puts the mark at 22, 22, the centre of its
        /// yellow disc. The empty first line starts a new line in the SVG, since ToSvg appends this
        /// text straight after the sign's path. The enum is written as Cardboard.Sign because Sign
        /// alone means the figure in here.
        /// </summary>
        private string Question => $"""

              <circle cx="22" cy="22" r="22" fill="#f2bd45"/>
              <path fill="#4a3524" fill-rule="evenodd" d="{PathText.Write(KitSigns.Draw(Cardboard.Sign.Question).Mirror().Scale(0.34f).Move(-26, -26).Bright)}"/>
            """;

        /// <summary>
        /// Later shapes cover earlier ones, so the order is shadow, edge, board, paint, sign. The
        /// paint's radius of 37 leaves a rim of 6 on the board's 43. Moving the sign by -3 brings
        /// its middle to 48, 45, the centre of both. For a question the sign is mirrored and moved
        /// before it is scaled, so 8 and 7 become about 4.2 and 3.6, away from the mark in the
        /// corner. Only the figure's Bright part is written, and the even-odd rule keeps its holes
        /// open.
        /// </summary>
        public string ToSvg() => $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="96" height="96">
              <circle cx="48" cy="52" r="44" fill="#3a2412" fill-opacity="0.25"/>
              <circle cx="48" cy="50" r="43" fill="#a9824e"/>
              <circle cx="48" cy="45" r="43" fill="#efdab6"/>
              <circle cx="48" cy="45" r="37" fill="{Paint}"/>
              <path fill="#fff" fill-rule="evenodd" d="{PathText.Write((IsQuestion ? Sign.Mirror().Move(8, 7) : Sign).Scale(0.52f).Move(0, -3).Bright)}"/>{(IsQuestion ? Question : "")}
            </svg>

            """;
    }
}
