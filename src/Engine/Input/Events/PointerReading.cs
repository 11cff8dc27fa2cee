using System.Numerics;

namespace Engine.Input.Events;

/// <summary>What a device says of one pointer in this frame.</summary>
internal readonly record struct PointerReading(Vector2 Position)
{
    public bool WentDown { get; init; }

    public bool WentUp { get; init; }

    /// <summary>Ended, but not by the user: no click.</summary>
    public bool IsLost { get; init; }

    /// <summary>A finger that left the screen, or a mouse that left the window: it is over nothing any more.</summary>
    public bool IsGone { get; init; }

    public int ClickCount { get; init; }

    public Vector2 Scroll { get; init; }

    public bool IsAction => WentDown || WentUp || Scroll != Vector2.Zero;
}
