/*
 * Lays out a contact sheet as a grid of captioned cells. Of first renders every pose, the view
 * from behind and the leaves of each booklet into a list, because the number of cells sets the
 * height of the sheet. It then draws them row by row and disposes of each leaf once it is drawn.
 */
using SkiaSharp;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>A model in its poses and from behind, then all its pages, to be looked over at once.</summary>
internal static class ModelSheet
{
    private const int Columns = 6;
    private const int CellWidth = 400;
    private const int CellHeight = 330;
    private const int PartsWidth = 105;

    public static SKBitmap Of(Model model)
    {
        var studio = new Studio(model) { Size = new(CellWidth, CellHeight) };
        var behind = new Studio(model) { Size = studio.Size, View = new View(model.View.Turn + 180, 25) };
        List<(string Caption, Leaf Leaf)> cells =
        [
            .. model.Poses.Select(pose => (pose.Key, new Leaf(studio.Take(pose.Value)))),
            ("from behind", new Leaf(behind.Portrait())),
            .. Booklet.Of(model).SelectMany(booklet => booklet.Print().Select(leaf => (CaptionOf(leaf, booklet.Stage), leaf))),
        ];

        // Rounds the rows up: 13 cells give (13 + 5) / 6 = 3 rows.
        return Bitmaps.Drawn(Columns * CellWidth, (cells.Count + Columns - 1) / Columns * CellHeight, canvas =>
        {
            canvas.Clear(Bitmaps.Ink);
            foreach (var (index, (caption, leaf)) in cells.Index())
            {
                // Cell 8 lands in column 2 of row 1, at 800, 330. One pixel less in width and
                // height lets the ink show through as a line between cells.
                using (leaf)
                    Draw(canvas, caption, leaf, SKRect.Create(index % Columns * CellWidth, index / Columns * CellHeight, CellWidth - 1, CellHeight - 1));
            }
        });
    }

    /// <summary>
    /// The cover and the finished model have no number, so their caption is just the stage's name.
    /// </summary>
    private static string CaptionOf(Leaf leaf, BuildStage stage) => $"{stage.Name} {leaf.Number}{(leaf.IsTurned ? ", turn" : "")}{(leaf.WarnsEyes ? ", mind your eyes" : "")}";

    private static void Draw(SKCanvas canvas, string caption, Leaf leaf, SKRect cell)
    {
        using var paper = new SKPaint { Color = Bitmaps.Paper };
        canvas.DrawRect(cell, paper);
        // Moving only the left edge narrows the cell, so the main picture keeps clear of the
        // parts.
        canvas.PutInto(leaf.Main, cell with { Left = cell.Left + (leaf.Parts is null ? 0 : PartsWidth) });
        if (leaf.Parts is not null)
            canvas.PutInto(leaf.Parts, SKRect.Create(cell.Left + 6, cell.Top + 28, PartsWidth, cell.Height - 34), 0.3f);

        canvas.Write(caption, cell.Left + 6, cell.Top + 20, 16);
    }
}
