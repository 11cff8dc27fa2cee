/*
 * Builds the paths of installed themes and activities as strings with forward slashes, and
 * recognises files by their names. Folder paths are made of the model and the ids, and all of them
 * start from InstallRootPath. An activity's theme is looked up in the catalogue of DataStorage, so
 * that must be loaded before any path or name of an activity is asked for.
 */
using System.Text.RegularExpressions;
using Halix;
using Pivra;

namespace Utilities;

/// <summary>
/// The tree of installed content among the user's data. Each activity has a folder "Cat/Theme_1/Activity_2/"; its own
/// program lies there in "Code", and the projects that were made from it lie beside that.
/// </summary>
public static class PathUtility
{
    public const string DefaultActivityProjectName = "Code";
    /// <summary>
    /// These patterns begin with a slash, so they need a path: "Cat/Theme_3.txt" matches, the bare
    /// "Theme_3.txt" doesn't.
    /// </summary>
    public const string ThemeFilePattern = "/Theme_[0-9]+.txt";
    /// <summary>
    /// Doesn't match "/Activity_2_PredefinedProgram.txt", because the extension must follow the
    /// digits. So the two kinds of file stay apart.
    /// </summary>
    public const string ActivityFilePattern = "/Activity_[0-9]+.txt";
    public const string ActivityPredefinedProgramFilePattern = "/Activity_[0-9]+_PredefinedProgram.txt";

    public static string InstallRootPath => App.World.Folders.PersistentData + "/";

    public static string BlockLibraryInstallPath => InstallRootPath + "BlockLibrary/";

    /// <summary>
    /// Relative to the install root and with a slash at the end, for instance "Cat/Theme_1/".
    /// Callers append to it directly.
    /// </summary>
    public static string CombinedPath(ActivityTheme theme) => $"{theme.Model}/Theme_{theme.Id}/";

    public static string CombinedPath(ActivityData activity) => $"{activity.Model}/Theme_{ThemeOf(activity).Id}/Activity_{activity.Id}/";

    /// <summary>
    /// Throws for an id that the catalogue doesn't know, so no path to a wrong folder can come of
    /// it.
    /// </summary>
    public static string CombinedPath(int activityId) =>
        CombinedPath(DataStorage.GetActivity(activityId) ?? throw new ArgumentException($"The catalogue has no activity {activityId}."));

    public static string ActivityFolderPath(ActivityData activity) => InstallRootPath + CombinedPath(activity);

    public static string DefaultActivityZIBFolderPath(ActivityData activity) => ActivityFolderPath(activity) + DefaultActivityProjectName;

    public static string ActivityPalettePath(ActivityData activity) => $"{ActivityFolderPath(activity)}/{DefaultActivityProjectName}/palette.json";

    /// <summary>
    /// Takes the palette of the first activity in the free play theme. Null if the catalogue, the
    /// model's themes, the free play theme or its activities are missing, or if there are no
    /// activities in it.
    /// </summary>
    public static string? FreeplayPalettePath(ModelType model) =>
        DataStorage.ModelList?.GetThemes(model)?.FreePlayTheme?.ActivityDatas is [var first, ..] ? ActivityPalettePath(first) : null;

    public static string CombinedNames(ActivityTheme theme) => $"{theme.Model}/{theme.ReferenceName}";

    /// <summary>
    /// Made of reference names, not ids, so this is no folder path; use CombinedPath for that.
    /// </summary>
    public static string CombinedNames(ActivityData activity, string delimiter = "/") =>
        string.Join(delimiter, activity.Model, ThemeOf(activity).ReferenceName, activity.ReferenceName);

    /// <summary>A dot at the very start, as hidden files have it, begins no extension.</summary>
    public static string FileNameWithoutExtension(string path)
    {
        var name = Path.GetFileName(path);
        // Only the last extension goes: "Cat/a.b.json" gives "a.b". Without a dot the index is -1,
        // and the name stays whole.
        return name.LastIndexOf('.') is > 0 and var dot ? name[..dot] : name;
    }

    /// <summary>
    /// This and the next two checks are case-sensitive: "a.PNG" is not taken for a picture.
    /// </summary>
    public static bool IsMetaFile(string name) => name.EndsWith(".meta", StringComparison.Ordinal);

    public static bool IsJsonFile(string name) => name.EndsWith(".json", StringComparison.Ordinal);

    public static bool IsPngFile(string name) => name.EndsWith(".png", StringComparison.Ordinal);

    public static bool IsThemeFile(string name) => Regex.IsMatch(name, ThemeFilePattern);

    public static bool IsActivityFile(string name) => Regex.IsMatch(name, ActivityFilePattern);

    public static bool IsPredefinedProgramFile(string name) => Regex.IsMatch(name, ActivityPredefinedProgramFilePattern);

    /// <param name="themeFolder">With or without the root path before it.</param>
    public static string[] GetThemeFilePaths(string themeFolder, string rootPath) =>
        Array.FindAll(Directory.GetFiles(rootPath + themeFolder.Replace(rootPath, "") + "/", "*.txt"), IsThemeFile);

    /// <summary>
    /// The slash belongs to the name, as ThemeFilePattern demands it. Append this to a folder
    /// without one at its end.
    /// </summary>
    public static string GetThemeFileName(int id) => $"/Theme_{id}.txt";

    public static string GetActivityDataFileName(int id) => $"/Activity_{id}.txt";

    public static string GetActivityPredefinedProgramFileName(int id) => $"/Activity_{id}_PredefinedProgram.txt";

    private static ActivityTheme ThemeOf(ActivityData activity) => DataStorage.GetThemeOf(activity)
        ?? throw new ArgumentException($"No theme of the loaded catalogue holds {activity}, so it has no folder.");
}
