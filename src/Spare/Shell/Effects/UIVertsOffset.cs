using System.Numerics;

namespace Halix;

/// <summary>Draws an image's whole texture as one quad whose corners are moved and tinted.</summary>
public sealed class UIVertsOffset : ImageEffect
{
    [Authored]
    public UIVert TopLeftOffset { get; set => Set(ref field, value); } = UIVert.Unchanged;

    [Authored]
    public UIVert BottomLeftOffset { get; set => Set(ref field, value); } = UIVert.Unchanged;

    [Authored]
    public UIVert TopRightOffset { get; set => Set(ref field, value); } = UIVert.Unchanged;

    [Authored]
    public UIVert BottomRightOffset { get; set => Set(ref field, value); } = UIVert.Unchanged;

    protected override void Modify(Mesh mesh)
    {
        if (mesh.VertexCount != 4)
        {
            World.Log.Warning("Unsure how to handle sliced sprites");
            return;
        }

        mesh.Clear();
        mesh.AddQuad(Corner(new(0, 0), BottomLeftOffset), Corner(new(0, 1), TopLeftOffset), Corner(new(1, 1), TopRightOffset), Corner(new(1, 0), BottomRightOffset));
    }

    private Vertex Corner(Vector2 share, UIVert offset) =>
        new(new Vector3(RectTransform.Rect.PointAt(share) + offset.Position, 0), Image.Color * offset.Color, share);

    /// <param name="Position">How far a corner is moved.</param>
    /// <param name="Color">What it is tinted with.</param>
    public readonly record struct UIVert(Vector2 Position, Color Color)
    {
        public static UIVert Unchanged => new(Vector2.Zero, Color.White);
    }
}
