using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Drawing.Frames;
using Engine.Geometry;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Triangles with colours of their own, which may show a texture.</summary>
public sealed class Mesh : IDisposable
{
    private readonly List<Vertex> vertices = [];
    private readonly List<int> corners = [];
    private SKVertices? drawable;
    private Rect bounds;

    public int VertexCount => vertices.Count;

    /// <summary>The vertices' numbers, three for each triangle.</summary>
    public ReadOnlySpan<int> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>Of what <see cref="ToDrawable"/> gave last.</summary>
    internal Fingerprint Fingerprint { get; private set; }

    public Vertex this[int index]
    {
        get => vertices[index];
        set
        {
            vertices[index] = value;
            Changed();
        }
    }

    public void Clear()
    {
        vertices.Clear();
        corners.Clear();
        Changed();
    }

    public void Add(Vertex vertex)
    {
        vertices.Add(vertex);
        Changed();
    }

    public void AddTriangle(int a, int b, int c)
    {
        corners.Add(a);
        corners.Add(b);
        corners.Add(c);
        Changed();
    }

    /// <summary>Adds four vertices, in order around the quad, and the triangles (a, b, c) and (c, d, a).</summary>
    public void AddQuad(Vertex a, Vertex b, Vertex c, Vertex d)
    {
        var first = vertices.Count;
        Add(a);
        Add(b);
        Add(c);
        Add(d);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    public void Dispose() => Changed();

    internal SKVertices ToDrawable(out Rect around)
    {
        drawable ??= MakeDrawable();
        around = bounds;
        return drawable;
    }

    private SKVertices MakeDrawable()
    {
        var positions = new SKPoint[vertices.Count];
        var texturePoints = new SKPoint[vertices.Count];
        var colors = new SKColor[vertices.Count];
        var (min, max) = vertices.Count == 0 ? default : (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        for (var i = 0; i < positions.Length; i++)
        {
            var vertex = vertices[i];
            var position = new Vector2(vertex.Position.X, vertex.Position.Y);
            (min, max) = (Vector2.Min(min, position), Vector2.Max(max, position));
            positions[i] = new SKPoint(position.X, position.Y);
            texturePoints[i] = new SKPoint(vertex.TexturePoint.X, 1 - vertex.TexturePoint.Y);
            colors[i] = vertex.Color.ToSkia();
        }

        bounds = Rect.FromMinMax(min, max);
        Fingerprint = Fingerprint.Unique();
        return SKVertices.CreateCopy(SKVertexMode.Triangles, positions, texturePoints, colors, corners.ConvertAll(corner => (ushort)corner).ToArray());
    }

    private void Changed()
    {
        drawable?.Dispose();
        drawable = null;
    }
}
