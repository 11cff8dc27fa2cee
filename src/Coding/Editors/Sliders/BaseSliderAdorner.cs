/*
 * Keeps a slider and a clamped CurrentValue in step and passes changes on to SetRawValue. A move
 * of the slider arrives through its ValueChanged event, while UpdateParameterValue goes the other
 * way and moves the slider first. The event is subscribed only when the adorner becomes visible,
 * so setting the range in Initialize commits nothing.
 */
using System.Numerics;
using Modules.Common.Input;

namespace Programming;

/// <summary>Chooses a whole number of a range, and commits each one at once.</summary>
internal abstract class BaseSliderAdorner : BaseAdorner
{
    [Authored]
    public Button? ResetButton { get; set; }

    [Authored]
    public Slider Slider { get; set; } = null!;

    public float MinValue { get; private set; }

    public float MaxValue { get; private set; }

    protected float CurrentValue
    {
        get;
        set => field = Math.Clamp(value, MinValue, MaxValue);
    }

    public override void Initialize(AdornerContainerView container)
    {
        base.Initialize(container);
        ResetButton?.Clicked += ResetValue;
        SetAllowedInterval(-100, 100);
        AdornerPreferredNonRetinaSize = new Vector2(120, 150);
        SetKeyboardInput();
    }

    /// <summary>
    /// CurrentValue is not clamped again here; the new range counts from its next assignment.
    /// </summary>
    public void SetAllowedInterval(float min, float max) => (Slider.MinValue, Slider.MaxValue) = (MinValue, MaxValue) = (min, max);

    /// <summary>Moves the knob without committing anything.</summary>
    public override void OnAdornerBecomingVisible(object? initialValue)
    {
        base.OnAdornerBecomingVisible(initialValue);
        // Unsubscribed while the knob is set, so that opening commits nothing and opening again
        // does not subscribe twice. A null value counts as 0.
        Slider.ValueChanged -= UpdateParameterValueFromSlider;
        UpdateValueFromWithin(Rounding.HalfToEven(Convert.ToDouble(initialValue)));
        Slider.ValueChanged += UpdateParameterValueFromSlider;
    }

    public override void UpdateParameterValue(float newValue)
    {
        UpdateValueFromWithin(newValue);
        SetRawValue(CurrentValue);
    }

    public void ResetValue() => UpdateParameterValue(Convert.ToSingle(Container.DefaultValue));

    protected virtual void SetKeyboardInput()
    {
        // Slider is read when the key is pressed, so the jobs follow a slider that a subclass
        // swaps in later.
        KeyboardInputListener.AddKeyJob(this, () => Slider.Value++, KeyCodeUtils.GetKeyCodesForIncrease());
        KeyboardInputListener.AddKeyJob(this, () => Slider.Value--, KeyCodeUtils.GetKeyCodesForDecrease());
    }

    protected virtual void UpdateValueFromWithin(float newValue)
    {
        // The slider gets the clamped value: with -100 to 100, 130 sets both to 100.
        CurrentValue = newValue;
        Slider.Value = CurrentValue;
    }

    private void UpdateParameterValueFromSlider(float newValue)
    {
        CurrentValue = newValue;
        SetRawValue(CurrentValue);
    }
}
