using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>Flat pictures that stand at different depths before a perspective camera. Dragging looks around.</summary>
internal sealed class ToyStage(Kit kit)
{
    private const float UnitsPerMeter = 50;

    public void Build(World world, Rect viewport)
    {
        var camera = world.CreateObject("Stage camera").AddComponent<Camera>(made =>
        {
            made.Order = 1;
            made.Viewport = viewport;
            made.IsOrthographic = false;
            made.FieldOfView = 40;
            made.ClearColor = Color.FromHex("#f3dcae");
        });
        camera.Transform.Position = new Vector3(0, 0.3f, -6);
        camera.Layers = 1u << WorkbenchScene.StageLayer;

        Stand(world, camera, "Landscape", new Vector3(0, 3, 12), 34, Color.White);
        Stand(world, camera, "Gear", new Vector3(-2.6f, 0, 2.5f), 1.7f, Kit.Green);
        Stand(world, camera, "Star", new Vector3(0.4f, -0.2f, 1), 1.4f, Kit.Orange);
        Stand(world, camera, "Gear", new Vector3(2.6f, -0.3f, -0.5f), 1.3f, Kit.Red);
    }

    private void Stand(World world, Camera camera, string picture, Vector3 position, float height, Color color)
    {
        var canvas = world.CreateObject(picture).AddComponent<Canvas>(made => (made.Mode, made.Camera) = (CanvasMode.World, camera));
        canvas.Object.Layer = WorkbenchScene.StageLayer;
        canvas.Transform.LocalPosition = position;
        canvas.Transform.LocalScale = new Vector3(1 / UnitsPerMeter);
        canvas.Object.AddComponent<Image>(made => (made.Sprite, made.Color) = (kit.Picture(picture), color));
        canvas.Object.GetComponent<Image>()!.SetNaturalSize();
        canvas.RectTransform.Size *= height * UnitsPerMeter / canvas.RectTransform.Height;
        canvas.Object.AddComponent<LookAround>(made => made.Camera = camera);
    }
}
