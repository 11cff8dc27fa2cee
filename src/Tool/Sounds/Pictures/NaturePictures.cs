/*
 * Draws the pictures for sounds of nature, as a table of name, ink and figure. Rain and thunder
 * share a pale cloud, to which the table adds what falls from it. The tree and the cloud are
 * borrowed from the app's symbols, and the other shapes are drawn here.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class NaturePictures
{
    /// <summary>
    /// The snowflake is one arm, from the centre upwards, turned six times by 60 degrees. In the
    /// fire, the same drop is cut out and then put back in pale, so both calls must keep equal
    /// numbers.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Green, Objects.All.Named("tree")),
        ("wind", Teal, Line("M8 36H50A12 12 0 1 0 39 20M8 52H76A12 12 0 1 0 66 34", 8) | Line("M16 68H54A10 10 0 1 1 45 82", 8).InPale()),
        ("rain", Blue, Cloud.InPale() | Line("M28 68L22 84M50 68L42 89M72 68L66 84", 8)),
        ("thunder", Purple, Cloud.InPale() + Bolt(48, 63, 1.4f)),
        ("waves", Navy, Area("M6 70C24 66 22 16 58 14Q78 14 82 34C66 24 54 38 58 52Q62 68 90 70", 2) | Line("M7 85Q17 78 27 85T48 85T69 85T89 85", 7).InPale()),
        ("drop", Blue, Drop(48, 38, 1.7f) | Line("M20 74Q6 80 24 85T72 85T76 74", 6).InPale()),
        ("fire", Red, Area("M46 6C50 24 66 26 68 42Q74 38 74 30C92 56 80 89 48 89C14 89 8 56 26 34Q27 44 33 46C30 30 38 16 46 6", 2) - Drop(48, 63, 1.1f) | Drop(48, 63, 1.1f).InPale()),
        ("bubbles", Teal, Ring(36, 60, 26, 7) | Arc(36, 60, 14, 285, 345, 6).InPale() | Ring(72, 24, 15, 7) | Ring(80, 70, 8, 6).InPale() | Disc(36, 15, 7).InPale()),
        ("ice", Blue, Area("M8 62L24 30L34 38L50 8L68 38L76 34L88 62", 2) - Line("M52 22L44 38L54 48L47 66", 5) | Area("M14 72H82L62 90H30", 2).InPale()),
        ("snow", Navy, Union(6, arm => Line("M48 48V7M37 15L48 26L59 15", 6.5f).Turn(60 * arm))),
        ("storm", Grey, Line("M12 14H84M28 46H72M44 76H58", 10) | Line("M16 30H74M40 61H70M42 89H46", 9).InPale()),
    ];

    /// <summary>
    /// Raised by 16 to make room below for the drops and the bolt.
    /// </summary>
    private static Figure Cloud => Shapes.All.Named("cloud").Move(0, -16);
}
