/*
 * Links the list of templates to the preview below it. Setup must run once before Show, as it
 * fills the list's pool and attaches the handlers. Show starts the list, which taps its first
 * template itself; that comes back through onTemplateSelected and decides whether the area is to
 * open. A second tap on a template arrives through onCreateTemplate and is passed on to the owner.
 */
namespace Halix;

/// <summary>The creative canvas's templates: their list, and below it a preview for which the area opens.</summary>
public sealed class TemplateContentController : UiComponent
{
    public Action<TemplateButtonData>? onCreateTemplate;

    private const double ResetDelay = 0.2;

    private bool isToBeExpanded;

    [Authored]
    public RectTransformAnimationController RectTransformAnimationController { get; set; } = null!;

    [Authored]
    public SelectedTemplateView SelectedTemplateView { get; set; } = null!;

    [Authored]
    public TemplateScrollViewController TemplateScrollView { get; set; } = null!;

    public void Setup()
    {
        TemplateScrollView.Setup();
        TemplateScrollView.onTemplateSelected += OnTemplateSelectedInScrollView;
        TemplateScrollView.onCreateTemplate += OnCreateTemplate;
    }

    public void Show(ActivityData[] templates)
    {
        SelectedTemplateView.HideTemplate();
        StartRoutine(TemplateScrollView.DoShow(templates));
    }

    public void Unload() => TemplateScrollView.Unload();

    public float GetTemplateViewHeight() => RectTransform.Height;

    /// <summary>Asked again and again, since the area doesn't listen while it moves.</summary>
    protected override void OnUpdate()
    {
        if (isToBeExpanded)
            RectTransformAnimationController.Expand(immediate: false);
        else
            RectTransformAnimationController.Collapse(immediate: false);
    }

    private void OnTemplateSelectedInScrollView(TemplateButtonData data)
    {
        // A box set has no preview, so selecting one closes the area and brings the popup instead.
        isToBeExpanded = data.HasPreview;
        if (data.IsBoxSet)
            World.FindComponent<PopupPanelController>()?.ShowRequirementPopup(data.Data.Model);
        SelectedTemplateView.SetSelected(data);
    }

    /// <summary>The preview makes way for the new project's tile.</summary>
    private void OnCreateTemplate(TemplateButtonData data)
    {
        if (isToBeExpanded)
        {
            // Selecting the first template sets isToBeExpanded anew, so the area closes only if
            // that one has no preview.
            TemplateScrollView.Select(TemplateScrollView.GetDefaultData!);
            // Must come later: OnTemplateClicked stores the tapped template after this handler
            // returns, which would overwrite a reset made here at once.
            this.CallAfter(ResetDelay, TemplateScrollView.ResetCurrentData);
        }

        onCreateTemplate?.Invoke(data);
    }
}
