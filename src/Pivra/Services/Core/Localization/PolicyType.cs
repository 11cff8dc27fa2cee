namespace Kivo.Core.Legal;

public enum PolicyType
{
    TermsOfUse,
    Cookie,
    Privacy,

    /// <summary>The licence of the first font that ships.</summary>
    NotoFont,

    /// <summary>The licence of the second.</summary>
    LatoFont,
    Count,
}
