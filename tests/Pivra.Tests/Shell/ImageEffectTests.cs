using Engine.Drawing;
using Engine.Geometry;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class ImageEffectTests : ShellTest
{
    private readonly Image image;

    public ImageEffectTests()
    {
        image = OnCanvas(canvas => Square<CanvasGroup>(canvas)).GetComponent<Image>()!;
        image.Sprite = new Sprite(new PixelTexture(100, 100), new Rect(0, 50, 100, 50), border: new Border(10, 5, 20, 5));
    }

    [Fact]
    public void Noise_cuts_the_space_between_the_borders_into_parts_and_wavers_across_them()
    {
        image.Object.AddComponent<UIHorizontalNoise>(noise => noise.Parts = 2);
        var tops = DrawnCorners().Where(corner => corner.Position.Y > 0).Distinct().ToList();

        Assert.Equal([-50, -40, -5, 30, 50], tops.Select(top => top.Position.X));
        Assert.Equal([0, 0.1f, 0.5f, 0.8f, 1], tops.Select(top => top.TexturePoint.X));
        Assert.All(tops, top => Assert.InRange(top.Position.Y, 50, 75));

        World.StepSeconds(0.3);
        Assert.NotEqual(tops[2].Position.Y, DrawnCorners().First(corner => corner.Position is { X: -5, Y: > 0 }).Position.Y);
    }

    [Fact]
    public void Upright_noise_runs_from_the_bottom_to_the_top()
    {
        image.Object.AddComponent<UIVerticalNoise>(noise => noise.From = noise.To = 2);
        var rights = DrawnCorners().Where(corner => corner.Position.X == 100).Distinct().ToList();

        Assert.Equal([-50, -45, 45, 50], rights.Select(right => right.Position.Y));
        Assert.Equal([0.5f, 0.55f, 0.95f, 1], rights.Select(right => right.TexturePoint.Y));
    }

    [Theory]
    [InlineData(0, new[] { 255, 255, 255, 255, 255 })]
    [InlineData(0.5f, new[] { 0, 0, 128, 255, 255 })]
    [InlineData(1, new[] { 0, 0, 0, 0, 0 })]
    public void The_fade_sweeps_from_left_to_right(float value, int[] alphas)
    {
        image.Sprite = new Sprite(new PixelTexture(4, 4));
        image.Object.AddComponent<UIHorizontalNoise>(noise => noise.Parts = 4);
        image.Object.AddComponent<UIHorizontalFade>(fade => fade.TrailValue = 0.2f);
        image.Object.AddComponent<UIFadeModifier>().DoAnimation(value);

        Assert.Equal(alphas, DrawnCorners().DistinctBy(corner => corner.Position.X).Select(corner => (int)corner.Color.ToBytes().A));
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
