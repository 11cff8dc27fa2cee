/*
 * Keeps a label's text in step with the current language. OnCreated finds the label and the
 * manager, shows the term and subscribes; each language change then runs SetTerm again, until
 * OnDestroyed unsubscribes.
 */
namespace Kivo.Core.Localization;

/// <summary>Shows a term's text on the label of its object, in whatever language is current.</summary>
public sealed class Localize : Component
{
    private Label? label;
    private LocalizationManager? manager;

    [Authored]
    public string Term { get; set; } = "";

    public void SetTerm(string term)
    {
        Term = term;
        // Before OnCreated the term is only stored, and OnCreated shows it later. An empty term
        // leaves the label's text as it stands.
        if (label is not null && manager is not null && term.Length > 0)
            label.Text = manager.GetText(term);
    }

    protected override void OnCreated()
    {
        (label, manager) = (GetComponent<Label>(), LocalizationManager.Instance);
        SetTerm(Term);
        manager?.OnLanguageChangedEvent += ShowAgain;
    }

    protected override void OnDestroyed() => manager?.OnLanguageChangedEvent -= ShowAgain;

    private void ShowAgain(Locale locale) => SetTerm(Term);
}
