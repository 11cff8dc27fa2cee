using System.Numerics;
using Engine.Geometry;
using Engine.Input.Events;
using Engine.Objects;

namespace Engine.Input;

/// <summary>
/// What the devices of a world do in this frame. Records are pushed between frames, by the window or by a test or tool
/// in its place, and read at the start of the next one.
/// </summary>
public sealed class InputState
{
    private readonly World world;
    private readonly Queue<InputRecord> waiting = new();
    private readonly PinchFingers pinch;
    private double lastPressOrRelease = double.NegativeInfinity;

    internal InputState(World world)
    {
        this.world = world;
        pinch = new PinchFingers(world, Mouse, TouchScreen);
    }

    public Keyboard Keyboard { get; } = new();

    public Mouse Mouse { get; } = new();

    public TouchScreen TouchScreen { get; } = new();

    /// <summary>
    /// What the device's accelerometer feels, in g: x to the right of the screen, y to its top, z out of it. A device
    /// without one lies on its back.
    /// </summary>
    public Vector3 Acceleration { get; set; } = new(0, 0, -1);

    /// <summary>
    /// How long the user had pressed nothing, and let go of nothing, before the latest press of a button, finger or key.
    /// In seconds of game time, so that a slow frame between two quick presses doesn't pass for a rest.
    /// </summary>
    public double RestBeforePress { get; private set; } = double.PositiveInfinity;

    public IClipboard Clipboard { get; set; } = new PrivateClipboard();

    /// <summary>
    /// Where on the screen text is being entered, in pixels; none while there is no need for it. The window switches
    /// typing and input methods on by it.
    /// </summary>
    public Rect? TextArea { get; set; }

    /// <summary>Turns pointers into events for objects. A world need not have one.</summary>
    public EventSystem? EventSystem { get; internal set; }

    /// <summary>While there is one it gets all records, and the world only learns that what was held is let go.</summary>
    internal Action<InputRecord>? Diversion { get; set; }

    public void Push(in InputRecord record) => waiting.Enqueue(record);

    internal void RunFrame()
    {
        // A slow frame between two quick clicks mustn't make single ones of them.
        var now = world.Clock.Time;
        Keyboard.BeginFrame();
        Mouse.BeginFrame();
        TouchScreen.BeginFrame();
        pinch.BeginFrame(now);

        while (waiting.TryPeek(out var record) && !MustWait(record))
        {
            waiting.Dequeue();
            world.StayAwake();
            MeasureRest(record.Kind);
            Diversion?.Invoke(record);
            if (Diversion is null || record.Kind is InputRecordKind.KeyReleased or InputRecordKind.MouseReleased or InputRecordKind.MouseLost or InputRecordKind.MouseLeft or InputRecordKind.FingerLost)
                Take(record, now);
            else
                Miss(record, now);
        }

        EventSystem?.RunFrame();
    }

    /// <summary>
    /// A press and its release never fall into one frame, and nothing moves after them in theirs: so whoever looks
    /// once a frame sees both, where they happened. Nor do two keys, whose order would be lost.
    /// </summary>
    private bool MustWait(in InputRecord record) => record.Kind switch
    {
        InputRecordKind.MouseMoved or InputRecordKind.MousePressed or InputRecordKind.MouseReleased or InputRecordKind.MouseLost or InputRecordKind.MouseLeft => Mouse.HasButtonChanged,
        InputRecordKind.FingerDown or InputRecordKind.FingerMoved or InputRecordKind.FingerUp or InputRecordKind.FingerLost => TouchScreen.HasLandedOrLifted(record.Source),
        InputRecordKind.KeyPressed => Keyboard.WasStruck,
        _ => false,
    };

    private void MeasureRest(InputRecordKind kind)
    {
        var isPress = kind is InputRecordKind.MousePressed or InputRecordKind.FingerDown or InputRecordKind.KeyPressed;
        if (isPress)
            RestBeforePress = world.Clock.Time - lastPressOrRelease;
        if (isPress || kind is InputRecordKind.MouseReleased or InputRecordKind.FingerUp or InputRecordKind.KeyReleased)
            lastPressOrRelease = world.Clock.Time;
    }

    /// <summary>A diverted tap still counts as the first half of a double click.</summary>
    private void Miss(in InputRecord record, double now)
    {
        switch (record.Kind)
        {
            case InputRecordKind.MousePressed:
                Mouse.CountClick(record.Position, now);
                EventSystem?.MissClick(record.Position);
                break;
            case InputRecordKind.FingerDown:
                TouchScreen.CountTap(record.Position, now);
                EventSystem?.MissClick(record.Position);
                break;
            case InputRecordKind.FingerUp:
                TouchScreen.Lose(record.Source);
                break;
        }
    }

    private void Take(in InputRecord record, double now)
    {
        switch (record.Kind)
        {
            case InputRecordKind.MouseMoved:
                Mouse.Move(record.Position);
                break;
            case InputRecordKind.MousePressed:
                pinch.Lift();
                Mouse.Press(record.Position, now);
                break;
            case InputRecordKind.MouseReleased:
                Mouse.Release(record.Position);
                break;
            case InputRecordKind.MouseLost:
                Mouse.Lose();
                break;
            case InputRecordKind.MouseLeft:
                Mouse.Leave();
                break;
            case InputRecordKind.WheelTurned when Keyboard.IsControlDown:
                pinch.Turn(record.Position.Y, now);
                break;
            case InputRecordKind.WheelTurned:
                Mouse.Turn(record.Position);
                break;
            case InputRecordKind.TrackpadPinched:
                pinch.Spread(record.Factor, now);
                break;
            case InputRecordKind.FingerDown:
                TouchScreen.Land(record.Source, record.Position, now);
                break;
            case InputRecordKind.FingerMoved:
                TouchScreen.Move(record.Source, record.Position);
                break;
            case InputRecordKind.FingerUp:
                TouchScreen.Move(record.Source, record.Position, TouchPhase.Ended);
                break;
            case InputRecordKind.FingerLost:
                TouchScreen.Lose(record.Source);
                break;
            case InputRecordKind.KeyPressed:
                Keyboard.Press(record);
                break;
            case InputRecordKind.KeyReleased:
                Keyboard.Release(record);
                break;
            case InputRecordKind.TextTyped:
                Keyboard.Type(record.Text);
                break;
            case InputRecordKind.TextComposed:
                Keyboard.Type(record.Text, isDraft: true);
                break;
        }
    }
}
