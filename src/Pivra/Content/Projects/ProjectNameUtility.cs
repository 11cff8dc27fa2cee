using System.Text.RegularExpressions;
using Pivra;

namespace Halix;

/// <summary>Finds names for new projects, and keeps those of one model apart.</summary>
public static partial class ProjectNameUtility
{
    public const string ProjectNamesFile = "ProjectNames";
    public const int MaxNameLength = 11;

    private const int ShortestSuffix = 2;

    private static readonly ClassWide<string[]> _projectNames = new(ReadNames);

    [GeneratedRegex(@"\s(\d+)$")]
    private static partial Regex NumberSuffix { get; }

    public static void Load() => _projectNames.Value = ReadNames();

    public static List<string> GetDefaultNameList() => [.. _projectNames.Value];

    public static string GetRandomProjectName() => GetRandomIndex(_projectNames.Value);

    /// <summary>When all default names are taken it is one of those, to be given to <see cref="FindUniqueName"/>.</summary>
    public static string TryGetUnusedProjectName(IEnumerable<string> usedProjectNames) =>
        _projectNames.Value.Except(usedProjectNames).ToArray() is { Length: > 0 } unused ? GetRandomIndex(unused) : GetRandomProjectName();

    /// <summary>The name with the lowest number that is free, in place of one that it has, and shortened as far as that needs.</summary>
    public static string FindUniqueName(string programName, IEnumerable<string> usedProjectNames)
    {
        var used = usedProjectNames.ToHashSet();
        for (var stem = Cut(NumberSuffix.Replace(programName, ""), MaxNameLength - ShortestSuffix); ; stem = Cut(stem, stem.Length - 1))
        {
            for (var index = 1; GetProgramNameWithSuffix(stem, index) is { } name; index++)
            {
                if (!used.Contains(name))
                    return name;
            }
        }
    }

    /// <summary>None when that is too long for a name.</summary>
    public static string? GetProgramNameWithSuffix(string programName, int index) =>
        FormattableString.Invariant($"{programName} {index}") is { Length: <= MaxNameLength } name ? name : null;

    public static string GetRandomIndex(string[] collection) => collection[App.World.Random.Next(collection.Length)];

    /// <summary>Never through the middle of a character.</summary>
    private static string Cut(string text, int length) =>
        text.Length <= length ? text : text[..(char.IsLowSurrogate(text[length]) && length > 0 ? length - 1 : length)];

    private static string[] ReadNames() =>
        App.World.Resources.Load<TextResource>(ProjectNamesFile)?.Text.Split(',', StringSplitOptions.TrimEntries)
        ?? throw new InvalidOperationException($"The text resource \"{ProjectNamesFile}\" is missing: it must ship with the app.");
}
