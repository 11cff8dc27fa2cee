using System.Numerics;

namespace Kivo.Nodra;

/// <summary>The corners of a body, in its object's frame. It never changes, so any number of objects may share it.</summary>
public sealed class SolidMesh
{
    public SolidMesh(IEnumerable<Vector3> vertices)
    {
        this.vertices = [.. vertices];
        bounds = Boxes.Around(this.vertices);
    }

    public IReadOnlyList<Vector3> vertices { get; }

    public Box bounds { get; }
}
