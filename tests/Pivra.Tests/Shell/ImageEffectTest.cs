using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;

namespace Pivra.Tests.Shell;

/// <summary>Base of tests of what changes an image's mesh. The sprite is the upper half of its texture, with borders.</summary>
public abstract class ImageEffectTest : ShellTest
{
    protected ImageEffectTest()
    {
        Image = OnCanvas(canvas => Square<CanvasGroup>(canvas)).GetComponent<Image>()!;
        Image.Sprite = new Sprite(new PixelTexture(100, 100), new Rect(0, 50, 100, 50), border: new Border(10, 5, 20, 5));
    }

    protected Image Image { get; }

    protected List<Vertex> DrawnCorners()
    {
        var spy = Image.GetComponent<Spy>() ?? Image.Object.AddComponent<Spy>();
        World.Destroy(World.Display.Capture());
        return spy.Corners;
    }

    private sealed class Spy : MeshEffect
    {
        public List<Vertex> Corners { get; private set; } = [];

        protected override void Modify(Mesh mesh) => Corners = [.. Enumerable.Range(0, mesh.VertexCount).Select(index => mesh[index])];
    }
}
