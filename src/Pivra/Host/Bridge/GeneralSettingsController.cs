using System.Globalization;

namespace Halix;

public sealed class GeneralSettingsController
{
    /// <summary>The culture in which the coding component is to speak.</summary>
    public CultureInfo? CultureInfo { get; private set; }

    public void SetCultureInfo(CultureInfo culture) => CultureInfo = culture;
}
