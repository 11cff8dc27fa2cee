/*
 * Checks what the display draws and when it finds a new frame necessary, on a screen of 40 by 40
 * pixels. The constructor centres a red image of 20 by 20, covering pixels 10 to 30 both ways, and
 * draws once so that tests start from an up-to-date frame. DrawIfOutdated steps, draws if needed
 * and tells whether it was. Other tests use Capture and compare single pixels.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Layouts;

namespace Engine.Tests.Ui;

public sealed class DisplayTests : IDisposable
{
    private const int Size = 40;

    private readonly World world = TestWorld.Create();
    /// <summary>
    /// Unmanaged memory of four bytes a pixel, which the garbage collector does not free; Dispose
    /// gives it back after the world is gone.
    /// </summary>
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
        // Setting values equal to the present ones must not count as a change.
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
    public void It_is_outdated_too_when_a_camera_or_a_shown_picture_has_gone()
    {
        var camera = world.CreateObject("camera").AddComponent<Camera>();
        image.Sprite = new Sprite(new PixelTexture(1, 1));
        // Uses up the changes made by the setup, so that the next results come from the camera and
        // the texture alone.
        DrawIfOutdated();

        camera.Enabled = false;
        Assert.True(DrawIfOutdated());
        world.Destroy(image.Sprite.Texture);
        Assert.True(DrawIfOutdated());
    }

    [Fact]
    public void A_picture_that_cannot_be_read_costs_neither_the_frame_nor_its_layout()
    {
        var broken = image.Transform.Parent!.AddChild<HorizontalLayout>("row").Transform.AddChild<Image>("broken", made =>
        {
            // Three bytes are no picture, so reading them fails once the image is needed.
            made.Sprite = new Sprite(PixelTexture.Packaged(() => [1, 2, 3], "broken"));
            (made.Mode, made.Fill) = (ImageMode.Filled, new Fill(FillMethod.Horizontal, 0.1f));
        });
        var above = image.Transform.Parent!.AddChild<Image>("above", made => made.Color = new Color(0, 0, 1));
        above.RectTransform.SizeDelta = new Vector2(10, 10);
        // The fitter widens the blue image from 10 to 16, so it covers 12 to 28. Pixel 27 is blue
        // only if layout ran despite the broken picture, while pixel 11 still shows the red one
        // behind.
        above.Object.AddComponent<SizeFitter>(made => made.Width = FitMode.Preferred);
        above.Object.AddComponent<LayoutElement>(made => made.PreferredWidth = 16);
        world.Step();

        var picture = world.Display.Capture();
        Assert.Equal((new Color(1, 0, 0), new Color(0, 0, 1)), (picture[11, 20], picture[27, 20]));
        // Assert.All also passes on an empty list, so the check that follows makes sure an error
        // was logged at all.
        Assert.All(world.Log.Errors, error => Assert.Contains(broken.Object.Name, error.Text));
        Assert.NotEmpty(world.TakeErrors());
    }

    [Fact]
    public void Triangles_are_built_again_only_when_the_image_has_changed()
    {
        var effect = image.Object.AddComponent<Counting>();
        for (var i = 0; i < 3; i++)
            world.Display.Capture();
        Assert.Equal(1, effect.Builds);

        // Marking the image and resizing it cost one build each, on top of the single build for
        // the three captures above.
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
        // A size of 10 shows 20 units over 80 pixels, 4 to a unit. The canvas on layer 5 covers x
        // 0 to 40 and y 20 to 60. The second point lies on the canvas of layer 6, which the camera
        // leaves out, and the third lies above the first canvas.
        Assert.Equal((Color.White, Color.Clear, Color.Clear), (picture[20, 40], picture[60, 40], picture[20, 70]));
    }

    [Fact]
    public void What_lies_before_a_camera_fills_the_screen_wherever_that_has_panned()
    {
        var camera = world.CreateObject("camera").AddComponent<Camera>(made => made.OrthographicSize = Size / 2);
        // The camera shows one unit per pixel, so this pans by half a pixel. Both opposite corners
        // must still be fully covered by the stretched image.
        camera.Transform.Position = new Vector3(0.5f, 0.5f, 0);
        var canvas = world.CreateObject("before").AddComponent<Canvas>(made => (made.Mode, made.Camera) = (CanvasMode.Camera, camera));
        canvas.Transform.AddChild<Image>("ground").RectTransform.Stretch();

        var picture = world.Display.Capture();
        Assert.Equal((Color.White, Color.White), (picture[0, 0], picture[Size - 1, Size - 1]));
    }

    /// <summary>
    /// Steps first so that pending changes take effect, and returns the state from before drawing,
    /// because drawing makes the frame current again.
    /// </summary>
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
