/*
 * Shows one message, with a close button and a hints button where the composition asks for them.
 * SetContent must run before each showing, because OnVisibilityTrue reads the stored composition
 * to decide on the hints button, and hiding forgets it.
 */
namespace Halix;

/// <summary>A picture and a line: switch the hub on, plug something in, something went wrong.</summary>
public sealed class UIGenericMessageContent : DismissableConnectionDialogContent
{
    private MessageCompositionContent? _content;

    /// <summary>At most once for each showing.</summary>
    public event Action? onHintsClicked;

    [Authored]
    public Label HeaderTextElement { get; set; } = null!;

    [Authored]
    public Image VisualContentElement { get; set; } = null!;

    [Authored]
    public ButtonBehaviour HintsButton { get; set; } = null!;

    [Authored]
    public UIModifier HintsVisibilityModifier { get; set; } = null!;

    public override void SetContent(CompositionContent content)
    {
        base.SetContent(content);
        // Any other kind of composition throws here.
        _content = (MessageCompositionContent)content;
        HeaderTextElement.Text = content.Header;
        VisualContentElement.Sprite = content.Illustration;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HintsButton.onClicked += AskForHints;
    }

    protected override void OnVisibilityTrue()
    {
        // Shown without content, the view leaves the hints button as it was.
        if (_content is null)
            return;

        HintsButton.Object.SetActive(_content.DisplayHintsButton);
        if (!_content.DisplayHintsButton)
            return;

        // AskForHints switched it off at the last tap, so each showing has to switch it on again.
        HintsButton.Interactable = true;
        BringIn(HintsButton, HintsVisibilityModifier);
    }

    protected override void OnVisibilityFalse() => _content = null;

    private void AskForHints()
    {
        // Off before the event is raised, so further taps can't queue the hints again.
        HintsButton.Interactable = false;
        onHintsClicked?.Invoke();
    }
}
