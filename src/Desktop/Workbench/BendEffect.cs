using System.Numerics;
using Engine.Drawing;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>Leans a picture to the right and lets its upper edge fade.</summary>
internal sealed class BendEffect : MeshEffect
{
    protected override void Modify(Mesh mesh)
    {
        for (var i = 0; i < mesh.VertexCount; i++)
        {
            var corner = mesh[i];
            var isUpper = corner.Position.Y > 0;
            mesh[i] = corner with
            {
                Position = corner.Position + new Vector3(corner.Position.Y * 0.3f, 0, 0),
                Color = corner.Color.WithAlpha(isUpper ? 0.3f : 1),
            };
        }
    }
}
