/*
 * Lists the badges of two apps, with their texts in English and German, and draws each as an SVG
 * rosette. An entry holds the action and count that earn it along with its colour and emblem; Draw
 * places the emblem in a frame that all badges share, and the caller says whether it is earned.
 * Nothing here counts events or remembers who has earned what.
 */
using System.Text;
using Engine.Drawing;
using StandIns.Services.Core;

namespace StandIns.Services.Social;

/// <summary>A rosette that is earned by so many game events of one action.</summary>
/// <param name="Emblem">The path of what shows in its middle, around (0, 0).</param>
internal sealed record Badge(string Name, string Experience, string Action, int Count, string Paint, string Emblem, Badge.Words English, Badge.Words German)
{
    private const string Pivra = ConfigurationService.Experience;
    private const string OtherApp = "Cardboard Rally";

    /// <summary>
    /// An empty action with a count of 0 marks a badge that needs no game event, only an account.
    /// The texts spell out the count themselves, as "coder" does with 10 and "ten programs", so
    /// change both languages along with the number.
    /// </summary>
    public static Badge[] All { get; } =
    [
        new("welcome", Pivra, "", 0, "#e9a820", "m0-21 6 13 15 2-11 10 3 15-13-7-13 7 3-15-11-10 15-2z",
            new("Welcome", "Every inventor starts somewhere.", "Make an account.", "You made an account."),
            new("Willkommen", "Jede Erfindung fängt klein an.", "Leg ein Konto an.", "Du hast ein Konto angelegt.")),
        new("builder", Pivra, "ModelBuilt", 1, "#c2473a", "M-17-9h17v-6a3 3 0 1 1 .1 0v6H17v26h-34zM-13 0a6 6 0 0 0 12 0 6 6 0 0 0-12 0M1 0a6 6 0 0 0 12 0A6 6 0 0 0 1 0M-8 9v5H8V9z",
            new("Builder", "From a heap of parts to a robot.", "Build a model.", "You built a model."),
            new("Baumeister", "Aus lauter Teilen wird ein Roboter.", "Bau ein Modell.", "Du hast ein Modell gebaut.")),
        new("coder", Pivra, "ProgramRun", 10, "#4f9a5c", "M-10-17 18 0-10 17z",
            new("Coder", "Your robot does what you say.", "Run ten programs.", "You ran ten programs."),
            new("Code-Profi", "Dein Roboter tut, was du sagst.", "Starte zehn Programme.", "Du hast zehn Programme gestartet.")),
        new("musician", Pivra, "SoundRecorded", 1, "#85559f", "M-7-14 16-19V8a7 6 0 1 1-3-5v-13l-17 4v19a7 6 0 1 1-3-5z",
            new("Musician", "A robot with your own voice.", "Record a sound.", "You recorded a sound."),
            new("Klangkünstler", "Ein Roboter mit deiner Stimme.", "Nimm ein Geräusch auf.", "Du hast ein Geräusch aufgenommen.")),
        new("friend", Pivra, "ProjectShared", 1, "#e0708a", "M0 18C-32-4-13-27 0-9 13-27 32-4 0 18z",
            new("Good friend", "Ideas grow when you pass them on.", "Share a project.", "You shared a project."),
            new("Guter Freund", "Ideen wachsen, wenn man sie teilt.", "Teile ein Projekt.", "Du hast ein Projekt geteilt.")),
        new("starter", OtherApp, "", 0, "#3f72a8", "M-14-18h30l-7 9 7 9h-27v19h-3z",
            new("On the grid", "A place in the Cardboard Rally.", "Make an account.", "You made an account."),
            new("Am Start", "Ein Platz bei der Papp-Rallye.", "Leg ein Konto an.", "Du hast ein Konto angelegt.")),
        new("racer", OtherApp, "RaceWon", 1, "#e2792b", "M5-21-13 4H-2l-3 17L13-4H2z",
            new("Lightning", "Nobody was faster.", "Win a race.", "You won a race."),
            new("Blitz", "Niemand war schneller.", "Gewinne ein Rennen.", "Du hast ein Rennen gewonnen.")),
    ];

    /// <summary>One that is yet to be earned is bare cardboard.</summary>
    public VectorTexture Draw(bool isEarned)
    {
        // Only the two colours depend on isEarned; the shape and the emblem stay the same.
        var (paint, paper) = isEarned ? (Paint, "#fffaf0") : ("#c9b391", "#e6d8bf");
        // Fourteen circles, each turned about the rosette's centre by a further 360 / 14, about
        // 25.7 degrees, overlap into a scalloped edge. The invariant culture matters: a German one
        // would write "25,7", and SVG reads that comma as a separator between two numbers.
        var frills = Enumerable.Range(0, 14).Select(i => FormattableString.Invariant($"""<circle cy="-41" r="11" transform="rotate({i * 360.0 / 14})"/>"""));
        // The group's origin is the rosette's centre, at (64, 55). The frills reach 41 + 11 = 52
        // from it, so they start at y = 3, and the ribbons end 72 below it, at y = 127, just
        // inside the 128 units. The ribbons are painted twice, the second time in faint black to
        // darken them. A dash and its gap take 7.85, and 32 of them nearly fill the circumference
        // of 251.3, so the stitching closes without a visible seam.
        return VectorTexture.Decode(Encoding.UTF8.GetBytes($"""
            <svg xmlns="http://www.w3.org/2000/svg" width="128" height="128">
              <g transform="translate(64 55)" fill="{paint}">
                <path d="m-26 20-14 42 16-3 10 13L0 30l14 42 10-13 16 3-14-42z"/>
                <path d="m-26 20-14 42 16-3 10 13L0 30l14 42 10-13 16 3-14-42z" fill="#000" opacity=".22"/>
                {string.Concat(frills)}
                <circle r="42"/>
                <circle r="40" fill="none" stroke="{paper}" stroke-width="1.5" stroke-dasharray="4 3.85" stroke-linecap="round"/>
                <circle cy="2" r="33" fill="#000" opacity=".2"/>
                <circle r="33" fill="{paper}"/>
                <path d="{Emblem}" stroke="{paint}" stroke-width="3" stroke-linejoin="round"/>
              </g>
            </svg>
            """))!;
    }

    /// <summary>
    /// One language's texts. All four are strings, so the compiler won't notice two that are
    /// swapped; HowToGetIt is an instruction, HowYouGotIt its past tense.
    /// </summary>
    public sealed record Words(string Title, string Description, string HowToGetIt, string HowYouGotIt);
}
