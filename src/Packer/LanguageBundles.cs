using Tovmark.Localization;
using static Packer.LanguageSource;

namespace Packer;

/// <summary>The files from which the language library reads: a bundle for each source, and the list of them.</summary>
internal static class LanguageBundles
{
    private const string Folder = "Localization";
    private const string AssetFolder = "Assets/Localization Data/";

    /// <param name="version">Of the list and of each bundle. The app keeps to what a server has sent it under the same number or a higher one.</param>
    public static IEnumerable<OutputFile> Pack(string sources, string remoteUrl, int version)
    {
        var languages = (Directory.Exists(sources) ? Directory.GetFiles(sources, "*.txt") : []).OrderBy(LanguageOf).ToDictionary(LanguageOf, Read);
        var english = languages.GetValueOrDefault(ELanguage.English, []);

        // What isn't translated yet stays English, rather than staying what the language before has left on the screen.
        return
        [
            .. languages.Select(language => Pack(language.Key, [.. language.Value.UnionBy(english, entry => entry.Key)], sources)),
            ListOf(languages.Keys, SecureUrl(remoteUrl), version),
        ];
    }

    private static OutputFile Pack(ELanguage language, List<Entry> entries, string sources)
    {
        var document = OutputFile.Json($"{AssetFolder}{language}.txt", new
        {
            _key = language,
            _values = entries.Select(entry => new { _key = entry.Key, _type = entry.Kind, _str = entry.Kind == Kind.String ? entry.Value : AssetFolder + entry.Value }),
        });
        var files = entries.Where(entry => entry.Kind != Kind.String).Select(entry => entry.Value).Distinct()
            .Select(file => new OutputFile(AssetFolder + file, File.ReadAllBytes(Path.Combine(sources, file))));
        return new Bundle(language.ToString()) { Assets = [document, .. files] }.Pack(Folder);
    }

    private static OutputFile ListOf(IEnumerable<ELanguage> languages, string remoteUrl, int version) => OutputFile.Json(Folder + "/Languages.txt", new
    {
        _version = version,
        _defaultLanguage = ELanguage.English,
        _information = languages.Select(language => new { _key = language, _usable = true, _hasLocal = true, _remoteVersion = version, _localVersion = version }),
        _useRemote = remoteUrl.Length > 0,
        _remoteUrl = remoteUrl,
    });

    private static ELanguage LanguageOf(string file) => Enum.TryParse<ELanguage>(Path.GetFileNameWithoutExtension(file), out var language)
        ? language
        : throw new ContentException(file, $"Name the file after a member of {nameof(ELanguage)}, such as \"English.txt\".");

    /// <summary>The app puts a bundle's name right behind it, so it ends in "/".</summary>
    private static string SecureUrl(string url) => url switch
    {
        "" => "",
        _ when url.StartsWith("https://", StringComparison.Ordinal) => url.TrimEnd('/') + "/",
        _ => throw new ContentException("LanguageRemoteUrl", "The address must begin with \"https://\"."),
    };
}
