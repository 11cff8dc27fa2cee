/*
 * Builds the paths of the language library's files and moves records between them and JSON. Save,
 * SaveTo and the LoadFrom methods work on the disk directly, whereas the two Async methods give
 * coroutines that read through EngineWebRequestUtility and have to be run by the caller. A missing
 * file is no error for the direct methods; the coroutines warn when a request fails, if verbose is
 * on.
 */
using System.Collections;
using Pivra;

namespace Tovmark.Localization;

/// <summary>Where the language library's files lie, and their records in the engine's JSON. An empty file name means the record's class.</summary>
public static class FileUtility
{
    public const string FOLDER_NAME = "Localization/";

    private const string SourceFolder = "Localization Data/";

    private static readonly ClassWide<bool> IsVerbose = new(() => true);

    public static bool verbose
    {
        get => IsVerbose.Value;
        set => IsVerbose.Value = value;
    }

    /// <summary>
    /// The extension is appended as it is, so it has to bring its own dot: "Languages" and ".json"
    /// end in "/Languages.json".
    /// </summary>
    public static string GetPersistentPath(string filename, string extension) => $"{App.World.Folders.PersistentData}/{filename}{extension}";

    public static string GetStreamingAssetPath(string filename, string extension, bool includeFileDownload = false) =>
        $"{App.World.Folders.StreamingAssets}/{FOLDER_NAME}{filename}{extension}";

    public static string GetEditorPath(string filename, string extension) => Folders.Shipped(SourceFolder) + filename + extension;

    /// <summary>The path of an asset within a language's bundle.</summary>
    public static string GetLocalPath(string name) => "Assets/" + SourceFolder + name;

    public static void Save(object record, string filename, string extension) => SaveTo(record, GetPersistentPath(NameOf(record, filename), extension));

    public static void SaveTo(object record, string path) => SafeFile.Write(path, EngineJson.ToJson(record, indented: true));

    /// <summary>
    /// Null when there is no file at the path.
    /// </summary>
    public static T? LoadFrom<T>(string path) where T : class => File.Exists(path) ? EngineJson.FromJson<T>(File.ReadAllText(path)) : null;

    /// <summary>
    /// Overwrites the record in place, and leaves it untouched when the file is missing.
    /// </summary>
    public static void LoadFrom(object record, string path)
    {
        if (File.Exists(path))
            EngineJson.FromJsonOverwrite(File.ReadAllText(path), record);
    }

    /// <summary>
    /// Null means that the folder is missing, an empty array that nothing in it could be read as a
    /// record. Paths are sorted by character code, so the order is the same under every culture:
    /// "B.json" comes before "a.json".
    /// </summary>
    public static T[]? LoadAllFrom<T>(string folder) where T : class => Directory.Exists(folder)
        ? [.. Directory.GetFiles(folder).Where(path => Path.GetExtension(path) != ".meta").Order(StringComparer.Ordinal).Select(LoadFrom<T>).OfType<T>()]
        : null;

    /// <summary>
    /// Not an iterator itself, so the url is fixed when this is called, not when the coroutine
    /// first runs.
    /// </summary>
    public static IEnumerator LoadFromPersistentAsync(object record, string filename, string extension)
    {
        var url = "file://" + GetPersistentPath(NameOf(record, filename), extension);
        return EngineWebRequestUtility.Load(record, url, onRead: null, _ => Warn($"Failed to download <{url}> from persistent data"));
    }

    public static IEnumerator LoadFromStreamingAsync(object record, string filename, string extension)
    {
        // The prefix comes from the platform, since shipped files aren't reached by the same kind
        // of url everywhere.
        var url = App.World.Platform.PackageUrlPrefix + GetStreamingAssetPath(NameOf(record, filename), extension);
        return EngineWebRequestUtility.Load(record, url, onRead: null, error => Warn($"Failed to download <{url}> from streaming assets\n{error}"));
    }

    /// <summary>
    /// With an empty file name, a record of class Languages gets the name "Languages". The run-time
    /// class counts, not the declared type.
    /// </summary>
    private static string NameOf(object record, string filename) => filename.Length > 0 ? filename : record.GetType().Name;

    private static void Warn(string text)
    {
        if (verbose)
            App.World.Log.Warning(text);
    }
}
