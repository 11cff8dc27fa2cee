using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>Where a picture hides all that lies under it: of every few rows, the longest run of pixels that are opaque in all of them.</summary>
internal sealed class OpaqueRuns
{
    private const int Rows = 8;

    private readonly int width;
    private readonly int height;
    private readonly (int Start, int End)[] runs;

    public OpaqueRuns(PixelBuffer pixels)
    {
        (width, height) = (pixels.Width, pixels.Height);
        runs = new (int, int)[(height + Rows - 1) / Rows];
        Span<int> common = new int[width];
        for (var i = 0; i < runs.Length; i++)
        {
            common.Fill(-1);
            for (var y = i * Rows; y < Math.Min((i + 1) * Rows, height); y++)
                And(pixels.Row(y), common);
            runs[i] = Longest(common);
        }
    }

    /// <param name="place">Where on the frame the whole picture lies.</param>
    /// <param name="mirror">−1 along an axis that shows it backwards.</param>
    /// <returns>The columns that it hides in all of the rows between two heights.</returns>
    public (int Left, int Right) Find(SKRectI place, Vector2 mirror, int top, int bottom)
    {
        if (top < place.Top || bottom > place.Bottom)
            return default;

        // Smoothing mixes in the pixels beside.
        var first = (int)((long)(top - place.Top) * height / place.Height) - 1;
        var last = (int)((long)(bottom - place.Top) * height / place.Height) + 1;
        if (mirror.Y < 0)
            (first, last) = (height - 1 - last, height - 1 - first);
        var (start, end) = (0, width);
        for (var i = Math.Max(first, 0) / Rows; i <= Math.Min(last, height - 1) / Rows; i++)
            (start, end) = (Math.Max(start, runs[i].Start), Math.Min(end, runs[i].End));
        if (mirror.X < 0)
            (start, end) = (width - end, width - start);

        var scale = (float)place.Width / width;
        return (place.Left + (start == 0 ? 0 : (int)MathF.Ceiling((start + 1) * scale)), end == width ? place.Right : place.Left + (int)MathF.Floor((end - 1) * scale));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void And(ReadOnlySpan<int> row, Span<int> common)
    {
        var i = 0;
        for (; i <= row.Length - Vector<int>.Count; i += Vector<int>.Count)
            (new Vector<int>(row[i..]) & new Vector<int>(common[i..])).CopyTo(common[i..]);
        for (; i < row.Length; i++)
            common[i] &= row[i];
    }

    private static (int Start, int End) Longest(ReadOnlySpan<int> common)
    {
        var (longest, start) = ((Start: 0, End: 0), 0);
        for (var i = 0; i <= common.Length; i++)
        {
            if (i < common.Length && (uint)common[i] >= 0xff000000)
                continue;

            if (i - start > longest.End - longest.Start)
                longest = (start, i);
            start = i + 1;
        }

        return longest;
    }
}
