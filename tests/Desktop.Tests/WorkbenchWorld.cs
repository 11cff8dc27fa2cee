/*
 * Runs the workbench scene in a stepped world and feeds it mouse and text input as records. The
 * constructor sets the screen before it loads the scene and takes two steps, so a test starts with
 * a scene that has already run. Gestures go through Tell, and Picture captures the display as the
 * last step left it.
 */
using System.Numerics;
using Desktop.Workbench;
using Engine.Clocks;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Pivra;

namespace Desktop.Tests;

/// <summary>The workbench without a window. Points count from the upper left, as on the desktop.</summary>
internal sealed class WorkbenchWorld : IDisposable
{
    public const int Width = 1280;
    public const int Height = 800;

    private readonly World world = new(new WorldSetup { Clock = new SteppedClockSource(), Resources = AppResources.Load() });

    public WorkbenchWorld()
    {
        world.Screen = new Screen(Width, Height, 96);
        world.Scenes.Register(WorkbenchScene.Name, WorkbenchScene.Build);
        world.Scenes.LoadSingle(WorkbenchScene.Name);
        world.Step(2);
    }

    public PixelTexture Picture => world.Display.Capture();

    public void Dispose() => world.Dispose();

    public void Drag(Vector2 from, Vector2 to)
    {
        Tell(InputRecord.MouseMoved(Upwards(from)));
        Tell(InputRecord.MousePressed(Upwards(from)));
        Tell(InputRecord.MouseMoved(Upwards(to)));
        Tell(InputRecord.MouseReleased(Upwards(to)));
    }

    public void Click(Vector2 at) => Drag(at, at);

    public void Type(string text) => Tell(InputRecord.TextTyped(text));

    /// <summary>
    /// Flips y within the screen: 0 becomes 799, and 799 becomes 0.
    /// </summary>
    private static Vector2 Upwards(Vector2 point) => new(point.X, Height - 1 - point.Y);

    /// <summary>
    /// Steps after each record, so a press and its release fall into different frames.
    /// </summary>
    private void Tell(InputRecord record)
    {
        world.Input.Push(record);
        world.Step();
    }
}
