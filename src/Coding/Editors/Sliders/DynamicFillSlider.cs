using System.Numerics;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>
/// A slider on which zero is easy to hit: a band around it all means zero. Its <see cref="Slider.Value"/> is where the
/// knob is; what that stands for is its <see cref="LogicalValue"/>, which it tells in whole numbers.
/// </summary>
internal sealed class DynamicFillSlider : Slider
{
    /// <summary>The band's share of the range.</summary>
    private const float DeadZoneFraction = 0.1f;

    private float logicalValue;

    /// <summary>Its anchors span the part of its parent that is filled.</summary>
    [Authored]
    public RectTransform DynamicFillRect { get; set; } = null!;

    public SliderFillArea CurrentFillType { get; private set; }

    public float LogicalValue
    {
        get => logicalValue;
        set
        {
            if (!value.Approximately(logicalValue))
                Set(LogicalToPhysical(value), tells: true);
        }
    }

    /// <summary>How far the band reaches to either side. There is none where it would touch an end.</summary>
    public float DeadZone => (MaxValue - MinValue) * DeadZoneFraction / 2 is var reach && reach < -MinValue && reach < MaxValue ? reach : 0;

    public float PhysicalToLogical(float physical) => MathF.Abs(physical) <= DeadZone ? 0 : LineFor(physical).Evaluate(physical);

    public float LogicalToPhysical(float logical)
    {
        logical = Math.Clamp(logical, MinValue, MaxValue);
        return logical.Approximately(0) ? 0 : LineFor(logical).InverseEvaluate(logical);
    }

    public void SetFillType(SliderFillArea fillType)
    {
        CurrentFillType = fillType;
        DynamicFillRect.Object.SetActive(fillType is SliderFillArea.Left or SliderFillArea.Right or SliderFillArea.Middle);
        UpdateRects(Value);
    }

    public override void OnPointerUp(PointerEventData eventData)
    {
        base.OnPointerUp(eventData);
        if (MathF.Abs(Value) <= DeadZone)
            Set(0, tells: true);
    }

    /// <summary>The keys belong to its editor.</summary>
    public override void OnType(TypeEventData eventData)
    {
    }

    protected override void OnCreated() => ValueChanged += UpdateRects;

    protected override void Set(float newValue, bool tells)
    {
        base.Set(newValue, tells: false);
        logicalValue = PhysicalToLogical(Value);
        if (tells)
            Tell(Rounding.HalfToEven(logicalValue));
    }

    /// <summary>From the edge of the band on that side, which means zero, to the end, which means itself.</summary>
    private Line LineFor(float value) => value < 0 ? new Line(-DeadZone, 0, MinValue, MinValue) : new Line(DeadZone, 0, MaxValue, MaxValue);

    private void UpdateRects(float value)
    {
        var share = MaxValue > MinValue ? Math.Clamp((value - MinValue) / (MaxValue - MinValue), 0, 1) : 0;
        var start = CurrentFillType switch
        {
            SliderFillArea.Right => 1,
            SliderFillArea.Middle => 0.5f,
            _ => 0,
        };

        var (from, to) = (MathF.Min(start, share), MathF.Max(start, share));
        (DynamicFillRect.AnchorMin, DynamicFillRect.AnchorMax) = Direction == SliderDirection.Up
            ? (new Vector2(0.5f, from), new Vector2(0.5f, to))
            : (new Vector2(from, 0.5f), new Vector2(to, 0.5f));
    }

    private readonly struct Line(float timeStart, float valueStart, float timeEnd, float valueEnd)
    {
        private float Slope => (valueEnd - valueStart) / (timeEnd - timeStart);

        private float Offset => valueEnd - (Slope * timeEnd);

        public float Evaluate(float time) => (Slope * time) + Offset;

        public float InverseEvaluate(float value) => (value - Offset) / Slope;
    }
}
