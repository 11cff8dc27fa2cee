namespace Kivo.Core.UI;

public sealed class CustomInputField : InputField
{
    /// <summary>With the text that it holds then.</summary>
    public event Action<string>? onSelect;

    public override void OnSelect(EventData eventData)
    {
        base.OnSelect(eventData);
        onSelect?.Invoke(Text);
    }
}
