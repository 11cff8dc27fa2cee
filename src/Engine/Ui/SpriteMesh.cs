/*
 * Fills a mesh with the quads of a sprite. Build cuts the area and the sprite's part of the
 * texture along matching lines, and AddQuad turns each pair of rectangles into four vertices.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;

namespace Engine.Ui;

/// <summary>The triangles of a sprite that fills an area: one quad, or nine when it has a border that keeps its width.</summary>
internal static class SpriteMesh
{
    public static void Build(Mesh mesh, Sprite? sprite, bool isSliced, Rect area, Color color, float unitsPerPixel)
    {
        // Without a sprite the texture counts as 1 by 1, so dividing by it leaves the part from 0
        // to 1 unchanged.
        var texture = sprite == null ? Vector2.One : new Vector2(sprite.Texture.Width, sprite.Texture.Height);
        var part = sprite?.Part ?? new Rect(0, 0, 1, 1);
        if (sprite == null || !isSliced || sprite.Border.IsEmpty)
        {
            AddQuad(mesh, area, part, texture, color);
            return;
        }

        var border = sprite.Border;
        // Borders are in texture pixels and are scaled only on the area's side: with a left border
        // of 10 and 2 units per pixel, an area from 0 is cut at 20, while a part from 0 is cut at
        // 10.
        Span<float> x = [area.XMin, area.XMin + border.Left * unitsPerPixel, area.XMax - border.Right * unitsPerPixel, area.XMax];
        Span<float> y = [area.YMin, area.YMin + border.Bottom * unitsPerPixel, area.YMax - border.Top * unitsPerPixel, area.YMax];
        Span<float> u = [part.XMin, part.XMin + border.Left, part.XMax - border.Right, part.XMax];
        Span<float> v = [part.YMin, part.YMin + border.Bottom, part.YMax - border.Top, part.YMax];
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                var cell = new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
                var shown = new Rect(u[column], v[row], u[column + 1] - u[column], v[row + 1] - v[row]);
                AddQuad(mesh, cell, shown, texture, color);
            }
        }
    }

    private static void AddQuad(Mesh mesh, Rect area, Rect part, Vector2 texture, Color color)
    {
        mesh.AddQuad(Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0));

        Vertex Corner(float x, float y)
        {
            // One share picks the same corner in both rectangles, which keeps picture and place
            // aligned.
            var share = new Vector2(x, y);
            return new Vertex(new Vector3(area.PointAt(share), 0), color, part.PointAt(share) / texture);
        }
    }
}
