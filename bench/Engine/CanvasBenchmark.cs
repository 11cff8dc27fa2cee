/*
 * Measures frames of a world canvas full of blocks: at rest, with one strip moving, and with the
 * camera zooming. FillCanvas builds 15 strips of 20 blocks and hooks drawing into the world's
 * Drawing phase, so each benchmark only changes something and steps the world. Drag and Zoom share
 * the step counter, from which they derive a position or a size that repeats.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using BenchmarkDotNet.Attributes;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Bench.Engine;

/// <summary>
/// A canvas of 300 blocks of five pictures and a text at 1280 × 800. Aims: nothing at rest, under 6 ms a frame while a
/// strip of 20 is dragged, under 12 ms while it zooms.
/// </summary>
[MemoryDiagnoser]
public class CanvasBenchmark
{
    private const int Width = 1280;
    private const int Height = 800;

    /// <summary>
    /// Static, so the five pictures are decoded once and shared by the images of all blocks.
    /// </summary>
    private static readonly Sprite[] Pictures = [.. new[] { "#f04020", "#20a0f0", "#30c060", "#f0c020", "#8040c0" }.Select(color => new Sprite(Texture.Decode(Encoding.UTF8.GetBytes(
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96"><rect width="96" height="96" rx="16" fill="{color}"/><circle cx="48" cy="48" r="30" fill="#fff"/></svg>"""))!))];

    private readonly World world = World.CreateStepped();
    private Camera camera = null!;
    private Transform strip = null!;
    private PixelBuffer frame;
    private int step;

    [GlobalSetup]
    public void FillCanvas()
    {
        world.Screen = new Screen(Width, Height, 96);
        // Four bytes for each pixel, and rows that follow each other without a gap: 1280 * 4 =
        // 5,120 bytes a row.
        frame = new PixelBuffer(Marshal.AllocHGlobal(Width * Height * 4), Width, Height, Width * 4);
        world.Phases.Drawing += () =>
        {
            // Without this test Rest would pay for a full drawing although nothing has changed.
            if (world.Display.IsOutdated)
                world.Display.Draw(frame);
        };

        camera = world.CreateObject("camera").AddComponent<Camera>(made => made.OrthographicSize = 4);
        var canvas = world.CreateObject("canvas").AddComponent<Canvas>(made => made.Mode = CanvasMode.World).Transform;
        canvas.LocalScale = new Vector3(0.01f);
        for (var row = 0; row < 15; row++)
        {
            // The field is overwritten for each row, so after the loop it holds the last strip, at
            // y = 350 - 14 * 50 = -350. That is the one Drag moves.
            strip = world.CreateObject("strip", canvas).AddComponent<RectTransform>();
            strip.LocalPosition = new Vector3(-600, 350 - row * 50, 0);
            for (var column = 0; column < 20; column++)
                AddBlock(strip, new Vector2(column * 62, 0), row * 20 + column);
        }

        // Some frames pass here, so that the first drawing isn't measured.
        for (var i = 0; i < 10; i++)
            world.Step();
    }

    [Benchmark]
    public void Rest() => world.Step();

    [Benchmark]
    public void Drag()
    {
        step++;
        // The two remainders have different periods: x runs from -600 to -501 in 100 steps, y from
        // -300 to 69 in 370. The path therefore repeats only after 3,700 steps.
        strip.LocalPosition = new Vector3(-600 + step % 100, -300 + step % 370, 0);
        world.Step();
    }

    [Benchmark]
    public void Zoom()
    {
        step++;
        // Swings between 6 and 4: a remainder of 0 gives 4 + 100 * 0.02 = 6, and one of 100 gives
        // 4.
        camera.OrthographicSize = 4 + MathF.Abs(step % 200 - 100) * 0.02f;
        world.Step();
    }

    private void AddBlock(Transform parent, Vector2 position, int number)
    {
        var block = world.CreateObject("block", parent).AddComponent<RectTransform>();
        block.AnchoredPosition = position;
        block.SizeDelta = new Vector2(60, 46);
        for (var i = 0; i < 5; i++)
        {
            // Starting from the block's number gives neighbours a different order of pictures.
            // Block 7 begins with picture 2 and goes on with 3, 4, 0 and 1.
            var picture = world.CreateObject("picture", block).AddComponent<Image>(made => made.Sprite = Pictures[(number + i) % Pictures.Length]).RectTransform;
            // Each picture is smaller than the one before, from 60 × 46 down to 28 × 22.
            picture.SizeDelta = new Vector2(60 - i * 8, 46 - i * 6);
        }

        var label = world.CreateObject("label", block).AddComponent<Label>();
        label.Text = $"{number}";
        label.Color = Color.Black;
        label.Style = label.Style with { Size = 12, Horizontal = HorizontalAlignment.Center, Vertical = VerticalAlignment.Middle };
    }
}
