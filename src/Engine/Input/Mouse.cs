using System.Numerics;

namespace Engine.Input;

/// <summary>The mouse and its primary button in this frame. The button changes at most once a frame.</summary>
public sealed class Mouse
{
    private readonly TapCounter clicks = new();

    /// <summary>From its first movement over the window until it leaves that.</summary>
    public bool IsPresent { get; private set; }

    /// <summary>In pixels from the lower left.</summary>
    public Vector2 Position { get; private set; }

    public bool WentDown { get; private set; }

    public bool IsHeld { get; private set; }

    public bool WentUp { get; private set; }

    /// <summary>Notches turned in this frame, up and to the right.</summary>
    public Vector2 Wheel { get; private set; }

    /// <summary>How many presses in a row came quickly and at one place.</summary>
    public int ClickCount => clicks.Count;

    internal bool HasButtonChanged => WentDown || WentUp;

    /// <summary>Whether it went up without anybody letting go.</summary>
    internal bool IsLost { get; private set; }

    internal bool HasLeft { get; private set; }

    internal void BeginFrame()
    {
        WentDown = WentUp = IsLost = HasLeft = false;
        Wheel = default;
    }

    internal void Move(Vector2 position)
    {
        IsPresent = true;
        Position = position;
    }

    internal void Press(Vector2 position, double now)
    {
        Move(position);
        if (IsHeld)
            return;
        WentDown = IsHeld = true;
        CountClick(position, now);
    }

    internal void CountClick(Vector2 position, double now) => clicks.Add(position, now);

    internal void Release(Vector2 position)
    {
        Move(position);
        WentUp = IsHeld;
        IsHeld = false;
    }

    internal void Lose()
    {
        WentUp = IsLost = IsHeld;
        IsHeld = false;
    }

    /// <summary>While its button is held it belongs to the window wherever it is.</summary>
    internal void Leave()
    {
        HasLeft = IsPresent && !IsHeld;
        IsPresent &= IsHeld;
    }

    internal void Turn(Vector2 notches) => Wheel += notches;
}
