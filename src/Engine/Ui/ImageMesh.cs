using Engine.Drawing;
using Engine.Geometry;

namespace Engine.Ui;

/// <summary>An image as triangles. They are built again only after the image was marked as changed, or has changed its size.</summary>
internal sealed class ImageMesh(Image image) : IDisposable
{
    private readonly List<MeshEffect> effects = [];
    private readonly Mesh mesh = new();
    private Rect builtFor;
    private bool isStale = true;

    public bool HasEffects
    {
        get
        {
            FindEffects();
            return effects.Count > 0;
        }
    }

    public void MarkChanged() => isStale = true;

    public Mesh Update()
    {
        FindEffects();
        if (builtFor == image.RectTransform.Rect && mesh.VertexCount > 0)
            return mesh;

        builtFor = image.RectTransform.Rect;
        mesh.Clear();
        image.BuildMesh(mesh);
        foreach (var effect in effects)
            effect.Modify(mesh);
        return mesh;
    }

    public void Dispose() => mesh.Dispose();

    private void FindEffects()
    {
        if (!isStale)
            return;
        isStale = false;
        builtFor = default;
        effects.Clear();
        image.Object.GetComponents(effects);
        effects.RemoveAll(static effect => !effect.IsRunning);
    }
}
