namespace Programming;

/// <summary>One place of a display, for hosts that build meters of their own. It is dark where the number is padded.</summary>
public sealed class PlayCanvasDigitalMeterWidgetDigit : Component
{
    private char paddingChar;

    [Authored]
    public Label TextField { get; set; } = null!;

    public void Initialize(char paddingChar, char initialValue)
    {
        this.paddingChar = paddingChar;
        SetValue(initialValue);
    }

    public void SetValue(char newValue)
    {
        TextField.Text = newValue.ToString();
        TextField.Enabled = newValue != paddingChar;
    }
}
