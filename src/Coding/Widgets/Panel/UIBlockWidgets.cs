namespace Programming;

/// <summary>The parts of the widget panel. An "interactive" object is a control with all that comes and goes with it.</summary>
public sealed class UIBlockWidgets : Component
{
    /// <summary>What slides. It starts below the screen.</summary>
    [Authored]
    public RectTransform MovingPanel { get; set; } = null!;

    [Authored]
    public EngineObject InteractiveJoystick { get; set; } = null!;

    [Authored]
    public Joystick Joystick { get; set; } = null!;

    [Authored]
    public EngineObject InteractiveSlider { get; set; } = null!;

    [Authored]
    public Slider Slider { get; set; } = null!;

    /// <summary>How much a place of the slider is worth, without its sign.</summary>
    [Authored]
    public Curve SliderCurve { get; set; } = null!;

    [Authored]
    public EngineObject InteractiveButton { get; set; } = null!;

    /// <summary>What is pressed of the button.</summary>
    [Authored]
    public Image ButtonKnobImage { get; set; } = null!;

    [Authored]
    public EngineObject CounterGameObject { get; set; } = null!;

    [Authored]
    public UIBlockDigitManager DigitManager { get; set; } = null!;

    public bool IsAnyShown => InteractiveJoystick.ActiveSelf || InteractiveSlider.ActiveSelf || InteractiveButton.ActiveSelf || CounterGameObject.ActiveSelf;

    /// <summary>What is hidden is let go.</summary>
    public void Show(UIBlockType blockType, bool visible) => ObjectOf(blockType).SetActive(visible);

    private EngineObject ObjectOf(UIBlockType blockType) => blockType switch
    {
        UIBlockType.Joystick => InteractiveJoystick,
        UIBlockType.Slider => InteractiveSlider,
        UIBlockType.Counter => CounterGameObject,
        _ => InteractiveButton,
    };
}
