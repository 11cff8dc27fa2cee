/*
 * Produces the files for the variables' symbols: one JSON list of the groups and one picture for
 * each symbol. Groups settles order and numbers, Inks settles colours, and Files joins them by the
 * symbol's name. A new symbol therefore needs an entry in both places.
 */
namespace Tool.Art.Symbols;

/// <summary>The names of variables: small coloured pictures on white.</summary>
internal static class VariableSymbols
{
    private const string Folder = "resources/ZIB/VariableSymbols";

    /// <summary>
    /// Looked up by exact name, and the first row that has it wins. A symbol that stands in no row
    /// makes Files throw.
    /// </summary>
    private static readonly (string Ink, string[] Symbols)[] Inks =
    [
        ("#ce0135", ["heart", "ladybird", "apple", "cherry", "mushroom", "ice"]),
        ("#d06a00", ["star", "sun", "bolt", "cat", "bird", "carrot", "banana", "pizza"]),
        ("#0e6b0d", ["frog", "snail", "pear"]),
        ("#1b7fd0", ["drop", "cloud", "diamond", "fish", "mouse"]),
        ("#8b2eef", ["flower", "spiral", "butterfly", "octopus", "cake", "lollipop"]),
        ("#59280f", ["dog", "bear"]),
        ("#505050", ["moon", "rabbit"]),
    ];

    /// <summary>Programs store a variable by its number, so a group only grows at its end.</summary>
    private static readonly (string Name, int FirstNumber, (string Name, Figure Figure)[] Symbols)[] Groups =
    [
        ("Shapes", 0, Shapes.All),
        ("Animals", 100, Animals.All),
        ("Food", 200, Food.All),
    ];

    /// <summary>
    /// The second symbol of Shapes, "heart", has number 0 + 1 = 1, gets #ce0135 and goes into the
    /// folder Shapes. The whole list is built before the caller sees its first file, so a missing
    /// ink stops the JSON too.
    /// </summary>
    public static IEnumerable<ArtFile> Files =>
    [
        ArtFile.Json($"{Folder}/variable-symbols.json", new
        {
            Groups = Groups.Select(group => new { group.Name, StartIndex = group.FirstNumber, Exponent = "", Icons = group.Symbols.Select(symbol => symbol.Name) }),
        }),
        .. from @group in Groups
           from symbol in @group.Symbols
           let ink = Inks.First(ink => ink.Symbols.Contains(symbol.Name)).Ink
           select ArtFile.Of($"{Folder}/{@group.Name}", new Picture(symbol.Name, symbol.Figure) { Ink = ink }),
    ];
}
