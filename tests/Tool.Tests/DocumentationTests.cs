using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Tool.Tests;

/// <summary>When a folder moves or a heading changes, nothing else notices that a page still names it.</summary>
public class DocumentationTests
{
    private static readonly string Root = Repository();

    private static IEnumerable<string> Pages => Directory.GetFiles(Path.Combine(Root, "docs"), "*.md").Append(Path.Combine(Root, "README.md"));

    [Fact]
    public void EveryPathThatAPageNamesExists() => Assert.Empty(
        from page in Pages
        from path in Regex.Matches(File.ReadAllText(page), @"\b(?:src|tests|bench|docs)/[\w./-]*\w")
        where !Path.Exists(Path.Combine(Root, path.Value))
        select $"{Path.GetFileName(page)}: {path.Value}");

    [Fact]
    public void EveryLinkLeadsToAPageAndItsHeading() => Assert.Empty(
        from page in Pages
        from link in Regex.Matches(File.ReadAllText(page), @"\]\((?!https?:)([^)#]*)#?([^)]*)\)")
        let target = link.Groups[1].Length == 0 ? page : Path.Combine(Path.GetDirectoryName(page)!, link.Groups[1].Value)
        where !File.Exists(target) || (link.Groups[2].Length > 0 && !AnchorsOf(target).Contains(link.Groups[2].Value))
        select $"{Path.GetFileName(page)}: {link.Value}");

    private static IEnumerable<string> AnchorsOf(string page) => Regex.Matches(File.ReadAllText(page), "^#+ (.+)$", RegexOptions.Multiline)
        .Select(heading => Regex.Replace(heading.Groups[1].Value.ToLowerInvariant(), @"[^\w\- ]", "").Replace(' ', '-'));

    private static string Repository([CallerFilePath] string thisFile = "") => Path.GetFullPath(Path.Combine(thisFile, "../../.."));
}
