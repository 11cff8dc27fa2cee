/*
 * Draws the list of parts for a page, one row for each kind with its count. Of turns bricks into
 * solids in a standard pose and groups them, OfCable makes a single row from a made-up cable, and
 * Take photographs each kind. Listed then stacks the photos and disposes of them.
 */
using System.Numerics;
using SkiaSharp;
using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Models.Pictures;

/// <summary>The bricks that a page needs, one of a kind below the other, each with its number. All have one scale, so that sizes can be compared.</summary>
internal static class PartsPicture
{
    private const float Scale = 44;
    private const int NumberWidth = 84;
    private const int NumberHeight = 56;
    private const int Gap = 26;

    private static readonly View View = new(32, 30);

    /// <summary>
    /// Solids are grouped after they are laid down, so bricks of one shape, paint and size count
    /// together even if they were built in differently.
    /// </summary>
    public static SKBitmap Of(IEnumerable<Brick> bricks) =>
        Listed([.. bricks.Select(LaidDown).GroupBy(solid => (solid.Shape, solid.Paint, solid.Half)).Select(same => (same.Count(), Take([same.First()])))]);

    /// <summary>
    /// The 13 points make one full wave, 4.2 cells long and 0.7 high to either side.
    /// </summary>
    public static SKBitmap OfCable() =>
        Listed([(1, Take([.. Cable.Along([.. Enumerable.Range(0, 13).Select(i => new Vector3(0.35f * i, 0.7f * MathF.Sin(i * MathF.Tau / 12), 0))])]))]);

    private static SKBitmap Listed(List<(int Count, SKBitmap Photo)> rows)
    {
        // Each row adds a gap and the last one is taken off again. The list must not be empty,
        // since Max throws on no rows.
        return Bitmaps.Drawn(NumberWidth + rows.Max(row => row.Photo.Width), rows.Sum(row => HeightOf(row.Photo) + Gap) - Gap, canvas =>
        {
            var top = 0;
            foreach (var (count, photo) in rows)
            {
                canvas.Write($"{count}×", 0, top + HeightOf(photo) / 2 + 19, 54);
                canvas.Put(photo, NumberWidth, top + (HeightOf(photo) - photo.Height) / 2);
                top += HeightOf(photo) + Gap;
                photo.Dispose();
            }
        });
    }

    /// <summary>A kind of brick always lies the same way, however it is built in.</summary>
    private static Solid LaidDown(Brick brick)
    {
        var (size, turn) = (brick.Size, 0f);
        if (brick.Shape.Name == "block")
        {
            float[] sides = [size.X, size.Y, size.Z];
            Array.Sort(sides);
            // The longest side goes across, the shortest up and the middle one deep: 1 × 3 × 2
            // becomes 3 × 1 × 2.
            size = new Vector3(sides[2], sides[0], sides[1]);
        }
        else if (brick.Shape.Name is "slope" or "curve" or "cove" or "bend")
        {
            (size, turn) = (new Vector3(size.X, MathF.Min(size.Y, size.Z), MathF.Max(size.Y, size.Z)), MathF.PI / 2);
        }
        else if (brick.Shape.Name is "pad" or "drum" or "ring")
        {
            size = new Vector3(MathF.Max(size.X, size.Y), MathF.Min(size.X, size.Y), size.Z);
        }

        // The turn about X makes the face look up. A drum or ring that is deeper than it is wide
        // isn't stood up like that, but keeps its face to the front.
        var stance = brick.Shape.Name is "cone" or "dome" || (brick.Shape.Name is "drum" or "ring" && size.Z <= size.X) ? Matrix4x4.CreateRotationX(-MathF.PI / 2) : Matrix4x4.CreateRotationY(turn);
        return new Solid(brick.Shape, size / 2, brick.Paint, stance);
    }

    /// <summary>
    /// A row is never lower than its number needs: a photo 40 high gets a row of 56, with 8 above
    /// and below.
    /// </summary>
    private static int HeightOf(SKBitmap photo) => Math.Max(NumberHeight, photo.Height);

    private static SKBitmap Take(List<Solid> solids) =>
        new Photo(solids, Frame.Around(solids, View, Scale, 0.2f)) { HasShadow = false, Stressed = solids, LineWidth = 2.4f }.Take().Trimmed();
}
