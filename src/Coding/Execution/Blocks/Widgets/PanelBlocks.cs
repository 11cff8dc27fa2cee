/*
 * Shows, hides and sets the controls of the on-screen panel, and reads values back from it. The
 * plain show and hide blocks only pass a control type and a flag to their base class, which calls
 * UIBlockWidgetPanel. Showing a slider or counter also sets its value, so those two have an
 * Execute of their own. Without a panel the instructions change nothing and the values are their
 * defaults.
 */
namespace Programming.AtomicBlocks;

internal sealed class ShowJoystickInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Joystick, visible: true);

internal sealed class HideJoystickInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Joystick, visible: false);

internal sealed class ShowButtonInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Button, visible: true);

internal sealed class HideButtonInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Button, visible: false);

internal sealed class HideSliderInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Slider, visible: false);

internal sealed class HideCounterInstruction() : UIVisibilityBlockInterpreter(UIBlockType.Counter, visible: false);

internal sealed class ShowSliderInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var value = parameters[0].IntValue(scope);
        // The parameter is evaluated before this, so if that throws, the slider is left as it was.
        UIBlockWidgetPanel.Instance?.UpdateBlockVisibility(UIBlockType.Slider, visible: true, updateUI: true);
        UIBlockWidgetPanel.Instance?.SetSlider(value);
    }
}

internal sealed class ShowCounterInstruction : SimpleInstruction
{
    protected override void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope)
    {
        var value = parameters[0].NumberValue(scope);
        UIBlockWidgetPanel.Instance?.UpdateBlockVisibility(UIBlockType.Counter, visible: true, updateUI: true);
        UIBlockWidgetPanel.Instance?.SetCounter(value);
    }
}

/// <summary>What a control has last reported.</summary>
internal abstract class UIValue(UIBlockType blockType, int valueIndex, object defaultValue) : AbstractValueProvider
{
    /// <summary>
    /// With no panel the ?. skips the index as well, so the default comes back just as for a null
    /// entry: false for the button, 0 for slider and counter.
    /// </summary>
    public override object? GetValue(IValueReadAccess scope) => UIBlockWidgetPanel.Instance?.GetLatestValues(blockType)[valueIndex] ?? defaultValue;
}

internal sealed class ButtonInputValue() : UIValue(UIBlockType.Button, valueIndex: 0, defaultValue: false);

internal sealed class SliderInputValue() : UIValue(UIBlockType.Slider, valueIndex: 0, defaultValue: 0f);

internal sealed class CounterInputValue() : UIValue(UIBlockType.Counter, valueIndex: 0, defaultValue: 0f);
