/*
 * Gathers the pieces of the lobby from the fixed parts and from each small world, picks those
 * whose names begin with one of the given words, and writes them side by side on several threads.
 */
using Tool.Scenery;

namespace Tool.Commands;

/// <summary>Makes the pictures of the lobby.</summary>
internal sealed class SceneryCommand : IToolCommand
{
    /// <summary>
    /// A new world has to be added here, or its pieces are neither drawn nor found by name.
    /// </summary>
    private static readonly SmallWorld[] Worlds = [new Theatre(), new Meadow(), new Moon(), new Parlour(), new Concert(), new Town(), new Works(), new Castle(), new Arctic()];

    public string Name => "scenery";

    public string Arguments => "CONTENT [NAMES…]";

    public string Summary => "draws the lobby's scenery, or the pictures whose paths begin so, into the content folder";

    public int Run(string[] args)
    {
        if (args is not [var content, .. var names] || !Directory.Exists(Path.Combine(content, "resources")))
            throw new ArgumentException("Name the content folder.");

        Piece[] all = [.. Outside.Pieces, .. Wall.Pieces, .. Table.Pieces, .. Clutter.Pieces, .. Fittings.Pieces, .. Boxes.Pieces, .. Worlds.SelectMany(world => world.Pieces)];
        // Upper and lower case count. "Cat/" takes "Cat/Back" and all else below "Cat", while
        // "cat/" doesn't.
        var wanted = Array.FindAll(all, piece => names is [] || names.Any(name => piece.Name.StartsWith(name, StringComparison.Ordinal)));
        if (wanted is [])
            throw new ArgumentException("No picture's path begins so. They are named as in \"Cat/Back\".");

        // Pieces are written in no fixed order and at the same time, so none may rely on another
        // being done or change state that they share.
        Parallel.ForEach(wanted, piece => piece.WriteInto(content));
        return 0;
    }
}
