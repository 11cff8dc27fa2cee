using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Pivra.Localization;
using Library = Tovmark.Localization.Localization;

namespace Pivra.Tests.Content;

public class ShippedTextTests : AppTest
{
    [Fact]
    public void EveryKeySpeltOutInTheCodeHasAText()
    {
        ContentRoot.Start(World);
        Assert.True(World.StepUntil(() => Library.isLoaded));
        var english = Library.GetCurrent()!.Language!;

        var missing =
            from file in Directory.EnumerateFiles(InRepository("src"), "*.cs", SearchOption.AllDirectories)
            from call in Regex.Matches(File.ReadAllText(file), @"\b(?:Saying|GetLocalisedString|LocaliseTextField|new LanguageKey)\(([^()]*)\)")
            from literal in Regex.Matches(call.Groups[1].Value, """(?:^|[,?:]\s*)"([^"]+)"(?!\s*\+)""")
            where english.Get(literal.Groups[1].Value) is null
            select $"{Path.GetFileName(file)}: {literal.Groups[1].Value}";

        Assert.Empty(missing);
    }

    [Fact]
    public void EveryCultureHasItsOwnLanguage_WithTheKeysOfEnglish()
    {
        var english = KeysOf(InRepository("content/languages/English.txt")).Order();
        var languages = LocalizationUtilities.GetSupportedLanguages().Select(culture => CultureInfo.GetCultureInfo(culture).ToELanguage()).ToList();

        Assert.Distinct(languages);
        Assert.All(languages, language => Assert.Equal(english, KeysOf(InRepository($"content/languages/{language}.txt")).Order()));
    }

    private static string[] KeysOf(string file) => [.. Regex.Matches(File.ReadAllText(file), @"^[^#=\[\n]+(?=[=\[])", RegexOptions.Multiline).Select(key => key.Value.Trim())];

    private static string InRepository(string path, [CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../..", path);
}
