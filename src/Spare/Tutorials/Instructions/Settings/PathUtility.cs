/*
 * Reads and writes the viewer's settings as JSON in one folder, by default below the app's
 * persistent data. SetSavePath moves that folder; the settings path is put together anew at each
 * use, so the next load or save already goes to the new place. LoadFile and SaveFile do the same
 * work for other records and paths.
 */
using Modules.Common.Json;
using Pivra;

namespace BuildingInstructions;

/// <summary>The viewer's settings as a file, for hosts that let them be edited. The app takes its own from the configuration.</summary>
public static class PathUtility
{
    public const string DATA_FOLDER = "BIData";
    public const string SettingsContentFileName = "settingsContent.json";

    private const string ByteOrderMark = "\uFEFF";

    private static readonly ClassWide<string> Folder =
        new(() => Path.Combine(App.World.Folders.PersistentData, DATA_FOLDER).Replace(Path.DirectorySeparatorChar, '/'));

    public static string SavePath => Folder.Value;

    private static string SettingsPath => Path.Combine(SavePath, SettingsContentFileName);

    public static void SetSavePath(string path) => Folder.Value = path;

    /// <summary>
    /// A missing file and one that parses to null both give fresh settings, so callers get no null.
    /// </summary>
    public static SettingsContent LoadBuildingInstructionSettings() => (File.Exists(SettingsPath) ? LoadFile<SettingsContent>(SettingsPath) : null) ?? new();

    public static void SaveBuildingInstructionSettings(SettingsContent? content)
    {
        if (content is not null)
            SaveFile(content, SettingsPath);
    }

    public static T? LoadFile<T>(string path) => PivraJsonParser.Parser.DeserializeJson<T>(File.ReadAllText(path));

    public static void SaveFile(object record, string path)
    {
        // The full path comes first because a bare file name has an empty directory name, which
        // CreateDirectory rejects.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        SafeFile.Write(path, ByteOrderMark + PivraJsonParser.Parser.SerializeToJson(record));
    }
}
