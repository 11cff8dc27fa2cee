using static Tool.Sounds.Music.Instrument;

namespace Tool.Sounds.Music;

/// <summary>A lullaby in G major for celesta and harp. Strings come in where it rises, and stay for the last verse.</summary>
internal static class EveningSong
{
    private const string Opening = """
        B4 . D5 . G5 . . F#5 | F#5 . . . D5 . . . | E5 . G5 . E5 . D5 C5 | D5 . . . B4 . . . |
        C5 . E5 . A5 . . G5  | G5 . . . E5 . B4 . |
        """;

    private const string FirstVerse = Opening + "C5 . E5 . D5 . C5 . | A4 . . . . . - - |";
    private const string LastVerse = Opening + "C5 . E5 . D5 . F#5 . | G5 . . . . . - - |";
    private const string FirstChords = "G | Bm | C | G | Am | Em | C | D |";
    private const string LastChords = "G | Bm | C | G | Am | Em | C D7 | G |";

    private const string Middle = "G5 . A5 . B5 . . . | C6 . B5 . G5 . . - | A5 . G5 . E5 . C5 . | D5 . . . F#5 . - - |";
    private const string MiddleChords = "Em | C | Am | D7 |";

    public static Piece Piece => new(BeatsPerMinute: 72, BeatsPerBar: 4, Swing: 0,
        Rocking("G | D7 |"),
        [new(Celesta, FirstVerse, 0, 0.2), .. Rocking(FirstChords)],
        [new(Flute, Middle, -1, 0.2), .. Rocking(MiddleChords), Cushion(MiddleChords)],
        [new(Celesta, LastVerse, 0, 0.2), .. Rocking(LastChords), Cushion(LastChords)]);

    private static Line[] Rocking(string chords) =>
    [
        new(Harp, Chords.Played(chords, "R 1 2 3 4 3 2 1"), -4, -0.35),
        new(Bass with { Touch = 55 }, Chords.Played(chords, "R . . . . . . -"), -13),
    ];

    private static Line Cushion(string chords) => new(Strings, Chords.Played(chords, "R+1+2+3 . . . . . . ."), -11, 0.1);
}
