using System.Numerics;
using Engine.Objects;

namespace Engine.Input;

/// <summary>Plays the user of a stepped world, frame by frame, for tests and tools.</summary>
public static class UserHand
{
    private const int DragFrames = 5;

    public static void MoveMouse(this World world, Vector2 position) => Play(world, InputRecord.MouseMoved(position));

    public static void PressMouse(this World world, Vector2 position) => Play(world, InputRecord.MousePressed(position));

    public static void ReleaseMouse(this World world, Vector2 position) => Play(world, InputRecord.MouseReleased(position));

    public static void Click(this World world, Vector2 position)
    {
        world.PressMouse(position);
        world.ReleaseMouse(position);
    }

    /// <summary>Presses at the first place, passes the others in a few frames each, and releases at the last.</summary>
    public static void Drag(this World world, params ReadOnlySpan<Vector2> way)
    {
        world.PressMouse(way[0]);
        for (var i = 1; i < way.Length; i++)
        {
            for (var frame = 1; frame <= DragFrames; frame++)
                world.MoveMouse(Vector2.Lerp(way[i - 1], way[i], (float)frame / DragFrames));
        }

        world.ReleaseMouse(way[^1]);
    }

    /// <summary>Clicks a thing where a user could. It throws when something else lies in the way, and says what.</summary>
    /// <param name="name">Of an active object, or of several that lie somewhere within each other: "Dialog/Yes".</param>
    public static void Tap(this World world, string name) => world.Click(world.PointOn(name));

    public static void Tap(this World world, Component thing) => world.Click(HandAim.PointOn(thing.Object));

    /// <param name="by">In pixels, y upwards.</param>
    public static void Drag(this World world, string name, Vector2 by)
    {
        var start = world.PointOn(name);
        world.Drag(start, start + by);
    }

    /// <param name="onto">Its middle is where the drag ends; it needn't take hits.</param>
    public static void Drag(this World world, string name, string onto) => world.Drag(world.PointOn(name), HandAim.MiddleOf(HandAim.Find(world, onto)));

    /// <summary>A point of the screen at which a pointer meets the thing.</summary>
    public static Vector2 PointOn(this World world, string name) => HandAim.PointOn(HandAim.Find(world, name));

    public static Vector2 PointOn(this World world, Component thing) => HandAim.PointOn(thing.Object);

    public static void TurnWheel(this World world, float notches) => Play(world, InputRecord.WheelTurned(new Vector2(0, notches)));

    public static void Type(this World world, string text) => Play(world, InputRecord.TextTyped(text));

    /// <summary>Strikes a key while others are held.</summary>
    public static void Strike(this World world, KeyCode key, params ReadOnlySpan<KeyCode> held)
    {
        foreach (var modifier in held)
            world.Input.Push(InputRecord.KeyPressed(modifier, (long)modifier));
        world.Input.Push(InputRecord.KeyPressed(key, (long)key));
        world.Input.Push(InputRecord.KeyReleased((long)key));
        foreach (var modifier in held)
            world.Input.Push(InputRecord.KeyReleased((long)modifier));
        world.Step();
    }

    private static void Play(World world, in InputRecord record)
    {
        world.Input.Push(record);
        world.Step();
    }
}
