using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class VehiclePictures
{
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Red, Car),
        ("horn", Gold, Disc(17, 50, 14).InPale() | Area("M35 46Q56 46 66 26V74Q56 54 35 54", 2) | Line("M78 50H91M77 34L87 26M77 66L87 74", 6)),
        ("engine", Blue, Car.Scale(0.8f, 96, 70) | (Disc(11, 66, 6) | Disc(13, 46, 9) | Disc(24, 24, 13)).InPale()),
        ("race-car", Red, Line("M50 9V46", 6).InPale() | Chequered | (Area("M8 74V58H30Q38 48 48 58L90 68V74", 3) | Line("M6 46H20M12 46V58", 7)) + (Disc(26, 76, 13) | Disc(70, 78, 11))),
        ("brakes", Grey, Line("M6 87H46", 7).InPale() + (Disc(40, 56, 31) - Disc(40, 56, 17) | Disc(40, 56, 9)) + (Polygon(72, 24, 23, 8, 2, 22.5f) - Line("M62 24H82", 8))),
        ("truck", Green, Vehicles.All.Named("truck")),
        ("reversing", Orange, Vehicles.All.Named("truck").Scale(0.88f, 48, 130) | Arrow(72, 15, 34, 15, 8, 12)),
        ("siren", Navy, Car.Move(0, 12) | Box(39, 22, 16, 11, 4) | Line("M47 6V13M26 13L32 19M68 13L62 19", 6).InPale()),
        ("train", Brown, Things.Train.Move(2, 4) | (Disc(26, 16, 7) | Disc(40, 10, 7) | Disc(55, 9, 6)).InPale()),
        ("helicopter", Teal, Area("M40 42Q46 32 60 32C80 32 88 46 88 56Q88 66 76 66H54Q42 66 38 52L10 48V32L18 42", 2) - Area("M64 40Q76 42 79 52H64", 1) | Line("M58 30V20M44 80H80L86 76M54 68V80M72 68V80", 6) | Line("M26 17H90", 7).InPale()),
        ("rocket", Purple, Vehicles.All.Named("rocket")),
    ];

    private static Figure Car => Vehicles.All.Named("car");

    private static Figure Chequered => Box(55, 7, 36, 27, 1).InPale() | Signs.Union(6, square => Box(55 + 18 * (square % 2) + 9 * (square / 2 % 2), 7 + 9 * (square / 2), 9, 9, 0.5f));
}
