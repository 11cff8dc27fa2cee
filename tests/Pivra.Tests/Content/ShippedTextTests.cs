using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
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
    public void GermanHasTheKeysOfEnglish_AndNoLanguageHasOthers()
    {
        var english = KeysOf(InRepository("content/languages/English.txt"));

        Assert.Empty(english.Except(KeysOf(InRepository("content/languages/German.txt"))));
        Assert.All(Directory.GetFiles(InRepository("content/languages"), "*.txt"), file => Assert.Empty(KeysOf(file).Except(english)));
    }

    private static string[] KeysOf(string file) => [.. Regex.Matches(File.ReadAllText(file), @"^[^#=\[\n]+(?=[=\[])", RegexOptions.Multiline).Select(key => key.Value.Trim())];

    private static string InRepository(string path, [CallerFilePath] string thisFile = "") => Path.Combine(Path.GetDirectoryName(thisFile)!, "../../..", path);
}
