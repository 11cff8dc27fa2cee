/*
 * Marks the pixels where a stressed solid borders on another solid or on the clear ground, widened
 * by a round pen. The constructor does all the work, and afterwards the arrays are only read, by
 * pixel or by owner.
 */
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>A line around what is seen of each of some solids. The pieces of a cable get none.</summary>
internal sealed class Outlines
{
    private readonly bool[] stressed;
    private readonly bool[] covered;

    public Outlines(IReadOnlyList<Solid> solids, DepthMap seen, IReadOnlyCollection<Solid> some, float width)
    {
        stressed = [.. solids.Select(some.Contains)];
        covered = new bool[seen.Owners.Length];
        var (columns, reach) = (seen.Frame.Width, (int)(width / 2));
        int[] pen =
        [
            .. from y in Enumerable.Range(-reach, 2 * reach + 1)
               from x in Enumerable.Range(-reach, 2 * reach + 1)
               where Field.Length(x, y) <= width / 2
               select y * columns + x,
        ];

        // With a reach of 4 and 100 columns the margin is 505, while the pen reaches 404 at most,
        // so no offset leaves the array.
        var margin = (reach + 1) * (columns + 1);
        for (var at = margin; at < covered.Length - margin; at++)
        {
            // Right and below are enough: the other two neighbours compare themselves with this
            // pixel.
            if (!Parts(seen.Owners[at], seen.Owners[at + 1]) && !Parts(seen.Owners[at], seen.Owners[at + columns]))
                continue;

            foreach (var offset in pen)
                covered[at + offset] = true;
        }

        bool Parts(short one, short other) => one != other && (HasLine(one) || HasLine(other));

        bool HasLine(short owner) => owner != DepthMap.Nothing && stressed[owner] && solids[owner].Shape != Devices.Cable;
    }

    public bool IsStressed(short owner) => stressed[owner];

    public bool Cover(int at) => covered[at];
}
