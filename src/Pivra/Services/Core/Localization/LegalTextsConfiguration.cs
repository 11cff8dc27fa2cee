/*
 * Holds the terms of each legal text, which LocalizationManager turns into titles and sections.
 */
namespace Kivo.Core.Legal;

public sealed record LegalTextsConfiguration
{
    /// <summary>In the order of <see cref="PolicyType"/>.</summary>
    public IReadOnlyList<LegalSubmenuTerms> submeniusTerms { get; init; } =
    [
        new("terms.title", ["terms.use"], ["terms.yours"], ["terms.care"]),
        new("cookies.title", ["cookies.none"], ["cookies.instead"]),
        new("privacy.title", ["privacy.device"], ["privacy.microphone"], ["privacy.account"], ["privacy.usage"], ["privacy.delete"]),
        new("font.opensans.title", ["font.opensans.intro"], ["licence.OpenSans"], ["licence.OpenFontLicense"]),
        new("font.roboto.title", ["font.roboto.intro"], ["licence.Roboto"], ["licence.OpenFontLicense"]),
    ];

    /// <summary>
    /// The enum's number is the index, so a new PolicyType needs its entry at the same position. A
    /// number beyond the list throws.
    /// </summary>
    public LegalSubmenuTerms this[PolicyType policy] => submeniusTerms[(int)policy];
}
