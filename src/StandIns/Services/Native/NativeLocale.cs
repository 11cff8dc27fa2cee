using System.Globalization;
using Engine.Objects;

namespace StandIns.Services.Native;

/// <summary>A locale of the phone's runtime. Its names are those that this machine knows.</summary>
public sealed class NativeLocale(string language, string country, string variant = "")
{
    public string GetLanguage() => language.ToLowerInvariant();

    public string GetCountry() => country.ToUpperInvariant();

    /// <param name="inLocale">Apps ask only for a locale's name in its own language.</param>
    public string GetDisplayName(NativeLocale inLocale)
    {
        try
        {
            return CultureInfo.GetCultureInfo(string.Join('-', new[] { language, variant, country }.Where(part => part.Length > 0))).NativeName;
        }
        catch (CultureNotFoundException)
        {
            return $"{GetLanguage()} ({GetCountry()})";
        }
    }

    internal sealed class Statics(World app)
    {
        public NativeLocale GetDefault() => app.Platform.SystemLanguage.Name.Split('-') is [var first, .., { Length: 2 } last]
            ? new NativeLocale(first, last)
            : new NativeLocale(app.Platform.SystemLanguage.TwoLetterISOLanguageName, "");

        public NativeLocale New(string language, string country) => new(language, country);

        public NativeLocale New(string language, string country, string variant) => new(language, country, variant);
    }
}
