/*
 * Gathers the pictures for three performers into lists of names with figures. Some are drawn here,
 * and others are fetched by name from the tables of sound pictures: Of takes several and keeps
 * their names, while One takes a single figure that the list can give another name. The lists are
 * rebuilt on reading, so a name that is missing from a table shows only then, as an exception.
 */
using Tool.Sounds.Pictures;
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Symbols;

/// <summary>What the cat, the guitar and the dragon do. Where a deed has its sound, it has that sound's picture.</summary>
internal static class Performances
{
    /// <summary>
    /// For "no", the head shrinks towards 4, 104 at the lower left: its middle moves from 48, 48 to
    /// about 38, 60, which frees the upper right for the cross.
    /// </summary>
    public static (string Name, Figure Figure)[] Cat =>
    [
        .. Of(CatPictures.All, "meow", "hungry", "eating", "purr", "snoring", "angry"),
        ("no", CatHead.Scale(0.78f, 4, 104) + Cross(76, 20, 1.1f, 10)),
        ("look", CatHead.Scale(0.76f, 48, 100) | Arrow(46, 14, 22, 14, 7, 10) | Arrow(50, 14, 74, 14, 7, 10)),
        ("paw", One(AnimalPictures.All, "category")),
        ("hand", Hand.With(Hourglass)),
        ("colour", Things.Palette.With(Hourglass)),
    ];

    public static (string Name, Figure Figure)[] Music =>
    [
        ("note", Things.Note),
        ("chord", One(GuitarPictures.Scale, "category")),
        ("yodel", Area("M6 86L34 44L48 64L62 50L90 86").InPale() + Things.Note.Scale(0.62f, 70, 0)),
        .. Of(GuitarPictures.Chords, "slide", "riff", "solo"),
        ("lever", Ring(20, 48, 10, 8) | Line("M32 48H56", 9) | Disc(60, 48, 11) | (ArcArrow(20, 48, 62, 90, 68) | ArcArrow(20, 48, 62, 90, 112)).InPale()),
        ("drum", One(DrumPictures.All, "snare")),
        ("lights", Area("M24 24L8 88H46", 2).InPale() | Area("M72 24L50 88H88", 2).InPale() | Area("M16 8H34L38 30H12") | Area("M62 8H80L84 30H58")),
        ("applause", One(DrumPictures.All, "clap")),
    ];

    /// <summary>
    /// The teeth of both jaws stand at 18, 38, 58 and 78. The upper tips end at 46 and the lower
    /// ones at 54, moved on to 56, so the mouth stays open by 10.
    /// </summary>
    public static (string Name, Figure Figure)[] Dragon =>
    [
        ("roar", One(AnimalPictures.All, "dragon")),
        ("doze", Line("M12 50H44L12 84H44", 10) | Line("M58 14H84L58 42H84", 8).InPale()),
        ("chomp", Area("M8 34Q48 -6 88 34L78 46L68 34L58 46L48 34L38 46L28 34L18 46", 2) | Area("M8 66L18 54L28 66L38 54L48 66L58 54L68 66L78 54L88 66Q48 104 8 66", 2).Move(0, 2)),
        .. Of(AnimalPictures.All, "wings"),
        .. Of(NaturePictures.All, "fire", "wind", "thunder"),
    ];

    private static Figure CatHead => One(CatPictures.All, "category");

    private static Figure Hand => Line("M27 52V22M42 48V12M57 48V16M70 54V30M28 74L10 54", 11) | Area("M23 48H74V66Q74 88 50 88Q23 88 23 66", 2);

    /// <summary>
    /// Fills the lower right, from 64 to 90 across and from 58 to 90 down. Both "hand" and "colour"
    /// carry it, so a change here shows in the two.
    /// </summary>
    private static Figure Hourglass => Area("M64 58H90L79 74L90 90H64L75 74", 2);

    /// <summary>
    /// Keeps the order of the names asked for, not that of the table. The query runs when the list
    /// that spreads it is built.
    /// </summary>
    private static IEnumerable<(string Name, Figure Figure)> Of((string Name, string Ink, Figure Figure)[] pictures, params string[] names) =>
        names.Select(name => (name, One(pictures, name)));

    /// <summary>
    /// Takes the first match if a name occurs twice and throws if there is none. The table's ink is
    /// dropped; only the figure goes on.
    /// </summary>
    private static Figure One((string Name, string Ink, Figure Figure)[] pictures, string name) => pictures.First(picture => picture.Name == name).Figure;
}
