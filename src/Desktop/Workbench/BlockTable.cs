/*
 * Builds a canvas in the world on the table layer, and a camera that draws only that layer into
 * the given viewport. The camera comes first, because the canvas and the wheel zoom both need it.
 * A clear ground carries the wheel zoom, and the eight blocks laid in a row on the same canvas get
 * a Draggable each.
 */
using System.Numerics;
using Cardboard;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.HubWindow;

namespace Desktop.Workbench;

/// <summary>A table that is seen through a camera of its own: the wheel zooms it, and its blocks can be dragged.</summary>
internal static class BlockTable
{
    private const float UnitsPerMeter = 100;

    private static readonly Material[] Tones = [Enamel.Of(Paints.Blue), Enamel.Of(Paints.Green), Enamel.Of(Paints.Orange), Enamel.Of(Paints.Red)];

    public static void Build(World world, Rect viewport)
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
        // Sizes on the canvas are thus hundredths of a world unit: a block of 76 is 0.76 wide.
        canvas.Transform.LocalScale = new Vector3(1 / UnitsPerMeter);
        camera.Layers = 1u << WorkbenchScene.TableLayer;

        canvas.Area("Ground", Color.Clear).Center(width: 4000, height: 4000).With<WheelZoom>(made => made.Camera = camera);
        for (var i = 0; i < 8; i++)
            AddBlock(canvas.Transform, i);
    }

    private static void AddBlock(Transform table, int number)
    {
        // Block 0 is centred at -3.5 × 78 = -273 and block 7 at 273, so the row lies around the
        // middle, with gaps of 2.
        var block = table.Sliced("Workbench/Block").Named($"Block {number}").Center(x: (number - 3.5f) * 78, width: 76, height: 72).Tinted(Color.Black);
        block.Material = Tones[number % Tones.Length];
        block.With<Draggable>();
        block.Picture(number % 2 == 0 ? Sign.Gear : Sign.Star, size: 44).Tinted(Color.White);
    }
}
