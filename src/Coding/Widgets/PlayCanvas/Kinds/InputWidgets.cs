namespace Programming;

/// <summary>Blocks read it; what they write to it is ignored.</summary>
internal abstract class PlayCanvasInputWidget : PlayCanvasWidget
{
    public sealed override void SetValue(object? newValue)
    {
    }
}

/// <summary>1 while it is held, else 0.</summary>
internal sealed class PlayCanvasButtonWidget : PlayCanvasInputWidget
{
    private bool pressed;

    [Authored]
    public Button Button { get; set; } = null!;

    public override object? GetValue() => pressed ? 1 : 0;

    public void OnPointerDown() => pressed = true;

    public void OnPointerUp() => pressed = false;

    protected override void OnCreated() => WidgetGrip.Of(Button).HeldChanged += isHeld => pressed = isHeld;
}

/// <summary>Goes back to 0 when it is let go.</summary>
internal sealed class PlayCanvasVerticalSliderWidget : PlayCanvasInputWidget
{
    [Authored]
    public Slider Slider { get; set; } = null!;

    public override object? GetValue() => Slider.Value;

    protected override void OnCreated() => WidgetGrip.Of(Slider).HeldChanged += isHeld =>
    {
        if (!isHeld)
            Slider.Value = 0;
    };
}

/// <summary>Forwards while the first of its buttons is held and backwards with the second; both together are 0.</summary>
internal sealed class PlayCanvas2ButtonWidget : PlayCanvasInputWidget
{
    private WidgetGrip upper = null!;
    private WidgetGrip lower = null!;

    [Authored]
    public int ReturnValue { get; set; } = 100;

    public override object? GetValue() => GetValueState();

    public int GetValueState() => (upper.IsHeld ? ReturnValue : 0) - (lower.IsHeld ? ReturnValue : 0);

    protected override void OnCreated()
    {
        var buttons = Object.GetComponentsInChildren<Button>();
        (upper, lower) = (WidgetGrip.Of(buttons[0]), WidgetGrip.Of(buttons[1]));
    }
}

/// <summary>A number that the first of its buttons steps up, the second sets to 0 and the third steps down.</summary>
internal sealed class PlayCanvas3ButtonWidget : PlayCanvasInputWidget
{
    [Authored]
    public int StepSize { get; set; } = 10;

    [Authored]
    public (int Min, int Max) MinMax { get; set; } = (-100, 100);

    public int CurrentValue { get; private set; }

    public override object? GetValue() => CurrentValue;

    public void UpperButtonClicked() => CurrentValue = Math.Min(CurrentValue + StepSize, MinMax.Max);

    public void MidButtonClicked() => CurrentValue = 0;

    public void LowerButtonClicked() => CurrentValue = Math.Max(CurrentValue - StepSize, MinMax.Min);

    protected override void OnCreated()
    {
        var buttons = Object.GetComponentsInChildren<Button>();
        buttons[0].Clicked += UpperButtonClicked;
        buttons[1].Clicked += MidButtonClicked;
        buttons[2].Clicked += LowerButtonClicked;
    }
}

/// <summary>The ground under the other widgets. Its value is its picture.</summary>
internal sealed class PlayCanvasBackground : PlayCanvasInputWidget
{
    public override object? GetValue() => GetComponent<Image>()!.Sprite;
}
