namespace Kivo.Core.Legal;

/// <summary>The terms of one legal text: its title, and up to five lists, each of which is shown as one piece.</summary>
public sealed record LegalSubmenuTerms(
    string title,
    string[] submenuTexts,
    string[]? submenuTexts2 = null,
    string[]? submenuTexts3 = null,
    string[]? submenuTexts4 = null,
    string[]? submenuTexts5 = null)
{
    /// <summary>The first list always, the others where they hold something.</summary>
    public IEnumerable<string[]> TermLists =>
        [submenuTexts, .. new[] { submenuTexts2, submenuTexts3, submenuTexts4, submenuTexts5 }.OfType<string[]>().Where(terms => terms.Length > 0)];
}
