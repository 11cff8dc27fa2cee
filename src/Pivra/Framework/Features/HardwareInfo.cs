namespace Modules.Common.Features;

/// <summary>A row of the developer settings that tells something about the hardware.</summary>
public sealed class HardwareInfo : UiComponent
{
    [Authored]
    public Label DescriptionText { get; set; } = null!;

    [Authored]
    public Label InfoText { get; set; } = null!;

    public void Setup(string description, string infoText)
    {
        Object.Name = description;
        DescriptionText.Text = description;
        InfoText.Text = infoText;
    }
}
