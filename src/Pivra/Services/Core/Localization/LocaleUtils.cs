using System.Text.RegularExpressions;

namespace Kivo.Core.Localization;

public static partial class LocaleUtils
{
    /// <summary>Its groups: 1 the language, 2 a script or variant with its separator, 3 the region, 5 the calendar.</summary>
    [GeneratedRegex("^([a-zA-Z]{2,3})[-_](.*[-_])?([a-zA-Z]{2})(@calendar=(buddhist|japanese|gregorian))?$")]
    public static partial Regex Pattern();
}
