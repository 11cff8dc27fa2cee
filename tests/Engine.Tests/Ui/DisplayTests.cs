using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class DisplayTests : IDisposable
{
    private const int Size = 40;

    private readonly World world = World.CreateStepped();
    private readonly PixelBuffer frame = new(Marshal.AllocHGlobal(Size * Size * 4), Size, Size, Size * 4);
    private readonly Image image;

    public DisplayTests()
    {
        world.Screen = new Screen(Size, Size, 160);
        var canvas = world.CreateObject("canvas").AddComponent<Canvas>();
        image = canvas.Transform.AddChild<Image>("image", made => made.Color = new Color(1, 0, 0));
        image.RectTransform.SizeDelta = new Vector2(20, 20);
        DrawIfOutdated();
    }

    public void Dispose()
    {
        world.Dispose();
        Marshal.FreeHGlobal(frame.Address);
    }

    [Fact]
    public void A_frame_is_outdated_only_after_something_has_changed()
    {
        Assert.False(DrawIfOutdated());
        image.Color = new Color(1, 0, 0);
        image.RectTransform.SizeDelta = new Vector2(20, 20);
        Assert.False(DrawIfOutdated());

        image.Color = Color.White;
        Assert.True(DrawIfOutdated());
        image.Object.SetActive(false);
        Assert.True(DrawIfOutdated());
        Assert.False(DrawIfOutdated());
    }

    [Fact]
    public void Triangles_are_built_again_only_when_the_image_has_changed()
    {
        var effect = image.Object.AddComponent<Counting>();
        for (var i = 0; i < 3; i++)
            world.Display.Capture();
        Assert.Equal(1, effect.Builds);

        image.MarkChanged();
        world.Display.Capture();
        image.RectTransform.Width = 30;
        world.Display.Capture();
        Assert.Equal(3, effect.Builds);
    }

    [Fact]
    public void A_camera_draws_its_layers_off_the_screen_at_any_size()
    {
        var camera = world.CreateObject("camera").AddComponent<Camera>(made => (made.Enabled, made.OrthographicSize, made.ClearColor) = (false, 10, null));
        camera.Layers = 1u << 5;
        foreach (var (layer, x) in ((int, float)[])[(5, -5), (6, 5)])
        {
            var canvas = world.CreateObject("shown").AddComponent<Canvas>(made => made.Mode = CanvasMode.World);
            canvas.Object.Layer = layer;
            canvas.Object.AddComponent<Image>();
            (canvas.RectTransform.SizeDelta, canvas.Transform.Position) = (new Vector2(10, 10), new Vector3(x, 0, 0));
        }

        var picture = world.Display.Capture(camera, 80, 80);
        Assert.Equal((Color.White, Color.Clear, Color.Clear), (picture[20, 40], picture[60, 40], picture[20, 70]));
    }

    private bool DrawIfOutdated()
    {
        world.Step();
        var isOutdated = world.Display.IsOutdated;
        if (isOutdated)
            world.Display.Draw(frame);
        return isOutdated;
    }

    private sealed class Counting : MeshEffect
    {
        public int Builds { get; private set; }

        protected override void Modify(Mesh mesh) => Builds++;
    }
}
