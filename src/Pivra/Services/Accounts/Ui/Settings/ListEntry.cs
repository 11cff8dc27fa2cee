namespace Kivo.Core.UI;

/// <summary>A line in one of the settings' lists. A remote control selects the entry; a pointer presses its button, which has no links.</summary>
public abstract class ListEntry : Selectable
{
    [Authored]
    public Label Text { get; set; } = null!;

    /// <summary>A flag, or the sign of a legal text.</summary>
    [Authored]
    public Image Picture { get; set; } = null!;

    [Authored]
    public Button Button { get; set; } = null!;

    public override void OnSelect(EventData eventData)
    {
        base.OnSelect(eventData);
        TellPanelOfSelection();
    }

    protected override void OnCreated() => Button.Clicked += OnClicked;

    protected abstract void OnClicked();

    protected abstract void TellPanelOfSelection();
}
