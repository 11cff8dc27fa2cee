namespace Modules.SnapSystem.Engine;

/// <summary>
/// Keeps blocks from being put inside each other more deeply than a project's files can hold. It knows the canvas as it was
/// when it was made.
/// </summary>
internal sealed class NestingLimit
{
    /// <summary>A block on the canvas is on the first level; what stands in its lanes or is plugged into it, on the second.</summary>
    public const int MaxLevels = 100;

    private readonly Dictionary<ISnapBlock, Place> places = [];
    private readonly Stack<SnapPoint> unplaced = [];

    /// <param name="blocks">All that are placed or dragged.</param>
    public NestingLimit(IEnumerable<ISnapBlock> blocks)
    {
        foreach (var block in blocks)
            PlaceOf(block);
    }

    public bool Allows(SnapCandidate candidate)
    {
        var (dragged, placed) = (candidate.MainPair.Dragged, candidate.MainPair.Placed);
        return Encloses(dragged) ? Fits(placed.SnapBlock, dragged) : Fits(dragged.SnapBlock, placed);
    }

    private static bool Encloses(SnapPoint point) => point.Attributes is { Surface: SnapSurface.Inner } or { PhysicalDirection: PhysicalDirection.Down };

    /// <summary>Whether all that is connected with the block could hang from the point.</summary>
    private bool Fits(ISnapBlock block, SnapPoint point) => LevelAt(point) - 1 + PlaceOf(block).Tree.Levels <= MaxLevels;

    private int LevelAt(SnapPoint point) => PlaceOf(point.SnapBlock).Level + (Encloses(point) ? 1 : 0);

    /// <summary>Strips can be thousands of blocks long, so it doesn't recurse along them.</summary>
    private Place PlaceOf(ISnapBlock block)
    {
        Place place;
        while (!places.TryGetValue(block, out place))
        {
            if (block.AnchorSnapPoint is { IsConnected: true } anchor)
            {
                unplaced.Push(anchor);
                block = anchor.ConnectedTo!.SnapBlock;
            }
            else
            {
                places[block] = new Place(new Tree(), Level: 1);
            }
        }

        while (unplaced.TryPop(out var anchor))
        {
            place = place with { Level = place.Level + (Encloses(anchor.ConnectedTo!) ? 1 : 0) };
            place.Tree.Levels = Math.Max(place.Tree.Levels, place.Level);
            places[anchor.SnapBlock] = place;
        }

        return place;
    }

    private readonly record struct Place(Tree Tree, int Level);

    /// <summary>A block that hangs from none, with all that hangs from it.</summary>
    private sealed class Tree
    {
        public int Levels { get; set; } = 1;
    }
}
