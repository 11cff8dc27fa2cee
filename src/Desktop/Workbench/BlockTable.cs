using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;

namespace Desktop.Workbench;

/// <summary>A table that is seen through a camera of its own: the wheel zooms it, and its blocks can be dragged.</summary>
internal sealed class BlockTable(Kit kit)
{
    private const float UnitsPerMeter = 100;

    private static readonly Material[] Tones =
    [
        Kit.Enamel("#6db5f2", "#2f7fd6", "#c3e2ff", "#1d5594"),
        Kit.Enamel("#7fd694", "#3aa655", "#cdf5d6", "#23753a"),
        Kit.Enamel("#ffb347", "#f08a24", "#ffe0b0", "#b8620f"),
        Kit.Enamel("#f08a7d", "#d9483b", "#ffd0c9", "#962c22"),
    ];

    public void Build(World world, Rect viewport)
    {
        var camera = world.CreateObject("Table camera").AddComponent<Camera>(made =>
        {
            made.Order = 1;
            made.Viewport = viewport;
            made.OrthographicSize = 1.1f;
            made.ClearColor = Color.FromHex("#b7dfe8");
        });
        var canvas = world.CreateObject("Table").AddComponent<Canvas>(made =>
        {
            (made.Mode, made.Camera) = (CanvasMode.World, camera);
        });
        canvas.Object.Layer = WorkbenchScene.TableLayer;
        canvas.Transform.LocalScale = new Vector3(1 / UnitsPerMeter);
        camera.Layers = 1u << WorkbenchScene.TableLayer;

        var ground = canvas.Transform.AddChild<Image>("Ground", made => made.Color = Color.Clear);
        ground.RectTransform.SizeDelta = new Vector2(4000, 4000);
        ground.Object.AddComponent<WheelZoom>(made => made.Camera = camera);
        ground.Object.Layer = WorkbenchScene.TableLayer;
        for (var i = 0; i < 8; i++)
            AddBlock(canvas.Transform, i);
    }

    private void AddBlock(Transform table, int number)
    {
        var block = table.AddChild<Image>($"Block {number}", made =>
        {
            made.Sprite = kit.Picture("Block");
            made.Mode = ImageMode.Sliced;
            made.Color = Color.Black;
            made.Material = Tones[number % Tones.Length];
        });
        block.RectTransform.SizeDelta = new Vector2(76, 72);
        block.RectTransform.AnchoredPosition = new Vector2((number - 3.5f) * 78, 0);
        block.Object.AddComponent<Draggable>();
        var icon = kit.Mark(block.Transform, number % 2 == 0 ? "Gear" : "Star", Color.White);
        icon.RectTransform.SizeDelta = new Vector2(44, 44);
        block.Object.Layer = icon.Object.Layer = WorkbenchScene.TableLayer;
    }
}
