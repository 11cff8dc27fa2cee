namespace Kivo.Nodra;

/// <summary>What a body is made of, and how much room it takes. The engine draws no bodies: they are only measured.</summary>
[Needs(typeof(MeshFilter))]
public sealed class MeshRenderer : Component
{
    [Authored]
    public Material? sharedMaterial { get; set; }

    /// <summary>In the world: upright around the mesh's own box, however that is turned.</summary>
    public Box bounds => Boxes.Around(Utilities.GetBoundsCorners(GetComponent<MeshFilter>()!.mesh.bounds).Select(Transform.PointToWorld));
}
