/*
 * Hands clicks and selection to the PolicyPanel given in Init, which opens the language menu or
 * scrolls its list. Init has to run before either, and runs again to show a changed locale.
 */
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>Shows the current language, and leads to all others.</summary>
public sealed class LanguageElement : ListEntry
{
    private PolicyPanel panel = null!;

    public void Init(PolicyPanel policyPanel, Locale locale)
    {
        panel = policyPanel;
        Picture.ShowOrHide(locale.Flag);
        Text.Text = locale.DisplayName;
    }

    public void OpenLanguageMenu() => panel.OpenLanguageMenu();

    protected override void OnClicked() => OpenLanguageMenu();

    protected override void TellPanelOfSelection() => panel.OnItemSelected(RectTransform);
}
