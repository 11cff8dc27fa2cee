using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Pivra;
using StandIns;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Desktop.Tests;

/// <summary>The program without its window. Points count from the upper left, as on the desktop.</summary>
internal sealed class DesktopWorld : IDisposable
{
    public const int Width = 1280;
    public const int Height = 800;

    /// <param name="open">Builds what is to be seen.</param>
    public DesktopWorld(Action<World> open)
    {
        World.Screen = new Screen(Width, Height, 96);
        App.Start(World);
        Hub.Plug(Socket.C, IoType.VisionSensor);
        _ = new BlePlugin(World, new Phone()) { Peripherals = { Hub } };
        open(World);
        World.StepSeconds(1);
    }

    public World World { get; } = World.CreateStepped(new WorldSetup { Resources = AppResources.Load() });

    public SimulatedHub Hub { get; } = new(HubModel.Hub64, "02:00:00:00:00:01");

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

    private Vector2 Upwards(Vector2 point) => new(point.X, World.Screen.Height - 1 - point.Y);
}
