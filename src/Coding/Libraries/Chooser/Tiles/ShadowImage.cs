using System.Numerics;

namespace Programming;

/// <summary>A shadow with a slanted lower edge, as of a card that doesn't lie quite flat.</summary>
internal sealed class ShadowImage : Image
{
    /// <summary>Four points of the lower edge from left to right, in its own space. The outer two count by their height alone.</summary>
    [Authored]
    public List<Vector2> corners = [];

    protected override bool HasOwnMesh => true;

    protected override void BuildMesh(Mesh built)
    {
        var area = RectTransform.Rect;
        var (left, right, top) = (area.X, area.XMax, area.YMax);
        var (line, first, second, end) = (corners[0].Y, corners[1], corners[2], corners[3].Y);
        var indices = new Dictionary<Vector2, int>();

        Quad(new(left, line), new(left, top), new(right, top), new(right, line));
        Triangle(new(left, line), new(first.X, line), first);
        Quad(first, new(first.X, line), new(second.X, line), second);
        Quad(second, new(second.X, line), new(right, line), new(right, second.Y));
        Triangle(second, new(right, second.Y), new(right, end));

        void Quad(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
        {
            Triangle(a, b, c);
            Triangle(c, d, a);
        }

        void Triangle(Vector2 a, Vector2 b, Vector2 c) => built.AddTriangle(IndexOf(a), IndexOf(b), IndexOf(c));

        int IndexOf(Vector2 position)
        {
            if (indices.TryAdd(position, indices.Count))
                built.Add(new Vertex(new Vector3(position, 0), Color, Vector2.Zero));
            return indices[position];
        }
    }
}
