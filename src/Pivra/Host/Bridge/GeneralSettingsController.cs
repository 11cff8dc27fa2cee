using System.Globalization;
using Programming;

namespace Halix;

public sealed class GeneralSettingsController
{
    /// <summary>The culture in which the coding component is to speak.</summary>
    public void SetCultureInfo(CultureInfo culture) => ZIBInterface.Instance?.CurrentCultureInfo = culture;
}
