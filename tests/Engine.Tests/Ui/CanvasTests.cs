using System.Numerics;
using Engine.Cameras;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class CanvasTests
{
    private readonly World world = TestWorld.Create();
    private readonly Camera camera;
    private readonly Canvas canvas;
    private readonly RectTransform corner;

    public CanvasTests()
    {
        world.Screen = new Screen(1000, 800, 160);
        camera = world.CreateObject("camera").AddComponent<Camera>();
        canvas = world.CreateObject("canvas").AddComponent<Canvas>();
        corner = world.CreateObject("corner", canvas.Transform).AddComponent<RectTransform>();
        corner.AnchorMin = corner.AnchorMax = corner.Pivot = Vector2.One;
    }

    [Theory]
    [InlineData(true, 4, 0)]
    [InlineData(true, 10, 30)]
    [InlineData(false, 1, 30)]
    public void What_a_canvas_shows_stays_under_its_screen_point_however_the_camera_moves(bool isOrthographic, float size, float degrees)
    {
        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = camera;
        Assert.Equal(new Vector2(1000, 800), Round(camera.WorldToScreen(corner.Position)));

        camera.IsOrthographic = isOrthographic;
        camera.OrthographicSize = size;
        camera.Transform.Position = new Vector3(7, -3, -20);
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(degrees), 0.2f, 0.1f);
        Assert.Equal(new Vector2(1000, 800), Round(camera.WorldToScreen(corner.Position)));

        Assert.True(corner.TryScreenToLocal(new Vector2(990, 780), camera, out var local));
        Assert.Equal(new Vector2(-10, -20), Vector2.Round(local));
        Assert.False(corner.ContainsScreenPoint(new Vector2(899, 780), camera));
    }

    [Fact]
    public void The_enabled_scaler_sets_the_unit_and_a_canvas_put_into_the_world_stays_where_it_was()
    {
        var other = canvas.Object.AddComponent<CanvasScaler>(made => (made.Factor, made.Enabled) = (4, false));
        var scaler = canvas.Object.AddComponent<CanvasScaler>();
        scaler.Mode = ScaleMode.ReferenceResolution;
        scaler.ReferenceResolution = new Vector2(1280, 400);
        scaler.Match = 1;
        Assert.Equal((new Vector2(500, 400), new Vector3(1000, 800, 0)), (canvas.RectTransform.Size, corner.Position));
        (other.Enabled, scaler.Enabled) = (true, false);
        Assert.Equal(new Vector2(250, 200), canvas.RectTransform.Size);
        (other.Enabled, scaler.Enabled) = (false, true);

        canvas.Mode = CanvasMode.Camera;
        canvas.Camera = camera;
        camera.OrthographicSize = 4;
        canvas.Mode = CanvasMode.World;
        camera.OrthographicSize = 8;
        world.Screen = new Screen(100, 100, 160);
        Assert.Equal(0.02f, canvas.Transform.LocalScale.X, 1e-5f);
        Assert.Equal(new Vector2(500, 400), canvas.RectTransform.Size);
    }

    private static Vector2 Round(Vector3 point) => Vector2.Round(new Vector2(point.X, point.Y));
}
