/*
 * Shows the text of permission priming and passes button clicks on as events. OnCreated connects
 * the buttons, and from then on the presenter switches between two texts. ShowDefault offers the
 * button for learning more, and ShowMoreInfo takes it away.
 */
using Halix;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

public sealed class PermissionPrimingView : View, IPermissionPrimingView
{
    public event Action? LearnMoreButtonClicked;

    public event Action? CloseButtonClicked;

    public event Action? NextButtonClicked;

    [Authored] public Button NextButton { get; set; } = null!;

    [Authored] public Button LearnMoreButton { get; set; } = null!;

    [Authored] public Button CloseButton { get; set; } = null!;

    [Authored] public Label Headline { get; set; } = null!;

    [Authored] public Label Text { get; set; } = null!;

    public void ShowDefault()
    {
        SetHeadline(TextLocaliser.GetLocalisedString("Center.Priming.Title"));
        SetText(TextLocaliser.GetLocalisedString("Center.Priming.Text"));
        // Needed after ShowMoreInfo, which hides the button.
        SetActiveLearnMoreButton(true);
    }

    public void ShowMoreInfo()
    {
        SetHeadline(TextLocaliser.GetLocalisedString("Center.Priming.WhyTitle"));
        SetText(TextLocaliser.GetLocalisedString("Center.Priming.WhyText"));
        // The explanation is on screen now, so the button has nothing left to open.
        SetActiveLearnMoreButton(false);
    }

    public void SetHeadline(string headline) => Headline.Text = headline;

    public void SetText(string text) => Text.Text = text;

    public void SetActiveLearnMoreButton(bool isActive) => LearnMoreButton.Object.SetActive(isActive);

    protected override void OnCreated()
    {
        // The lambdas read the events at the click, so listeners added later are reached, and a
        // click without listeners does nothing.
        CloseButton.Clicked += () => CloseButtonClicked?.Invoke();
        NextButton.Clicked += () => NextButtonClicked?.Invoke();
        LearnMoreButton.Clicked += () => LearnMoreButtonClicked?.Invoke();
    }
}
