/*
 * Lays the cables of a model one after another on a grid of half cells. The constructor marks
 * every cell that is too near to a brick, at rest or in motion, as taken. For each device a search
 * then spreads from the hub's sockets until it meets one of the device's, and the way found is
 * smoothed. Each way also takes its cells, so the order of the bricks decides which cable gets to
 * choose first.
 */
using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rules;

/// <summary>Finds each cable a short way through the gaps of the finished model, clear of all that moves.</summary>
internal sealed class CableLayer
{
    private const float Cell = 0.5f;
    /// <summary>
    /// A cable has a radius of 0.16, so this leaves a gap of 0.04 between it and a brick.
    /// </summary>
    private const float Clearance = 0.2f;

    /// <summary>The way runs through the middles of half cells.</summary>
    private static readonly Vector3 ToMiddle = new(Cell / 2);

    private static readonly Vector3[] Moves = [Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ];

    private readonly List<Solid> obstacles;
    private readonly Bounds room;
    /// <summary>
    /// Cells are looked up by exact equality, so each one must be a lattice corner plus ToMiddle.
    /// </summary>
    private readonly HashSet<Vector3> taken = [];

    private CableLayer(Model model)
    {
        obstacles = [.. model.Bricks.Select(brick => brick.Solid)];
        // The room is measured before the swept bricks join the obstacles, so it reaches one cell
        // beyond the model at rest. Its floor is then set to the table.
        room = Bounds.Around(obstacles).Grown(1);
        room = room with { Min = room.Min with { Y = 0 } };
        obstacles.AddRange(
            from brick in model.Bricks
            where brick.Group is not null
            from pose in model.Groups[brick.Group!].Sweep
            select brick.Placed(model.MotionOf(brick, pose), default));

        // No cable hangs before the hub's face or the sensor's lenses.
        obstacles.AddRange(
            from brick in model.Bricks
            where brick.Shape == Devices.Hub || brick.Shape == Devices.Sensor
            let ahead = Matrix4x4.CreateTranslation(brick.Facing * brick.Size.Z + brick.Top * brick.Size.Y / 4)
            select new Solid(brick.Shape, brick.Size * new Vector3(0.6f, 0.75f, 0.5f), brick.Paint, brick.Solid.ToWorld * ahead));

        foreach (var solid in obstacles)
        {
            // The box is grown by a cell so that middles outside of the solid but within the
            // clearance are tested too.
            var corners = solid.Bounds.Grown(Cell).Lattice(Cell);
            taken.UnionWith(corners.Select(corner => corner + ToMiddle).Where(middle => solid.DistanceTo(middle) < Clearance));
        }
    }

    public static List<Cable> Lay(Model model)
    {
        // Without a hub, or with one that moves, there is nothing firm to lead a cable to.
        if (model.Hub is not { Group: null } hub)
            return [];

        var layer = new CableLayer(model);
        // A device without a way gives null, which OfType drops.
        return [.. model.Bricks.Where(brick => brick is { Shape.IsDevice: true, Group: null } && brick.Shape != Devices.Hub).Select(device => layer.Lay(device, hub)).OfType<Cable>()];
    }

    /// <summary>The cells before the places where a plug fits, each with the way into the device.</summary>
    private static Dictionary<Vector3, Vector3> Sockets(Brick device, params Vector3[] sides) => (
        from side in sides
        from corner in device.Place.Grown(Cell).Lattice(Cell)
        let middle = corner + ToMiddle
        let offset = Vector3.Abs(middle - side * Cell - device.Place.Middle) * (Vector3.One - Vector3.Abs(side))
        where Vector3.LessThanOrEqualAll(offset, Vector3.Max(ToMiddle, device.Place.Size / 2 - new Vector3(0.75f)))
        where Vector3.Dot(middle - device.Place.Middle, side) == Vector3.Dot(device.Place.Size / 2 + ToMiddle, Vector3.Abs(side))
        select (middle, -side)).ToDictionary();

    private Cable? Lay(Brick device, Brick hub)
    {
        // The front of the device is left out, so no plug sits on its face.
        var starts = Sockets(device, -device.Facing, device.Top, -device.Top, device.Across, -device.Across);

        // A plug below the hub could not be shown.
        var ends = Sockets(hub, [.. new[] { -hub.Facing, hub.Top, -hub.Top }.Where(side => side.Y >= 0)]);
        // The search starts at the hub and returns the way from its goal, so the first cell is at
        // the device and the last at the hub, the order in which Cable.Pieces tells its plugs
        // apart.
        if (Search(ends.Keys, starts.ContainsKey) is not { } cells)
            return null;

        taken.UnionWith(cells);
        // A socket's cell has its middle 0.25 before the face, so 0.3 puts the end of the cable
        // 0.05 inside.
        return new Cable(device, Slackened([cells[0] + starts[cells[0]] * 0.3f, .. cells, cells[^1] + ends[cells[^1]] * 0.3f]));
    }

    /// <summary>The shortest way, from the goal that it has found back to one of the origins.</summary>
    private List<Vector3>? Search(IEnumerable<Vector3> origins, Func<Vector3, bool> isGoal)
    {
        // An origin is its own predecessor, which is how the walk back knows where to stop.
        var cameFrom = origins.Where(IsFree).ToDictionary(cell => cell);
        var open = new Queue<Vector3>(cameFrom.Keys);
        while (open.TryDequeue(out var cell))
        {
            if (isGoal(cell))
            {
                List<Vector3> way = [cell];
                while (cameFrom[way[^1]] != way[^1])
                    way.Add(cameFrom[way[^1]]);
                return way;
            }

            // TryAdd both notes the predecessor and refuses cells that were reached before. As all
            // moves are equally long and the queue keeps their order, the first arrival is a
            // shortest one.
            foreach (var next in Moves.Select(move => cell + move * Cell).Where(next => IsFree(next) && cameFrom.TryAdd(next, cell)))
                open.Enqueue(next);
        }

        return null;
    }

    private bool IsFree(Vector3 cell) => !taken.Contains(cell) && Vector3.Clamp(cell, room.Min, room.Max) == cell;

    /// <summary>Rounds the corners of the grid as far as the bricks allow.</summary>
    private List<Vector3> Slackened(List<Vector3> way)
    {
        var near = obstacles.FindAll(solid => way.Exists(point => solid.DistanceTo(point) < 1.5f));
        for (var round = 0; round < 6; round++)
        {
            // Two points at either end stay put, so that the cable leaves its plugs straight.
            for (var i = 2; i < way.Count - 2; i++)
            {
                // The corner (0, 0), (0.5, 0), (0.5, 0.5) moves its middle point to (0.375,
                // 0.125). The point before it may already have been eased in this round.
                var eased = (way[i - 1] + 2 * way[i] + way[i + 1]) / 4;
                if (near.TrueForAll(solid => solid.DistanceTo(eased) > 0.1f))
                    way[i] = eased;
            }
        }

        return way;
    }
}
