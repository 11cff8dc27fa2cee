/*
 * Builds a looping piece from strings of notes and chords. Reading Piece puts five sections
 * together: two bars of accompaniment, then four times eight bars with melodies over it. Band
 * turns a chord string into a guitar and a bass line, which a section spreads behind its melodies.
 * Nothing sounds here yet; Piece.Render checks the bars and has the lines played.
 */
using static Tool.Sounds.Music.Instrument;

namespace Tool.Sounds.Music;

/// <summary>The lobby's: a stroll in C major. The marimba asks and answers, a clarinet wanders off, and both come home together.</summary>
internal static class MorningTune
{
    /// <summary>
    /// Has six bars, so that Question and Answer can add two of their own and reach the eight of
    /// their chords.
    /// </summary>
    private const string Opening = """
        G4 . C5 D5 E5 . G5 . | G5 . E5 . B4 . . . | A4 . C5 D5 F5 . A5 . | G5 . E5 . C5 . . . |
        A5 . . G5 F5 . A5 .  | G5 . . E5 C5 . E5 . |
        """;

    private const string Question = Opening + "F5 . E5 . D5 . C5 . | D5 . . . - - - - |";
    private const string Answer = Opening + "F5 . A4 . B4 . D5 . | C5 . . . - - - - |";
    private const string QuestionChords = "C | Em | F | C | F | C | Dm | G |";
    private const string AnswerChords = "C | Em | F | C | F | C | Dm G7 | C |";

    private const string Middle = """
        E4 . A4 . C5 . . B4 | B4 . . . G4 . . .  | F4 . A4 . C5 . . D5  | C5 . . . G4 . . . |
        F4 . A4 . D5 . . E5 | E5 . . . C5 . A4 . | F#4 . A4 . D5 . C5 . | B4 . . . . . - - |
        """;

    /// <summary>
    /// The runs fall where Middle holds a note or rests, in bars 2, 4 and 8. The silent bars must
    /// stay, since the lines of a section need equally many.
    /// </summary>
    private const string MiddleEchoes = """
        - - - - - - - - | - - - - - B5 G5 E5 | - - - - - - - - | - - - - - G5 E5 C5 |
        - - - - - - - - | - - - - - - - -    | - - - - - - - - | - - G5 F5 D5 . B4 . |
        """;

    private const string MiddleChords = "Am | Em | F | C | Dm | Am | D7 | G7 |";

    private const string SecondVoice = """
        E4 . . . . . . .  | G4 . . . . . - -  | F4 . . . A4 . . . | G4 . . . . . - - |
        C5 . . . A4 . . . | G4 . . . E4 . . . | D4 . . . F4 . . . | E4 . . . . . - - |
        """;

    private const string Twinkles = """
        - - - - - - - - | - - - - - - E6 G6 | - - - - - - - - | - - - - - - G6 E6 |
        - - - - - - - - | - - - - - - - -   | - - - - - - - - | - - E6 G6 C6 . . . |
        """;

    /// <summary>
    /// 82 is a key's number, struck on steps 2, 3 and 6 of a bar, counted from 0. The copy made by
    /// with leaves the Touch of Drums alone.
    /// </summary>
    private static readonly Line Shaker = new(Drums with { Touch = 50 }, string.Concat(Enumerable.Repeat("- - 82 82 - - 82 - |", 8)), -24, 0.5);

    /// <summary>
    /// A step takes 30 / 96 = 0.3125 s and a bar of eight steps 2.5 s, so the 34 bars last 85 s.
    /// Swing delays the odd steps by 0.16 × 0.3125 = 0.05 s.
    /// </summary>
    public static Piece Piece => new(BeatsPerMinute: 96, BeatsPerBar: 4, Swing: 0.16,
        Band("C | G7 |"),
        [new(Marimba, Question), .. Band(QuestionChords)],
        [new(Marimba, Answer), new(Glockenspiel, Twinkles, -11, 0.4), Shaker, .. Band(AnswerChords)],
        [new(Clarinet, Middle, -1, 0.2), new(Marimba, MiddleEchoes, -6, -0.2), .. Band(MiddleChords)],
        [new(Marimba, Answer), new(Clarinet, SecondVoice, -8, 0.3), new(Glockenspiel, Twinkles, -11, 0.4), Shaker, .. Band(AnswerChords)]);

    private static Line[] Band(string chords) =>
    [
        new(NylonGuitar, Chords.Played(chords, "R 1 2+3 . F 1 2+3 1"), -6, -0.4),
        new(Bass, Chords.Played(chords, "R . . - F . . -"), -11),
    ];
}
