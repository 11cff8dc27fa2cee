using Kivo.Logger;
using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>
/// Changes several files of a project so that it counts whole or not at all, wherever the program is killed. All new texts
/// first go into one journal file: from then on the save counts, and whoever comes next can finish it.
/// </summary>
public static class WholeSave
{
    /// <summary>In place of a file's text: the file is to go.</summary>
    public const string Removed = "";

    private const string Journal = PersistenceUtil.UnfinishedSaveFileName;

    private static readonly ILog Logger = LogManager.GetLogger(typeof(WholeSave));

    /// <param name="texts">By their paths in the folder.</param>
    public static void Write(IProjectFolder folder, IReadOnlyDictionary<string, string> texts)
    {
        Finish(folder);
        var changed = texts.Where(file => !Holds(folder, file.Key, file.Value)).ToDictionary();
        if (changed.Count <= 1)
        {
            WriteEach(folder, changed);
            return;
        }

        folder.SaveText(Journal, JsonParser.Parser.SerializeToJson(changed));
        WriteEach(folder, changed);
        folder.DeleteFile(Journal);
    }

    /// <summary>A file's text as it counts, though a save that was cut off may not have written it yet. None when there is no such file.</summary>
    /// <inheritdoc cref="FolderTexts.ReadText"/>
    public static string? ReadText(IProjectFolder folder, string path)
    {
        var unfinished = folder.ReadText(Journal, isRequired: false) is { } json ? Parse(json) : null;
        if (unfinished?.GetValueOrDefault(path) is { } text)
            return text == Removed ? null : text;
        return folder.ReadText(path, isRequired: false);
    }

    /// <summary>
    /// Completes a save that was cut off, whatever the folder's save strategy is. Call it before changing a project's
    /// records without the <see cref="PersistenceManager"/>.
    /// </summary>
    /// <exception cref="IOException">It can't be completed now, so the files may not fit each other.</exception>
    public static void Finish(IProjectFolder folder)
    {
        if (!folder.FileExists(Journal))
            return;

        if (Parse(folder.ReadText(Journal, isRequired: true) ?? "") is { } texts)
            WriteEach(folder, texts);
        else
            Logger.Warn($"The last save of {folder.DebugName} doesn't count: '{Journal}' is incomplete.");
        folder.DeleteFile(Journal);
    }

    private static bool Holds(IProjectFolder folder, string path, string text) =>
        text == Removed ? !folder.FileExists(path) : folder.HoldsText(path, text);

    private static void WriteEach(IProjectFolder folder, Dictionary<string, string> texts)
    {
        foreach (var (path, text) in texts)
        {
            if (text == Removed)
            {
                folder.DeleteFile(path);
                continue;
            }

            if (Path.GetDirectoryName(path) is { Length: > 0 } subfolder)
                folder.EnsureFolderExists(subfolder);
            folder.SaveText(path, text);
        }
    }

    private static Dictionary<string, string>? Parse(string json)
    {
        try
        {
            return JsonParser.Parser.DeserializeJson<Dictionary<string, string>>(json) is { } texts && !texts.ContainsValue(null!) ? texts : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
