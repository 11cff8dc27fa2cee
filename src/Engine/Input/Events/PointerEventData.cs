using System.Numerics;
using Engine.Cameras;
using Engine.Objects;
using Engine.Ui;

namespace Engine.Input.Events;

/// <summary>
/// What a mouse or finger does. One object goes with a pointer from press to release, and the event system reads back
/// what handlers write into it: an object put into <see cref="Dragged"/> takes the drag over.
/// </summary>
public class PointerEventData(EventSystem? eventSystem) : EventData(eventSystem)
{
    public const int NoPointer = -1;
    public const int MousePointer = 0;

    /// <summary>0 or above for a real pointer: the mouse is 0, and each finger has its own.</summary>
    public int PointerId { get; set; } = NoPointer;

    /// <summary>In pixels from the lower left. While a drag begins it is the place of the press.</summary>
    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>How far the pointer has moved since the last frame.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the wheel, up and to the right.</summary>
    public Vector2 ScrollDelta { get; set; }

    /// <summary>How many presses in a row came quickly and at one place.</summary>
    public int ClickCount { get; set; }

    /// <summary>Whether a release can still become a click.</summary>
    public bool IsEligibleForClick { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>Whether it was taken away from what it is at, as when the system takes the palm for a mistake: nobody has let go.</summary>
    public bool IsLost { get; internal set; }

    /// <summary>Whether a drag begins only after some way. To be switched off when a drag may follow.</summary>
    public bool UsesDragThreshold { get; set; } = true;

    /// <summary>What lies topmost under the pointer, if anything does.</summary>
    public Hit? Hit { get; set; }

    /// <summary>What lay topmost under the pointer when it was pressed.</summary>
    public Hit? PressHit { get; set; }

    /// <summary>The camera that saw the press; none when that lay over the screen.</summary>
    public Camera? PressCamera => PressHit?.Camera;

    /// <summary>What took the press and will get its end.</summary>
    public EngineObject? Pressed
    {
        get => field.IsAlive() ? field : null;
        set;
    }

    /// <summary>What is dragged, or will be when the pointer moves. Clearing it ends the drag without a further event.</summary>
    public EngineObject? Dragged
    {
        get => field.IsAlive() ? field : null;
        set;
    }

    public EngineObject? Entered
    {
        get => field.IsAlive() ? field : null;
        set;
    }

    /// <summary>What handled clicks where it was pressed.</summary>
    internal EngineObject? ClickHandler { get; set; }

    /// <summary>Whether it is pressed and nobody has been told.</summary>
    internal bool IsHeldBack { get; set; }

    /// <summary>The state of the world in which <see cref="Hit"/> was found.</summary>
    internal long SeenAt { get; set; } = -1;

    /// <summary>Of a finger or mouse that left in this frame.</summary>
    internal bool IsGone { get; set; }
}
