/*
 * Sets up four pictures at different depths before a perspective camera of their own, which draws
 * into a part of the window. Build makes the camera first, because each call of Stand ties a
 * canvas and its drag handler to it. All four handlers move that one camera.
 */
using System.Numerics;
using Cardboard;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;

namespace Desktop.Workbench;

/// <summary>Flat pictures that stand at different depths before a perspective camera. Dragging looks around.</summary>
internal static class ToyStage
{
    private const float UnitsPerMeter = 50;

    public static void Build(World world, Rect viewport)
    {
        var camera = world.CreateObject("Stage camera").AddComponent<Camera>(made =>
        {
            made.Order = 1;
            made.Viewport = viewport;
            made.IsOrthographic = false;
            made.FieldOfView = 40;
            made.ClearColor = Color.FromHex("#f3dcae");
        });
        // The landscape is 18 away along Z and the red gear 5.5, so a sideways move shifts the
        // gear far more on the screen.
        camera.Transform.Position = new Vector3(0, 0.3f, -6);
        // A mask with one bit: layer 2 gives 4, so other layers stay out of this view.
        camera.Layers = 1u << WorkbenchScene.StageLayer;

        Stand(world, camera, "Workbench/Landscape", new Vector3(0, 3, 12), 34, Color.White);
        Stand(world, camera, "Signs/Gear", new Vector3(-2.6f, 0, 2.5f), 1.7f, Paints.Green);
        Stand(world, camera, "Signs/Star", new Vector3(0.4f, -0.2f, 1), 1.4f, Paints.Orange);
        Stand(world, camera, "Signs/Gear", new Vector3(2.6f, -0.3f, -0.5f), 1.3f, Paints.Red);
    }

    private static void Stand(World world, Camera camera, string picture, Vector3 position, float height, Color color)
    {
        var canvas = world.CreateObject(Path.GetFileName(picture)).AddComponent<Canvas>(made => (made.Mode, made.Camera) = (CanvasMode.World, camera));
        canvas.Object.Layer = WorkbenchScene.StageLayer;
        canvas.Transform.LocalPosition = position;
        canvas.Transform.LocalScale = new Vector3(1 / UnitsPerMeter);
        canvas.Object.Picture(picture).Tinted(color).TakingHits();
        // Scales width and height alike, which keeps the proportions. A height of 1.7 becomes 85
        // canvas units, which the scale of 1/50 turns back into 1.7.
        canvas.RectTransform.Size *= height * UnitsPerMeter / canvas.RectTransform.Height;
        canvas.Object.AddComponent<LookAround>(made => made.Camera = camera);
    }
}
