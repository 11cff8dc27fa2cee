namespace Halix;

/// <summary>One of the icons that a project can have.</summary>
public sealed class UIProjectIconButton : Component
{
    /// <summary>Raised with its key by a tap, also when it is the chosen one already.</summary>
    public Action<bool, string>? onToggleValueChanged;

    [Authored]
    public Toggle IconToggle { get; set; } = null!;

    [Authored]
    public Image IconImage { get; set; } = null!;

    /// <summary>Shown while it is the chosen one.</summary>
    [Authored]
    public EngineObject SelectedContent { get; set; } = null!;

    public string? ImageKey => IconImage.Sprite?.Name;

    public void Setup(Sprite sprite)
    {
        IconImage.Sprite = sprite;
        IconToggle.ValueChanged += isOn =>
        {
            SelectedContent.SetActive(isOn);
            if (isOn)
                onToggleValueChanged?.Invoke(true, sprite.Name);
        };
    }

    /// <summary>Tells nobody.</summary>
    public void SetSelected(bool value)
    {
        IconToggle.SetWithoutEvent(value);
        SelectedContent.SetActive(value);
    }
}
