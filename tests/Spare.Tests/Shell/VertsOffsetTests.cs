using System.Numerics;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Ui;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class VertsOffsetTests : ShellTest
{
    private readonly Image image;

    public VertsOffsetTests()
    {
        image = OnCanvas(canvas => Square<CanvasGroup>(canvas)).GetComponent<Image>()!;
        image.Sprite = new Sprite(new PixelTexture(100, 100), new Rect(0, 50, 100, 50), border: new Border(10, 5, 20, 5));
    }

    [Fact]
    public void Corners_are_moved_and_tinted_unless_the_image_is_sliced()
    {
        var red = new Color(1, 0, 0);
        image.Object.AddComponent<UIVertsOffset>(effect => effect.TopLeftOffset = new(new Vector2(5, 7), red));
        Assert.Equal(new Vertex(new Vector3(-45, 57, 0), red, new Vector2(0, 1)), DrawnCorners()[1]);

        image.Mode = ImageMode.Sliced;
        Assert.Equal(36, DrawnCorners().Count);
    }

    private List<Vertex> DrawnCorners()
    {
        var spy = image.GetComponent<Spy>() ?? image.Object.AddComponent<Spy>();
        World.Destroy(World.Display.Capture());
        return spy.Corners;
    }

    private sealed class Spy : MeshEffect
    {
        public List<Vertex> Corners { get; private set; } = [];

        protected override void Modify(Mesh mesh) => Corners = [.. Enumerable.Range(0, mesh.VertexCount).Select(index => mesh[index])];
    }
}
