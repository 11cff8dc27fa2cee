using System.Numerics;
using BenchmarkDotNet.Attributes;
using Desktop;
using Engine.Drawing;
using Engine.Input;
using Halix;

namespace Bench.Tutorials;

/// <summary>
/// A frame may take 16 ms while the slider is pulled through the pages, and 12 ms while the picture is zoomed. Pictures are
/// decoded beside the frames, but a stepped world waits for that: the window's frames are shorter than those measured here.
/// </summary>
public class InstructionsBenchmark
{
    private readonly PixelTexture screen = new(1280, 800);

    private HeadlessApp app = null!;
    private BuildingInstructionsController instructions = null!;
    private int frame;

    [GlobalSetup]
    public void OpenInstructions()
    {
        app = new HeadlessApp();
        app.Open(211, isBuilt: false);
        instructions = app.World.FindComponent<BuildingInstructionsController>()!;
        app.World.MoveMouse(new Vector2(640, 400));
        RunFrame();
    }

    [GlobalCleanup]
    public void Quit() => app.Dispose();

    /// <summary>From end to end in two seconds.</summary>
    [Benchmark]
    public void PullSlider()
    {
        instructions.Slider.NormalizedValue = Math.Abs(frame++ % 240 - 120) / 120f;
        RunFrame();
    }

    [Benchmark]
    public void Zoom()
    {
        app.World.Input.Push(InputRecord.WheelTurned(new Vector2(0, frame++ / 30 % 2 == 0 ? 0.3f : -0.3f)));
        RunFrame();
    }

    private void RunFrame()
    {
        app.World.Step();
        screen.Write(pixels => app.World.Display.Draw(pixels));
    }
}
