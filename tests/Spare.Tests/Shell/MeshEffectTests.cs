using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Shell;

public sealed class MeshEffectTests : ImageEffectTest
{
    [Fact]
    public void Corners_are_moved_and_tinted_unless_the_image_is_sliced()
    {
        var red = new Color(1, 0, 0);
        Image.Object.AddComponent<UIVertsOffset>(effect => effect.TopLeftOffset = new(new Vector2(5, 7), red));
        Assert.Equal(new Vertex(new Vector3(-45, 57, 0), red, new Vector2(0, 1)), DrawnCorners()[1]);

        Image.Mode = ImageMode.Sliced;
        Assert.Equal(36, DrawnCorners().Count);
    }

    [Fact]
    public void Upright_noise_runs_from_the_bottom_to_the_top()
    {
        Image.Object.AddComponent<UIVerticalNoise>(noise => noise.From = noise.To = 2);
        var rights = DrawnCorners().Where(corner => corner.Position.X == 100).Distinct().ToList();

        Assert.Equal([-50, -45, 45, 50], rights.Select(right => right.Position.Y));
        Assert.Equal([0.5f, 0.55f, 0.95f, 1], rights.Select(right => right.TexturePoint.Y));
    }
}
