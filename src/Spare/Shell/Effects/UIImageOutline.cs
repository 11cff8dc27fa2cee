using System.Numerics;

namespace Halix;

/// <summary>Draws an image as one quad whose normals point diagonally outwards, for a look that grows an outline along them.</summary>
public sealed class UIImageOutline : ImageEffect
{
    protected override void Modify(Mesh mesh)
    {
        var shown = Image.ShownSprite is { } sprite ? ShareOfTexture(sprite) : new Rect(0, 0, 1, 1);
        mesh.Clear();
        mesh.AddQuad(Corner(new(0, 0)), Corner(new(0, 1)), Corner(new(1, 1)), Corner(new(1, 0)));

        Vertex Corner(Vector2 share) => new(new Vector3(RectTransform.Rect.PointAt(share), 0), Image.Color, shown.PointAt(share))
        {
            Normal = new Vector3(Vector2.Normalize(share - new Vector2(0.5f)), 0),
        };
    }
}
