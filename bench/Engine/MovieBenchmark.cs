using System.Runtime.InteropServices;
using BenchmarkDotNet.Attributes;
using Engine.Drawing;
using Engine.Files;
using Engine.Movies;
using Engine.Objects;
using Engine.Platform;

namespace Bench.Engine;

/// <summary>A shipped film in a window of 1920 × 1200.</summary>
[MemoryDiagnoser]
public class MovieBenchmark
{
    private static readonly string Film = Path.Combine(Folders.Shipped("streaming"), "Videos", "Hints", "cat-eats.mp4");

    private readonly Movie movie = new(File.ReadAllBytes(Film));
    private readonly World world = World.CreateStepped();
    private byte[] pixels = [];
    private PixelBuffer window;
    private int frame;

    [GlobalSetup]
    public void Open()
    {
        pixels = new byte[4 * movie.Width * movie.Height];
        world.Screen = new Screen(1920, 1200, 96);
        window = new PixelBuffer(Marshal.AllocHGlobal(1920 * 1200 * 4), 1920, 1200, 1920 * 4);
    }

    /// <summary>Goes on beside the frames. Aim: under 10 ms. A slow machine still has 67 for each picture.</summary>
    [Benchmark]
    public void Decode() => movie.Decode(frame++ % movie.FrameCount, pixels);

    /// <summary>Four frames, for one of which a picture is decoded and shown. Aim: under 15 ms.</summary>
    [Benchmark]
    public void Play()
    {
        if (world.FindComponent<MoviePlayer>() is null)
            MoviePlayer.Play(world, FileUrl.Of(Film), Color.Black);
        for (var i = 0; i < 4; i++)
        {
            world.Step();
            if (world.Display.IsOutdated)
                world.Display.Draw(window);
        }
    }
}
