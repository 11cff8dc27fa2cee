using Kivo.Core.Localization;
using Kivo.Core.Native;
using Kivo.Core.Network;
using Kivo.Logger;
using Pivra;

namespace Kivo.Core.Configuration;

/// <summary>The steps from the address in the settings to the one that is asked.</summary>
public static class ConfigurationAddress
{
    private static readonly ILog Logger = LogManager.GetLogger<ConfigurationManager>();

    /// <exception cref="UriFormatException">It is no https address.</exception>
    public static Uri ValidateConfigurationURL(string? configurationURL)
    {
        ArgumentNullException.ThrowIfNull(configurationURL);
        var invalid = $"The configuration URL '{configurationURL}' is invalid, please ensure that you have entered the correct URL.";
        Uri address;
        try
        {
            address = new Uri(configurationURL);
        }
        catch (UriFormatException error)
        {
            throw new UriFormatException($"{invalid} Reported error: '{error.Message}'.");
        }

        if (!address.IsValidNetworkURL())
            throw new UriFormatException(invalid);
        return address.IsSecure() ? address : throw new UriFormatException("The configuration URL can only be used with the HTTPS protocol.");
    }

    public static Uri ApplyLocaleToConfigurationUri(Uri address, Locale locale, string webDomain) =>
        new(address.AbsoluteUri.Replace($"{webDomain}/", $"{webDomain}/{locale.SiteCoreLocale}/", StringComparison.Ordinal));

    /// <summary>The path of a "go" address ends in the platform's word.</summary>
    public static string ApplyPlatformToConfigurationString(string text)
    {
        var query = text.IndexOf('?') is >= 0 and var mark ? mark : text.Length;
        var path = text[..query];
        return path.Contains("/go/", StringComparison.Ordinal) ? path + (path.EndsWith('/') ? "" : "/") + PlatformWord() + text[query..] : text;
    }

    private static string PlatformWord() => App.World.Platform.Name switch
    {
        PlatformNames.Android => "android",
        PlatformNames.IOS => "ios",
        PlatformNames.TvOS => "tvos",
        PlatformNames.WindowsEditor => Guess("Windows", "android"),
        PlatformNames.MacEditor => Guess("OSX", "ios"),
        _ => "",
    };

    private static string Guess(string editor, string word)
    {
        Logger.Warn($"We're in {editor} Editor, but we can't know the editor build target, so we're appending '{word}' platform to the application configuration GO URL");
        return word;
    }
}
