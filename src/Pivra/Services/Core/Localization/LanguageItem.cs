using Kivo.Logger;
using Newtonsoft.Json;

namespace Kivo.Core.Localization;

/// <summary>The texts of one locale, by term. Its file is one JSON object.</summary>
public sealed class LanguageItem
{
    private const string Folder = "Kivo/Localization/";

    private static readonly ILog Logger = LogManager.GetLogger<LanguageItem>();

    /// <summary>Of a key that comes twice the first holds.</summary>
    public LanguageItem(IEnumerable<TextItem> items)
    {
        foreach (var (key, value) in items)
        {
            if (!texts.TryAdd(key, value))
                Logger.Error($"Duplicate key in language dictionary,  key = {key} value = {value}");
        }
    }

    public Dictionary<string, string> texts { get; } = [];

    /// <summary>Null when no texts ship for the locale. Licences aren't translated: each is a file that all locales share.</summary>
    public static LanguageItem? Load(Locale locale)
    {
        if (TextFileUtility.ReadAllTextOfBundledFile($"{Folder}Localization_{locale.FullLocale}") is not { } json)
            return null;

        var licences = TextFileUtility.ContentsOfBundledDirectory(Folder + "Licences").Select(file => new TextItem("licence." + file.Name, file.Text.Trim()));
        return new LanguageItem(Read(json).Concat(licences));
    }

    private static IEnumerable<TextItem> Read(string json)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        while (reader.Read())
        {
            if (reader is { TokenType: JsonToken.PropertyName, Value: string key })
                yield return new TextItem(key, reader.ReadAsString() ?? "");
        }
    }

    public sealed record TextItem(string key, string value);
}
