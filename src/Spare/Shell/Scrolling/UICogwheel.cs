using System.Numerics;

namespace Halix;

/// <summary>Turns as a scroll view moves, as if it were driven by it.</summary>
public sealed class UICogwheel : UiComponent
{
    private Vector2 _lastValue;

    [Authored]
    public ScrollView ScrollRect { get; set; } = null!;

    /// <summary>Degrees for the whole way from end to end.</summary>
    [Authored]
    public float RotationFactor { get; set; } = 1;

    [Authored]
    public bool RotateOnVertical { get; set; } = true;

    protected override void OnCreated()
    {
        ScrollRect.PositionChanged += Turn;
        _lastValue = ScrollRect.NormalizedPosition;
    }

    protected override void OnDestroyed() => ScrollRect.PositionChanged -= Turn;

    private void Turn(Vector2 position)
    {
        var way = _lastValue - position;
        Transform.LocalRotation *= Turning.By((RotateOnVertical ? way.Y : way.X) * RotationFactor);
        _lastValue = position;
    }
}
