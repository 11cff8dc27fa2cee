/*
 * Gives a view a close button, shown only if the composition allows dismissal, and passes its
 * clicks on as an event for the panel to act on.
 */
namespace Halix;

public abstract class DismissableConnectionDialogContent : AbstractConnectionDialogContent
{
    public event Action? onDismissClicked;

    [Authored]
    public ButtonBehaviour DismissButton { get; set; } = null!;

    /// <summary>
    /// An override that doesn't call this leaves the button as it is, as UIBatteryMessageContent
    /// does.
    /// </summary>
    public override void SetContent(CompositionContent content) => DismissButton.Object.SetActive(content is DismissableCompositionContent { Dismissable: true });

    protected override void OnCreated() => DismissButton.onClicked += () => onDismissClicked?.Invoke();
}
