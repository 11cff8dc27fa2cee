/*
 * Checks which objects lie under a screen point or along a ray, and in which order. The tests
 * build canvases and images around the middle of an 800 by 600 screen, at (400, 300), and compare
 * object names from the topmost down. HitsAt asks for the hits at a point, while the last test
 * casts rays from a camera. The world is not stepped in between, so changes to the scene have to
 * show in the very next query.
 */
using System.Numerics;
using Engine.Cameras;
using Engine.Geometry;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Engine.Tests.Ui;

public sealed class HitTests
{
    private readonly World world = TestWorld.Create();

    public HitTests() => world.Screen = new Screen(800, 600, 160);

    [Fact]
    public void What_lies_on_top_comes_first_across_cameras_canvases_and_children()
    {
        var camera = world.CreateObject("camera").AddComponent<Camera>();
        var far = MakeCanvas("far", CanvasMode.World, depth: 30);
        var near = MakeCanvas("near", CanvasMode.World, depth: 20);
        var upper = MakeCanvas("upper", CanvasMode.World, depth: 40, order: 1);
        var over = MakeCanvas("over", CanvasMode.Overlay);
        MakeImage("over.1", over);
        MakeImage("over.1.1", MakeImage("over.2", over));
        foreach (var canvas in (Transform[])[near, far, upper])
            MakeImage(canvas.Object.Name + ".1", canvas);
        // The overlay comes before what cameras show. Among the world canvases the higher order
        // wins even from depth 40, then the nearer depth. Within a canvas, later siblings and
        // children lie above earlier ones and parents.
        Assert.Equal(["over.1.1", "over.2", "over.1", "upper.1", "near.1", "far.1"], HitsAt(400, 300));

        over.Children[0].SetAsLastSibling();
        near.Object.Layer = 3;
        near.Children[0].Object.Layer = 3;
        // The mask 1 has just the bit of layer 0, so the near canvas on layer 3 drops out.
        camera.Layers = 1;
        Assert.Equal(["over.1", "over.1.1", "over.2", "upper.1", "far.1"], HitsAt(400, 300));

        // The camera now covers x from 480 to 800, so a point at 400 misses its canvases, while
        // the overlay needs no camera.
        camera.Viewport = new Rect(0.6f, 0, 0.4f, 1);
        Assert.Equal(["over.1", "over.1.1", "over.2"], HitsAt(400, 300));
    }

    [Fact]
    public void Groups_masks_and_switches_let_pointers_through()
    {
        var canvas = MakeCanvas("canvas", CanvasMode.Overlay);
        MakeImage("ground", canvas);
        var panel = MakeImage("panel", canvas);
        panel.SizeDelta = new Vector2(40, 40);
        panel.Object.AddComponent<Mask>();
        var wide = MakeImage("wide", panel);
        // The panel covers 380 to 420 across, so 410 lies inside the mask and 430 outside it,
        // though the wide image reaches that far. An inverse mask swaps the two sides for the
        // child but leaves the panel's own hit as it is.
        Assert.Equal(["wide", "panel", "ground"], HitsAt(410, 310));
        Assert.Equal(["ground"], HitsAt(430, 310));

        panel.Object.GetComponent<Mask>()!.IsInverse = true;
        Assert.Equal(["panel", "ground"], HitsAt(410, 310));
        Assert.Equal(["wide", "ground"], HitsAt(430, 310));

        wide.Object.AddComponent<CanvasGroup>().BlocksHits = false;
        panel.Object.GetComponent<Image>()!.TakesHits = false;
        Assert.Equal(["ground"], HitsAt(410, 310));

        world.Destroy(canvas.Children[0].Object);
        Assert.Empty(HitsAt(410, 310));
    }

    [Fact]
    public void A_ray_through_a_perspective_camera_meets_the_nearest_box_or_picture()
    {
        var camera = world.CreateObject("camera").AddComponent<Camera>(made => made.IsOrthographic = false);
        camera.Transform.Position = new Vector3(0, 5, -10);
        var picture = MakeCanvas("picture", CanvasMode.World, depth: 10);
        picture.Object.AddComponent<Image>();
        // A depth scale of 0 leaves the canvas without an invertible matrix, and the ray must find
        // it all the same.
        picture.LocalScale = new Vector3(0.1f, 0.1f, 0);
        var crate = world.CreateObject("crate").AddComponent<HitBox>().Transform;
        crate.Position = new Vector3(2, 5, 4);
        crate.LocalScale = new Vector3(2);

        // The middle of the screen looks straight along z at x 0 and y 5, past the crate centred
        // at x 2. From z -10 to the picture at z 10 it travels 20, so a reach of 19 falls short.
        var past = camera.RayAt(new Vector2(400, 300));
        var through = camera.RayAt(Flat(camera.WorldToScreen(new Vector3(2.5f, 5, 3))));
        Assert.Equal(("picture", 20), (world.Views.Cast(past)?.Object.Name, world.Views.Cast(past)?.Distance));
        Assert.Equal("crate", world.Views.Cast(through)?.Object.Name);
        Assert.Null(world.Views.Cast(past, reach: 19));

        static Vector2 Flat(Vector3 point) => new(point.X, point.Y);
    }

    private Transform MakeCanvas(string name, CanvasMode mode, float depth = 0, int order = 0)
    {
        var canvas = world.CreateObject(name).AddComponent<Canvas>();
        (canvas.Mode, canvas.Order) = (mode, order);
        canvas.Transform.LocalPosition = new Vector3(0, 0, depth);
        return canvas.Transform;
    }

    private RectTransform MakeImage(string name, Transform parent) => world.CreateObject(name, parent).AddComponent<Image>().RectTransform;

    private string[] HitsAt(float x, float y)
    {
        var hits = new List<Hit>();
        world.Views.FindHits(new Vector2(x, y), hits);
        return [.. hits.Select(hit => hit.Object.Name)];
    }
}
