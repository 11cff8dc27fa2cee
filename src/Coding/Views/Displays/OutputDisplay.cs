namespace Programming.Block.Views;

/// <summary>The value that a data block has right now, while a program runs.</summary>
internal sealed class OutputDisplay : AbstractValueProviderDisplay, IOutputDisplay
{
    private object? lastValue;
    private bool isEnabled;
    private bool isSuspended;

    protected override Color NormalTextColor => Color.White;

    public override object? GetValue() => lastValue;

    public void SetSuspended(bool suspended)
    {
        isSuspended = suspended;
        UpdateVisibility();
    }

    public void SetEnabled(bool enabled)
    {
        isEnabled = enabled;
        if (!this.IsAlive())
            return;

        UpdateVisibility();
        SetPlatformFontStyle();
    }

    /// <summary>A running program sets it in every frame.</summary>
    public void SetDisplayedValue(object? value, ParameterValueType valueType, ValueFlavour valueFlavour)
    {
        if (Equals(value, lastValue) && valueType == ValueType && valueFlavour == CurrentValueFlavour)
            return;

        ValueType = valueType;
        lastValue = value;
        CurrentValueFlavour = valueFlavour;
        OnValueUpdated(value);
    }

    /// <summary>It may first wake because it was enabled.</summary>
    protected override void OnCreated() => SetEnabled(isEnabled);

    private void UpdateVisibility() => Object.SetActive(isEnabled && !isSuspended);
}
