using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>
/// Finds where a frame differs from the one before, without drawing either. The frame is cut into cells, and each keeps a
/// fingerprint of all that is drawn into it.
/// </summary>
internal sealed class FrameChanges
{
    private const int Cell = 32;

    /// <summary>Each area costs a walk through the frame: more are drawn as one.</summary>
    private const int MostAreas = 24;

    private readonly List<SKRectI> areas = [];
    private Fingerprint[] cells = [];
    private Fingerprint[] before = [];
    private PixelBuffer memory;
    private int columns;
    private int rows;

    /// <param name="isLost">Whether the memory no longer holds the frame before.</param>
    public void Begin(PixelBuffer target, Color background, bool isLost)
    {
        (cells, before) = (before, cells);
        if (isLost || memory != target)
        {
            (memory, columns, rows) = (target, (target.Width + Cell - 1) / Cell, (target.Height + Cell - 1) / Cell);
            (cells, before) = (new Fingerprint[columns * rows], new Fingerprint[columns * rows]);
        }

        Array.Fill(cells, default(Fingerprint).And(background));
    }

    public void Note(SKRect bounds, Fingerprint drawn)
    {
        var (left, right) = (CellAt(bounds.Left, columns), CellAt(bounds.Right, columns));
        var bottom = CellAt(bounds.Bottom, rows);
        for (var row = CellAt(bounds.Top, rows); row <= bottom; row++)
        {
            foreach (ref var cell in cells.AsSpan((row * columns) + left, Math.Max(0, right - left + 1)))
                cell = cell.And(drawn);
        }
    }

    /// <returns>Areas that hold all changes and don't overlap; the list is used again for the next frame.</returns>
    public List<SKRectI> End()
    {
        areas.Clear();
        for (var row = 0; row < rows; row++)
        {
            for (var column = 0; column < columns; column++)
            {
                var first = column;
                while (column < columns && cells[(row * columns) + column] != before[(row * columns) + column])
                    column++;
                if (column > first)
                    Add(new SKRectI(first * Cell, row * Cell, Math.Min(column * Cell, memory.Width), Math.Min((row + 1) * Cell, memory.Height)));
            }
        }

        if (areas.Count > MostAreas)
        {
            areas[0] = areas.Aggregate(SKRectI.Union);
            areas.RemoveRange(1, areas.Count - 1);
        }

        return areas;
    }

    private static int CellAt(float position, int count) => Math.Clamp((int)(position / Cell), 0, count - 1);

    /// <summary>It lengthens an area of its width that ends right above it.</summary>
    private void Add(SKRectI run)
    {
        for (var i = 0; i < areas.Count; i++)
        {
            if ((areas[i].Left, areas[i].Right, areas[i].Bottom) != (run.Left, run.Right, run.Top))
                continue;

            areas[i] = SKRectI.Union(areas[i], run);
            return;
        }

        areas.Add(run);
    }
}
