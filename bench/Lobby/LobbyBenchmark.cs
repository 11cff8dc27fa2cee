/*
 * Measures frames of the complete lobby at rest and under four kinds of change. Build starts the
 * app in a stepped world, lets it settle, builds the lobby and hooks in the drawing, and only then
 * fetches the camera controller and the lobby root that the benchmarks act on. Each benchmark
 * makes its change and then steps the world once.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Halix;
using Pivra;

namespace Bench.Lobby;

/// <summary>
/// One frame of the workshop. Aims: under 8 ms at 1280 × 800 and under 16 ms at 1920 × 1200; at rest, between fidgets, under
/// 0.8 ms, which is 5 % of a core.
/// </summary>
[MemoryDiagnoser]
public class LobbyBenchmark
{
    private World world = null!;
    private LobbyCameraController eye = null!;
    private LobbyRoot lobby = null!;
    private int step;

    [Params(1280, 1920)]
    public int Width { get; set; }

    [GlobalSetup]
    public void Build()
    {
        var height = Width * 5 / 8;
        var frame = new PixelBuffer(Marshal.AllocHGlobal(Width * height * 4), Width, height, Width * 4);
        world = World.CreateStepped(new WorldSetup { Resources = AppResources.Load(), Platform = new PlatformIdentity { Screen = new Screen(Width, height, 96) } });
        App.Start(world, AppResources.ListBlueprints());
        ContentRoot.Start(world);
        Prefs.SetIsFirstTimeOpen(false);
        world.StepSeconds(0.5);
        world.Build(() => LobbyWorldBuilder.Build(world));
        (eye, lobby) = (LobbyCameraController.Instance, LobbyRoot.Instance);
        // With chance ruled out, a fidget plays only when the Fidget benchmark asks for it, and
        // Rest stays at rest.
        lobby.FidgetProbability = 0;
        world.Phases.Drawing += () =>
        {
            // A frame without changes costs no drawing, which is what Rest is to show.
            if (world.Display.IsOutdated)
                world.Display.Draw(frame);
        };
        world.StepSeconds(1);
    }

    [GlobalCleanup]
    public void End()
    {
        world.Dispose();
        App.End();
    }

    [Benchmark]
    public void Rest() => world.Step();

    [Benchmark]
    public void Fidget()
    {
        // Starts a fidget only when none is running, so the animation plays through and begins
        // again. Without such a button the pattern fails and only the step remains.
        if (lobby.GetModelButton(ModelType.Halixo) is { IsAnimatingFidget: false } robot)
            robot.PlayFidget();
        world.Step();
    }

    [Benchmark]
    public void Pan()
    {
        // Swings between -15 and 15; a full swing takes about 628 frames.
        eye.SetCameraPosition(new Vector3(15 * MathF.Sin(step++ / 100f), 0, 0));
        world.Step();
    }

    [Benchmark]
    public void Zoom()
    {
        // Goes smoothly from 0 to 1 and back: step 0 gives 0.5 - 0.5 = 0, and step 38 gives nearly
        // 1. A full round takes about 75 frames.
        var share = 0.5f - MathF.Cos(step++ / 12f) / 2;
        eye.LobbyCamera.Transform.Position = Vector3.Lerp(eye.ZoomedOutValue, lobby.GetModelButton(ModelType.Cat)!.CameraPosition, share);
        LobbyCameraController.EnableInput(false);
        world.Step();
    }

    [Benchmark]
    public void Tint()
    {
        if (!lobby.VisualController.IsAnimating)
            lobby.VisualController.PlayModelSelected(reverse: step++ % 2 == 1, immediately: false);
        world.Step();
    }
}
