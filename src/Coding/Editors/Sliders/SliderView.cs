namespace Programming;

/// <summary>A slider with all that may stand around it. Its editor takes away what the value has no use for.</summary>
internal sealed class SliderView : UiComponent
{
    [Authored]
    public DynamicFillSlider DynamicFillSlider { get; set; } = null!;

    [Authored]
    public Image MinIconImage { get; set; } = null!;

    [Authored]
    public Image MaxIconImage { get; set; } = null!;

    [Authored]
    public List<EngineObject> ZeroIndicators { get; set; } = [];

    [Authored]
    public EngineObject BlueKnob { get; set; } = null!;

    [Authored]
    public EngineObject NormalKnob { get; set; } = null!;
}
