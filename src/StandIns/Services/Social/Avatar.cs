/*
 * Turns an account's id into a robot's head and draws it as an SVG picture. The constructor hashes
 * the id and lets single bytes of the hash pick the colours and one part per slot; Draw puts the
 * chosen fragments into a fixed frame. Nothing is stored, so the same id gives the same head for
 * as long as the tables stay as they are.
 */
using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;

namespace StandIns.Services.Social;

/// <summary>A cardboard robot's head, put together from parts that its account's id chooses.</summary>
internal sealed class Avatar
{
    private const string Ink = "#4a3524";
    /// <summary>
    /// The space at the end keeps the last quote apart from the raw string's closing quotes; inside
    /// a tag it does no harm.
    /// </summary>
    private const string Line = $"""fill="none" stroke="{Ink}" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" """;

    /// <summary>
    /// Ground fills the disc behind the robot, Paint its body and face.
    /// </summary>
    private static readonly (string Ground, string Paint)[] Colors =
        [("#bfe0f2", "#f2bd45"), ("#fbe3a6", "#6aa3d8"), ("#cfe8c0", "#f09a4a"), ("#f7cfc6", "#6dbb7a"), ("#dfcdee", "#7fcfc6"), ("#c6ebe4", "#ee8577"), ("#fbd9b5", "#b08ad0")];

    /// <summary>
    /// The outer order is top, eyes, mouth: Draw reads the chosen parts by that index, and the
    /// constructor uses it to pick the hash byte. Adding, removing or moving an entry changes the
    /// heads of existing accounts, because a part is chosen by remainder.
    /// </summary>
    private static readonly Part[][] Choices =
    [
        [
            new("Top", "Aerial", $"""<path d="M64 38V20" {Line}/><circle cx="64" cy="17" r="7" fill="#c2473a"/>"""),
            new("Top", "Feelers", $"""<path d="M52 38 44 22M76 38l8-16" {Line}/><circle cx="43" cy="20" r="6" fill="#3f72a8"/><circle cx="85" cy="20" r="6" fill="#3f72a8"/>"""),
            new("Top", "Cat ears", """<path d="M31 44 34 17l24 20zM97 44 94 17 70 37z" fill="#b8925f"/><path d="m37 36 2-10 10 10zm54 0-2-10-10 10z" fill="#ee8577"/>"""),
            new("Top", "Crown", """<path d="M44 38 41 15l13 10 10-14 10 14 13-10-3 23z" fill="#e9a820"/><circle cx="64" cy="28" r="3.5" fill="#c2473a"/>"""),
            new("Top", "Propeller", $"""<path d="M64 30V18" {Line}/><path d="M46 38a18 13 0 0 1 36 0z" fill="#85559f"/><path d="M64 17Q40 6 40 17t24 0q24-11 24 0t-24 0" fill="#c2473a"/>"""),
        ],
        [
            new("Eyes", "Round", Eye(49, 10) + Eye(79, 10)),
            new("Eyes", "Wink", Eye(49, 10) + $"""<path d="M71 63q8-9 16 0" {Line}/>"""),
            new("Eyes", "Curious", Eye(48, 12) + Eye(80, 8)),
            new("Eyes", "Goggles", $"""<rect x="26" y="57" width="76" height="7" fill="{Ink}"/><circle cx="50" cy="61" r="14" fill="{Ink}"/><circle cx="78" cy="61" r="14" fill="{Ink}"/>""" + Eye(50, 10) + Eye(78, 10)),
        ],
        [
            new("Mouth", "Smile", $"""<path d="M52 80q12 11 24 0" {Line}/>"""),
            new("Mouth", "Laugh", $"""<path d="M51 78h26a13 12 0 0 1-26 0z" fill="{Ink}"/><path d="M57 88q7-7 14 0-7 4-14 0" fill="#ee8577"/>"""),
            new("Mouth", "Grin", $"""<path d="M48 78h32q0 11-9 11H57q-9 0-9-11z" fill="#fff" stroke="{Ink}" stroke-width="3" stroke-linejoin="round"/><path d="M59 78v11m10-11v11" stroke="{Ink}" stroke-width="2"/>"""),
            new("Mouth", "Whiskers", $"""<path d="M52 81q6 8 12 0 6 8 12 0" {Line}/>"""),
        ],
    ];

    private readonly (string Ground, string Paint) colors;

    public Avatar(string userId)
    {
        // SHA-256 gives the same 32 bytes in each process, which string.GetHashCode doesn't
        // promise.
        var dice = SHA256.HashData(Encoding.UTF8.GetBytes(userId));
        // The last byte is one that no slot uses, so colours vary apart from the parts. A byte of
        // 200 gives 200 % 7 = 4, the fifth pair.
        colors = Colors[dice[^1] % Colors.Length];
        // Slot 0 reads byte 0, and so on. A byte of 13 picks "Crown" among five tops (13 % 5 = 3),
        // but "Wink" among four pairs of eyes (13 % 4 = 1).
        Parts = [.. Choices.Select((choice, slot) => choice[dice[slot] % choice.Length])];
    }

    /// <summary>Top, eyes and mouth.</summary>
    public IReadOnlyList<Part> Parts { get; }

    /// <summary>
    /// SVG paints in document order. The top part comes before the head, which hides its lower end;
    /// the darker box, 4 units lower, shows as the head's bottom edge; eyes and mouth come last,
    /// over the face.
    /// </summary>
    public VectorTexture Draw() => VectorTexture.Decode(Encoding.UTF8.GetBytes($"""
        <svg xmlns="http://www.w3.org/2000/svg" width="128" height="128">
          <circle cx="64" cy="64" r="64" fill="{colors.Ground}"/>
          <rect x="54" y="98" width="20" height="14" fill="#9a7544"/>
          <path d="M32 119.4q4-11 16-11h32q12 0 16 11a64 64 0 0 1-64 0" fill="{colors.Paint}"/>
          <rect x="18" y="58" width="92" height="22" rx="6" fill="#9a7544"/>
          {Parts[0].Drawing}
          <rect x="26" y="40" width="76" height="63" rx="14" fill="#b8925f"/>
          <rect x="26" y="36" width="76" height="63" rx="14" fill="#dfc094"/>
          <rect x="31" y="41" width="66" height="53" rx="10" fill="{colors.Paint}"/>
          {Parts[1].Drawing}{Parts[2].Drawing}
        </svg>
        """))!;

    /// <summary>
    /// The pupil's radius is a whole-number division: 10 gives 6, and 8 gives 5. Pupil and glint
    /// sit off centre by fixed amounts, so eyes of different sizes look the same way.
    /// </summary>
    private static string Eye(int x, int radius) =>
        $"""<circle cx="{x}" cy="61" r="{radius}" fill="#fff"/><circle cx="{x + 1}" cy="62" r="{radius / 2 + 1}" fill="{Ink}"/><circle cx="{x + 3}" cy="59" r="2" fill="#fff"/>""";

    public sealed record Part(string Slot, string Name, string Drawing);
}
