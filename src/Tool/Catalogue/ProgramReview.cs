/*
 * Tests the programs of an activity by loading them. The public FaultsOf collects the project's
 * files and the names of its programs, and the private one writes a project folder for each
 * program, has the PersistenceManager load it and turns a failure into a fault. The palette isn't
 * loaded but searched for block names with a regular expression.
 */
using System.Text.RegularExpressions;
using Engine.Files;
using Halix;
using Newtonsoft.Json.Linq;
using Programming;
using static Programming.Persistence.PersistenceUtil;
using PersistenceManager = Programming.Persistence.PersistenceManager;

namespace Tool.Catalogue;

/// <summary>Opens each program of an activity as the coding component would: the one it starts with, and those of its hints.</summary>
internal sealed partial class ProgramReview(PackedContent content)
{
    public IEnumerable<string> FaultsOf(ActivityData activity)
    {
        // Installed, all of them lie side by side, whatever folders they had in their bundle.
        var files = content.TextsOf(activity.ProgramAssetBundleTag).DistinctBy(file => Path.GetFileName(file.Key)).ToDictionary(file => Path.GetFileName(file.Key), file => file.Value);
        // TextsOf gives an empty dictionary when there is no such bundle, so no files means no
        // project.
        if (files.Count == 0)
            return [$"Its project is missing: there is no bundle \"{activity.ProgramAssetBundleTag}\"."];

        // The starting program comes first, and a hint with an empty path has no program to check.
        var names = (activity.Hints ?? []).Select(hint => hint.ProgramPath).Where(name => name.Length > 0).Prepend(ProgramJsonFileName);
        // Comes from the loaded catalogue, not from the record passed in. An activity that isn't
        // loaded gives an empty text, and this check falls away.
        var predefined = DataStorage.GetActivity(activity.Id)?.PredefinedProgram ?? "";
        return
        [
            .. names.SelectMany(name => files.TryGetValue(name, out var program) ? FaultsOf(name, program, files) : [$"The program \"{name}\" is missing."]),
            .. predefined.Length > 0 ? FaultsOf("predefined", predefined, files) : [],
            .. UnknownBlocksIn(files.GetValueOrDefault(PaletteJsonFileName, "")),
        ];
    }

    /// <summary>
    /// Only filters that stand for exactly one block are checked: "^CountLoop$" gives CountLoop,
    /// while "^Count.*$" doesn't match and is passed over. Without a palette the text is empty and
    /// gives no names.
    /// </summary>
    private static IEnumerable<string> UnknownBlocksIn(string palette) => OneBlockFilter().Matches(palette)
        .Select(filter => filter.Groups[1].Value)
        .Where(name => BlockDefinitionManager.Instance.GetBlockDefinition(name) is null)
        .Select(name => $"The block \"{name}\" is missing.");

    /// <summary>Numbers below 0 are the project's own recordings.</summary>
    private static IEnumerable<int> UnknownSoundsIn(string program) => JObject.Parse(program).SelectTokens("$..operation")
        .Where(operation => ((string)operation!).StartsWith("PlaySound", StringComparison.Ordinal))
        .Select(operation => (int?)operation.Parent!.Parent!.SelectToken("literalParams[0]") ?? 0)
        .Where(number => number >= 0 && ConfigurableAudioBank.Instance!.GetAudioClip(number) is null);

    [GeneratedRegex("""(?<=")\^([\w/]+)\$(?=")""")]
    private static partial Regex OneBlockFilter();

    private List<string> FaultsOf(string name, string program, Dictionary<string, string> files)
    {
        var folder = Path.Combine(content.World.Folders.TemporaryCache, "Project");
        // The program under test is written last and under the main file name, so it replaces the
        // starting program and is opened amid the project's other files.
        foreach (var (file, text) in files.Append(new(ProgramJsonFileName, program)))
            SafeFile.Write(Path.Combine(folder, file), text);

        try
        {
            // The strict settings make the load throw on an outdated or doubtful program, and that
            // exception is the finding.
            PersistenceManager.Instance.LoadProject(new ProjectFolder(folder, SaveStrategy.NeverSave), allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: true);
            return [.. UnknownSoundsIn(program).Select(number => $"The sound {number} of the program \"{name}\" is missing.")];
        }
        catch (Exception error)
        {
            // Any exception counts as a fault of the program. Line breaks are taken out so that a
            // fault stays on one line.
            return [$"The program \"{name}\" can't be opened. {error.Message.ReplaceLineEndings(" ")}"];
        }
        finally
        {
            // All programs use the same folder, so it has to go before the next one, or files of
            // this project would be found by another. For the same reason two checks can't run at
            // once.
            Directory.Delete(folder, recursive: true);
        }
    }
}
