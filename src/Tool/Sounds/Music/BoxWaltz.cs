using static Tool.Sounds.Music.Instrument;

namespace Tool.Sounds.Music;

/// <summary>The model menu's: a waltz on tiptoe in F major, with a flute in its middle and a breath before it begins again.</summary>
internal static class BoxWaltz
{
    private const string Question = """
        C5 . F5 . A5 .  | A5 . . G5 F5 . | G5 . D5 . Bb4 . | C5 . . . . . |
        Bb4 . D5 . G5 . | G5 . . F5 E5 . | F5 . C5 . A4 .  | C5 . . . - - |
        """;

    private const string QuestionChords = "F | F | Gm | C7 | Gm | C7 | F | C7 |";

    private const string Answer = """
        C5 . F5 . A5 . | C6 . . Bb5 A5 . | Bb5 . F5 . D5 . | Db5 . . . F5 . |
        C5 . F5 . A5 . | G5 . . F5 E5 .  | F5 . . . . .    | - - - - - - |
        """;

    private const string SecondVoice = """
        A4 . . . . . | Eb4 . . . . . | D4 . . . F4 . | Bb4 . . . . . |
        A4 . . . . . | Bb4 . . . G4 . | A4 . . . . . | . . - - - - |
        """;

    private const string AnswerChords = "F | F7 | Bb | Bbm | F | C7 | F | F |";

    private const string Middle = """
        A5 . . . F5 .  | E5 . . . C5 . | D5 . F5 . Bb5 . | A5 . . . . - |
        Bb5 . . . G5 . | F5 . . . D5 . | D5 . F5 . G5 .  | E5 . . . - - |
        """;

    private const string MiddleChords = "Dm | Am | Bb | F | Gm | Dm | G7 | C7 |";

    private const string Breath = """
        - - D6 . F6 . | C6 . . . . . | - - Bb5 . D6 . | A5 . . . . . |
        - - F5 . Bb5 . | A5 . . . F5 . | G5 . . . . . | - - - - - - |
        """;

    private const string BreathChords = "Bb | F | Gm | F | Bb | F | C | C7 |";

    public static Piece Piece => new(BeatsPerMinute: 108, BeatsPerBar: 3, Swing: 0.05,
        Tiptoe("F | C7 |"),
        [new(Vibraphone, Question), .. Tiptoe(QuestionChords)],
        [new(Vibraphone, Answer), .. Tiptoe(AnswerChords)],
        [new(Flute, Middle, -1, 0.2), .. Ripples(MiddleChords)],
        [new(Vibraphone, Answer), new(Clarinet, SecondVoice, -8, 0.3), .. Tiptoe(AnswerChords)],
        [new(Celesta, Breath, -3, 0.3), .. Ripples(BreathChords)]);

    private static Line[] Tiptoe(string chords) =>
    [
        new(Pizzicato, Chords.Played(chords, "- - 1+2+3 - 2+3 -"), -8, -0.4),
        new(Bass, Chords.Played(chords, "R . . - - -"), -10),
    ];

    private static Line[] Ripples(string chords) =>
    [
        new(Harp, Chords.Played(chords, "R 1 2 3 4 2"), -5, -0.4),
        new(Bass, Chords.Played(chords, "R . . . . -"), -12),
    ];
}
