/*
 * Decodes all pictures named on the command line, draws them at one common height into a grid of
 * equal cells, each with its name, and writes the grid as one PNG. Run has to read and measure
 * them before it creates the sheet, since the widest picture sets the cell for all. Draw then
 * fills one cell, and both take the width from WidthOf, so that what was measured is what is
 * drawn.
 */
using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Geometry;

namespace Tool.Commands;

/// <summary>Lays pictures out side by side, to look at them in the size in which they will be seen.</summary>
internal sealed class SheetCommand : IToolCommand
{
    private const float SheetWidth = 1400;
    private const float NarrowestCell = 130;
    private const float NameHeight = 16;
    private const float Gap = 12;

    private static readonly TextStyle NameStyle = new() { Size = 12, SmallestSize = 6, Wraps = false, Horizontal = HorizontalAlignment.Center };

    public string Name => "sheet";

    public string Arguments => "PNG HEIGHT COLOR PICTURES…";

    public string Summary => "draws pictures of a height in pixels side by side on a colour, such as 287d20";

    public int Run(string[] args)
    {
        if (args is not [var target, var heightText, var color, .. var files] || files.Length == 0)
            throw new ArgumentException($"Write: {Name} {Arguments}");

        var height = float.Parse(heightText, CultureInfo.InvariantCulture);
        var sprites = Array.ConvertAll(files, Read);
        // With HEIGHT 100 and a widest picture of 200 pixels at that height, a cell is 212 wide
        // and 100 + 16 + 24 = 140 high.
        var cell = new Vector2(MathF.Max(NarrowestCell, sprites.Max(sprite => WidthOf(sprite, height)) + Gap), height + NameHeight + 2 * Gap);
        var columns = Math.Min(sprites.Length, (int)(SheetWidth / cell.X));
        // Rounds up, so that a last row that is only partly filled counts: 7 pictures in 6 columns
        // give (7 + 5) / 6 = 2 rows.
        var rows = (sprites.Length + columns - 1) / columns;

        var sheet = new PixelTexture((int)(columns * cell.X), (int)(rows * cell.Y));
        using var renderer = new Renderer();
        renderer.DrawStill(sheet, Color.FromHex(color), painter =>
        {
            // The first row gets the largest Y: with 2 rows of 140, pictures in row 0 lie at 140
            // and those in row 1 at 0.
            for (var i = 0; i < sprites.Length; i++)
                Draw(painter, sprites[i], height, new Rect(i % columns * cell.X, (rows - 1 - i / columns) * cell.Y, cell.X, cell.Y));
        });
        File.WriteAllBytes(target, sheet.ToPng());
        return 0;
    }

    private static void Draw(Painter painter, Sprite sprite, float height, Rect cell)
    {
        var width = WidthOf(sprite, height);
        painter.DrawSprite(sprite, new Rect(cell.X + (cell.Width - width) / 2, cell.Y + NameHeight + Gap, width, height), Color.White);
        using var name = new TextBlock(sprite.Name, NameStyle);
        painter.DrawText(name.Arrange(new Vector2(cell.Width, NameHeight)), cell.Position, Color.White);
    }

    private static float WidthOf(Sprite sprite, float height) => height * sprite.Part.Width / sprite.Part.Height;

    private static Sprite Read(string file) => new(Texture.Decode(File.ReadAllBytes(file), Path.GetFileNameWithoutExtension(file))
        ?? throw new FormatException($"\"{file}\" is no picture."));
}
