using System.Numerics;

namespace Engine.Input;

/// <summary>
/// One thing that happened on a device, as the window reports it, or a test or tool in its place. Positions are
/// pixels from the lower left corner of the screen.
/// </summary>
public readonly record struct InputRecord
{
    public InputRecordKind Kind { get; private init; }

    /// <summary>Where the mouse or the finger is; for the wheel, how far it turned.</summary>
    public Vector2 Position { get; private init; }

    /// <summary>Tells fingers, and keys of the keyboard, from one another.</summary>
    public long Source { get; private init; }

    public KeyCode Key { get; private init; }

    public bool IsRepeat { get; private init; }

    public string Text { get; private init; }

    public float Factor { get; private init; }

    public static InputRecord MouseMoved(Vector2 position) => new() { Kind = InputRecordKind.MouseMoved, Position = position };

    /// <summary>The primary button; the others have no part in this.</summary>
    public static InputRecord MousePressed(Vector2 position) => new() { Kind = InputRecordKind.MousePressed, Position = position };

    public static InputRecord MouseReleased(Vector2 position) => new() { Kind = InputRecordKind.MouseReleased, Position = position };

    /// <summary>Its button is held no more, but nobody has let go: no click.</summary>
    public static InputRecord MouseLost() => new() { Kind = InputRecordKind.MouseLost };

    /// <summary>It is over the window no more.</summary>
    public static InputRecord MouseLeft() => new() { Kind = InputRecordKind.MouseLeft };

    /// <param name="notches">Positive when turned away from the user, or to the right.</param>
    public static InputRecord WheelTurned(Vector2 notches) => new() { Kind = InputRecordKind.WheelTurned, Position = notches };

    /// <param name="factor">How much farther apart the fingers on the trackpad are than they were: above 1 spreads them.</param>
    public static InputRecord TrackpadPinched(float factor) => new() { Kind = InputRecordKind.TrackpadPinched, Factor = factor };

    public static InputRecord FingerDown(long finger, Vector2 position) => new() { Kind = InputRecordKind.FingerDown, Source = finger, Position = position };

    public static InputRecord FingerMoved(long finger, Vector2 position) => new() { Kind = InputRecordKind.FingerMoved, Source = finger, Position = position };

    public static InputRecord FingerUp(long finger, Vector2 position) => new() { Kind = InputRecordKind.FingerUp, Source = finger, Position = position };

    /// <summary>The system took the touch away: it ends, but was no tap.</summary>
    public static InputRecord FingerLost(long finger) => new() { Kind = InputRecordKind.FingerLost, Source = finger };

    /// <param name="key">What the key means with the modifiers held; <see cref="KeyCode.None"/> for one without a number.</param>
    /// <param name="source">The key on the keyboard, which <see cref="KeyReleased(long)"/> names again.</param>
    /// <param name="isRepeat">Whether it only repeats since it is held.</param>
    public static InputRecord KeyPressed(KeyCode key, long source, bool isRepeat = false) =>
        new() { Kind = InputRecordKind.KeyPressed, Key = key, Source = source, IsRepeat = isRepeat };

    public static InputRecord KeyReleased(long source) => new() { Kind = InputRecordKind.KeyReleased, Source = source };

    /// <summary>Finished text, from the keyboard or an input method.</summary>
    public static InputRecord TextTyped(string text) => new() { Kind = InputRecordKind.TextTyped, Text = text };

    /// <summary>Text that an input method is still working on. It replaces what it reported before; empty ends it.</summary>
    public static InputRecord TextComposed(string text) => new() { Kind = InputRecordKind.TextComposed, Text = text };

    /// <summary>The same as it happens on a part of the screen.</summary>
    /// <param name="corner">That part's lower left.</param>
    internal InputRecord SeenFrom(Vector2 corner) => Kind == InputRecordKind.WheelTurned ? this : this with { Position = Position - corner };
}
