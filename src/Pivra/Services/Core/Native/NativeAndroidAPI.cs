/*
 * Reads the device's locale and the names of locales from Java's Locale class, reached through the
 * platform's native classes.
 */
using Pivra;

namespace Kivo.Core.Native;

public sealed class NativeAndroidAPI : INativeAPI
{
    private const string LocaleClass = "java.util.Locale";

    private static NativeClasses Classes => App.World.Platform.NativeClasses;

    public string GetDeviceLocale()
    {
        var locale = Classes[LocaleClass].Call<NativeObject>("getDefault");
        return $"{locale.Call<string>("getLanguage")}_{locale.Call<string>("getCountry")}";
    }

    /// <exception cref="ArgumentException">The text has no "_" in front of its country.</exception>
    public string GetDisplayStringForLocale(string locale)
    {
        // Cuts at the last "_", so the country is what follows it: "en_US" gives "en" and "US",
        // and "en_" gives an empty country.
        var split = locale.LastIndexOf('_');
        if (split < 0)
            throw new ArgumentException($"'{locale}' is no locale: write it as language_COUNTRY.");

        var (head, country) = (locale[..split], locale[(split + 1)..]);
        // A second "_" in the head marks a middle part, which Java's constructor takes last:
        // "zh_Hans_CN" becomes ("zh", "CN", "Hans").
        var native = head.LastIndexOf('_') is > 0 and var variant
            ? Classes.New(LocaleClass, head[..variant], country, head[(variant + 1)..])
            : Classes.New(LocaleClass, head, country);
        return native.Call<string>("getDisplayName", native);
    }
}
