/*
 * Runs the program without a window and steers it with a mouse. The screen gets its size before
 * the app starts, and the hub and the rest of the headless app boot only when Whole or Hub is
 * first used. Disposing ends the world, then the app, and last fails the test if any error was
 * logged, so errors during shutdown count too.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using StandIns.Hubs;

namespace Desktop.Tests;

/// <summary>The program without its window. Points count from the upper left, as on the desktop.</summary>
internal sealed class DesktopWorld : IDisposable
{
    public const int Width = 1280;
    public const int Height = 800;

    public DesktopWorld(int width = Width, int height = Height)
    {
        Resize(width, height);
        App.Start(World, AppResources.ListBlueprints());
    }

    /// <summary>
    /// The fixed seed makes random choices repeat from run to run.
    /// </summary>
    public World World { get; } = World.CreateStepped(new WorldSetup { Random = new Random(1), Resources = AppResources.Load() });

    /// <summary>Boots when it is first asked for.</summary>
    public HeadlessApp Whole => field ??= new HeadlessApp(World);

    public SimulatedHub Hub => Whole.Hub;

    public PixelTexture Picture => World.Display.Capture();

    public void Dispose()
    {
        World.Dispose();
        App.End();
        Assert.Empty(World.Log.Errors);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        Hold(from, to);
        World.ReleaseMouse(Upwards(to));
    }

    /// <summary>Drags without letting go.</summary>
    public void Hold(Vector2 from, Vector2 to)
    {
        World.MoveMouse(Upwards(from));
        World.PressMouse(Upwards(from));
        World.MoveMouse(Upwards(to));
    }

    public void Click(Vector2 at) => Drag(at, at);

    public void Resize(int width, int height) => World.Screen = new Screen(width, height, 96);

    /// <summary>
    /// Flips the vertical axis for the engine, which counts from the bottom: at a height of 800,
    /// row 0 becomes 799. The current height is used, so it stays right after Resize.
    /// </summary>
    private Vector2 Upwards(Vector2 point) => new(point.X, World.Screen.Height - 1 - point.Y);
}
