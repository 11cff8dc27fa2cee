namespace Kivo.Nodra;

/// <summary>Gives its object a body.</summary>
public sealed class MeshFilter : Component
{
    [Authored]
    public SolidMesh mesh { get; set; } = new([]);
}
