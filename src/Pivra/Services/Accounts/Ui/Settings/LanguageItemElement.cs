/*
 * Stands for one locale in the LanguageSelectionPanel and reports clicks to it. Show has to run
 * before SetSelected, because it supplies the panel.
 */
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>One of the languages to choose from.</summary>
public sealed class LanguageItemElement : ListEntry
{
    private LanguageSelectionPanel panel = null!;

    [Authored]
    public EngineObject CheckMark { get; set; } = null!;

    public Locale Locale { get; private set; }

    public void Show(LanguageSelectionPanel languageSelectionPanel, Locale locale)
    {
        Object.SetActive(true);
        (panel, Locale) = (languageSelectionPanel, locale);
        Picture.ShowOrHide(locale.Flag);
        Text.Text = locale.DisplayName;
    }

    /// <summary>
    /// Switching the mark on calls the panel back, while switching it off does not. That lets the
    /// panel clear the old item from within SetSelectedLocale without starting another round.
    /// </summary>
    public void SetSelected(bool selected)
    {
        CheckMark.SetActive(selected);
        if (selected)
            panel.SetSelectedLocale(this);
    }

    protected override void OnClicked() => SetSelected(true);

    protected override void TellPanelOfSelection() => panel.OnItemSelected(RectTransform);
}
