/*
 * Draws the pictures for animal sounds, as a table of name, ink and figure. Simple animals are
 * composed within the table from path strings, discs, boxes and lines, while longer outlines stand
 * below it as properties. The bird and the frog are borrowed by name from the app's own symbols. A
 * figure has one ink, and InPale sets parts of it apart.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class AnimalPictures
{
    /// <summary>
    /// Builds the figures anew at each reading, and a borrowed name that Animals lacks makes Named
    /// throw. Plus and minus bind tighter than |, so a part joined with | stays whole after the
    /// cuts before it. The sheep's fleece is one curl turned eight times by 45 degrees about (56,
    /// 47): curl 0 lies at (56, 26) and curl 4 opposite, at (56, 68).
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Brown, Area("M48 46C62 46 66 58 74 66C82 80 68 88 48 82C28 88 14 80 22 66C30 58 34 46 48 46", 2) | Disc(15, 44, 11) | Disc(35, 22, 12) | Disc(61, 22, 12) | Disc(81, 44, 11)),
        ("dog", Brown, Dog - Disc(27, 25, 4) + Area("M39 14Q50 16 48 38Q38 36 39 14", 2).InPale()),
        ("bird", Blue, Animals.All.Named("bird")),
        ("frog", Green, Animals.All.Named("frog")),
        ("owl", Purple, Area("M18 10L34 20H62L78 10V56C78 80 62 88 48 88S18 80 18 56", 3) - Disc(34, 40, 12.5f) - Disc(62, 40, 12.5f) - Area("M43 56H53L48 66", 1.5f) | Disc(35, 41, 5.5f) | Disc(61, 41, 5.5f)),
        ("cow", Grey, Line("M30 22Q18 18 20 7M66 22Q78 18 76 7", 7).InPale() | (Box(24, 17, 48, 52, 18) | Line("M9 37L24 33M87 37L72 33", 12)) - Disc(38, 39, 5) - Disc(58, 39, 5) + (Box(18, 56, 60, 34, 17) - Disc(37, 72, 5) - Disc(59, 72, 5)).InPale()),
        ("sheep", Teal, Line("M42 70V88M68 70V88", 7) | Signs.Union(8, curl => Disc(56, 26, 13).Turn(45 * curl, 56, 47) | Disc(56, 47, 16)).InPale() + (Box(10, 24, 26, 36, 12.5f) | Line("M12 30L5 36M34 30L41 36", 7)) - Disc(18, 39, 3.2f) - Disc(28, 39, 3.2f)),
        ("duck", Orange, (Disc(34, 22, 15) | Line("M36 26V50", 16) | Area("M22 58Q22 44 42 44H64Q78 44 88 34C90 62 76 74 52 74Q22 74 22 58", 1)) - Disc(33, 19, 4) | (Area("M19 19L4 26L20 30", 2) | Line("M46 76V88H36M62 76V88H54", 6)).InPale()),
        ("bee", Gold, (Line("M46 34L38 17", 22) | Line("M62 34L70 19", 20)).InPale() + (Box(8, 38, 72, 46, 23) | Area("M78 55L91 61L78 67", 1)) - Line("M42 36V86M60 36V86", 7) - Disc(24, 57, 5)),
        ("dragon", Red, Dragon | Area("M26 56Q16 50 4 54L10 60L3 66L12 67L8 76Q20 72 26 60", 1).InPale()),
        ("wings", Navy, (Wing | Wing.Mirror()).InPale() + (Disc(48, 40, 10) | Line("M48 50V64", 15) | Area("M48 62L58 84H38", 2) | Area("M44 32L48 24L52 32", 1))),
    ];

    /// <summary>
    /// Only the outline and the tail; the table cuts out the eye and adds the pale ear.
    /// </summary>
    private static Figure Dog =>
        Area("M6 27L19 23Q22 12 35 13Q46 14 46 42H72Q80 44 80 54V84H72L68 66H42L39 84H31V42L12 40Q6 36 6 27", 2.5f) | Line("M76 46Q88 40 87 26", 7);

    /// <summary>
    /// The eye is cut out here already, unlike the dog's, so the table only has to add the pale
    /// flame.
    /// </summary>
    private static Figure Dragon =>
        Area("M20 44Q18 32 30 34L44 30Q50 22 60 22L76 6L72 26L90 20L80 38L91 46L82 54L91 66L82 70L88 88H56Q60 74 54 68L32 74L30 68L50 56L44 48L40 54L36 48L31 53L28 48", 1.5f) - Disc(57, 37, 5);

    /// <summary>
    /// The left wing alone, between x = 2 and 43. The table joins it with its mirror image, so a
    /// change here keeps both sides alike.
    /// </summary>
    private static Figure Wing => Area("M43 62C44 40 26 34 6 16Q2 34 14 42H8Q10 54 22 56H16Q20 68 32 66Q36 76 43 62", 2);
}
