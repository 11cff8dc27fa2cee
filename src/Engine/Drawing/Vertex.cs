using System.Numerics;

namespace Engine.Drawing;

/// <summary>A corner of a mesh. Its texture point runs from (0, 0), the texture's lower left corner, to (1, 1).</summary>
public record struct Vertex(Vector3 Position, Color Color, Vector2 TexturePoint)
{
    public Vector3 Normal { get; set; } = new(0, 0, 1);
}
