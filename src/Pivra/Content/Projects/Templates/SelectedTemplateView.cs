namespace Halix;

/// <summary>The preview of the selected template. It takes whatever room the template area has below its list.</summary>
public sealed class SelectedTemplateView : Component
{
    private Routine? loading;

    /// <summary>Forwards, it brings the preview.</summary>
    [Authored]
    public UICanvasGroupModifier CanvasGroupModifier { get; set; } = null!;

    [Authored]
    public SelectedTemplateButton Button { get; set; } = null!;

    public void SetSelected(TemplateButtonData buttonData)
    {
        StopRoutine(loading);
        loading = StartRoutine(Button.DoSetup(buttonData));
        if (buttonData.HasPreview)
            ShowTemplate();
        else
            HideTemplate();
    }

    public void ShowTemplate() => CanvasGroupModifier.Go(reverse: false, isImmediate: false);

    public void HideTemplate() => CanvasGroupModifier.Go(reverse: true, isImmediate: false);
}
