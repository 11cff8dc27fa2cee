/*
 * Builds the stickers of things as stacks of coloured layers, which Sticker.Of shrinks and rims
 * and Sticker.All lists after the creatures. Later layers cover earlier ones, so their order is
 * part of each drawing: the rocket's flames come before its hull, and the clouds come last to hide
 * the rainbow's ends. Shapes that serve several layers are properties below the list, which keeps
 * their copies aligned.
 */
using static Tool.Art.Pen;
using static Tool.Art.Stickers.Sticker;

namespace Tool.Art.Stickers;

internal static class ThingStickers
{
    /// <summary>
    /// Built anew on every read. The rainbow's arcs are 8.5 apart but 9 wide, so they overlap by
    /// 0.5 and leave no gap. The rocket is drawn upright, and each layer is turned by the same 40
    /// degrees; one that was not would come loose from the rest.
    /// </summary>
    public static Collage[] All =>
    [
        Of("Bolt", (Orange, Bolt.Move(4, 2)), (Yellow, Bolt)),
        Of("Crown",
            (Yellow, Area("M16 78L9 28L32 48L48 18L64 48L87 28L80 78", 3) | Both(Disc(9, 26, 6)) | Disc(48, 15, 7)), (Orange, Box(13, 70, 70, 14, 5)),
            (Red, Polygon(48, 54, 10, 4, 2)), (Teal, Both(Disc(27, 60, 4.5f)))),
        Of("Heart",
            (Red, Area("M48 86C20 66 7 52 7 34C7 10 40 6 48 30C56 6 89 10 89 34C89 52 76 66 48 86", 2)), (Pink, Line("M17 33Q18 23 28 22", 5)), (Dark, Eyes(46, 14) | Smile(57))),
        Of("IceCream",
            (Orange, Area("M29 52H67L48 92", 2)), (Brown, Line("M38 60L55 74M58 60L42 74", 2.2f)), (Teal, Disc(34, 44, 16)), (Brown, Disc(62, 44, 16)), (Pink, Disc(48, 28, 17)),
            (Red, Disc(50, 9, 6)), (White, Line("M40 24L43 21M52 31L56 33M28 46L30 49M64 47L68 45", 2.8f))),
        Of("Planet",
            (Yellow, Orbit), (Purple, Disc(48, 48, 30)), (Pink, Disc(38, 33, 6) | Disc(59, 37, 4) | Disc(56, 69, 3.5f)), (Yellow, Orbit & Box(-10, 48, 116, 50, 1).Turn(-22))),
        Of("Rainbow",
            (Red, Arc(48, 66, 39, -90, 90, 9)), (Yellow, Arc(48, 66, 30.5f, -90, 90, 9)), (Green, Arc(48, 66, 22, -90, 90, 9)), (Blue, Arc(48, 66, 13.5f, -90, 90, 9)),
            (Sky, Both(Disc(11, 72, 9) | Disc(22, 67, 11) | Disc(33, 73, 8) | Box(10, 70, 24, 11, 2)))),
        Of("Rocket",
            (Orange, Area("M38 74H58Q58 92 48 102Q38 92 38 74", 1).Turn(40)), (Yellow, Area("M43 74H53Q53 86 48 91Q43 86 43 74", 1).Turn(40)),
            (Red, Both(Area("M34 50Q18 60 20 80L36 70", 2)).Turn(40)), ("#dde5ec", Hull.Turn(40)), (Red, (Hull & Box(0, -20, 96, 36, 1)).Turn(40)),
            (Blue, Disc(48, 37, 11).Turn(40)), (Sky, Disc(48, 37, 6.5f).Turn(40))),
        Of("Star", (Yellow, KitSigns.Draw(Cardboard.Sign.Star).Scale(1.04f)), (Orange, Both(Disc(31, 58, 4.5f))), (Dark, Eyes(48, 11, 4.5f) | Smile(58, 7))),
        Of("Sun",
            (Orange, Signs.Union(10, ray => Area("M41 22L48 5L55 22", 2).Turn(36 * ray))), (Yellow, Disc(48, 48, 29)),
            (Dark, Both(Area("M27 39H45V45C45 53 27 53 27 45", 1.5f)) | Line("M22 40H74", 3) | Smile(60, 9))),

        // These three belong to the creative canvas's templates: the steering vehicle, the walker and the gate.
        Of("TemplateIcon01",
            (Grey, Line("M78 30V48", 5)), (Red, Line("M68 26L90 22", 8) | Box(38, 34, 36, 30, 8)), (Blue, Area("M5 66Q14 52 38 52H84V68H5", 2)), (White, Disc(50, 45, 7.5f)),
            (Dark, Eye(48.5f, 45, 4) | Disc(72, 66, 18) | Disc(25, 71, 13)), (Yellow, Disc(72, 66, 8) | Disc(25, 71, 5.5f))),
        Of("TemplateIcon02",
            (Orange, Line("M38 60V84H27M58 60L63 78L74 75", 8)), (Teal, Both(Area("M28 42H9Q12 58 28 58", 1.5f))), (Yellow, Both(Area("M28 30Q10 30 4 44H28", 1.5f)) | Box(28, 15, 40, 50, 12)),
            (Red, Box(26, 26, 44, 30, 8) | Line("M48 7V15", 8)), (White, Both(Disc(38, 40, 8))), (Dark, Eyes(40, 9.5f, 4))),
        Of("TemplateIcon03",
            ("#dde5ec", Boom), (Red, Boom & Line("M54 44L68 56M68 28L82 40M80 13L94 25", 8)), (Red, Box(9, 42, 32, 42, 4)), (Blue, Area("M5 42L25 20L45 42", 2)), (White, Disc(25, 56, 8)),
            (Dark, Eye(26, 56, 4)), (Yellow, Box(42, 60, 14, 24, 5)), (Green, Line("M7 85H89", 8))),
    ];

    /// <summary>
    /// The orange copy, moved by 4 and 2, lies beneath the yellow one and shows as its edge.
    /// </summary>
    private static Figure Bolt => Area("M58 6L18 54H42L34 88L76 38H50", 3);

    /// <summary>
    /// The lower half is drawn again over the planet, cut out by a box with the same turn, so the
    /// ring passes both behind and in front. The inner oval sits 2 higher: before the turn the band
    /// is 6 thick at the top and 10 at the bottom.
    /// </summary>
    private static Figure Orbit => (Oval(48, 48, 48, 17) - Oval(48, 46, 38, 9)).Turn(-22);

    /// <summary>
    /// Drawn whole, then once more in red where a box keeps only what lies above y = 16: the nose.
    /// The cut comes before the turn, so the box can stay upright.
    /// </summary>
    private static Figure Hull => Area("M48 -6C68 12 68 48 60 74H36C28 48 28 12 48 -6", 1);

    /// <summary>
    /// Both the pale bar and the mask that trims the red stripes to its width.
    /// </summary>
    private static Figure Boom => Line("M49 64L86 19", 9);
}
