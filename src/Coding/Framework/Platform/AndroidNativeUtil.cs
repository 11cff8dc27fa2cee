/*
 * Answers questions about an archive's contents from a sorted list of its entries. Both public
 * queries go through GetZipEntries, which asks the native helper on the first request for an
 * archive and reads the cache after that. Initialize has to run before any query, since it creates
 * the helper and sets Instance.
 */
using Kivo.Logger;
using Modules.Common.Manager;
using Modules.Common.Util;
using Newtonsoft.Json;
using Pivra;

namespace Modules.Common.Platform;

/// <summary>
/// Lists and finds files in an archive, such as the installed package. The native helper lists an archive once; all
/// else is answered from that list. It may be asked from any thread.
/// </summary>
public sealed class AndroidNativeUtil : Component, IManager
{
    private static readonly ILog Logger = LogManager.GetLogger<AndroidNativeUtil>();
    private static readonly ClassWide<AndroidNativeUtil> Registered = new();

    /// <summary>
    /// Keyed by the archive's path exactly as passed in. It is also the lock for its own access,
    /// and the lists in it must not change once stored, as they are read outside the lock.
    /// </summary>
    private readonly Dictionary<string, List<string>> fileListCache = [];
    private NativeArchiveHelper helper = null!;

    public static AndroidNativeUtil Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [];

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        helper = new NativeArchiveHelper(World.Platform.NativeClasses);
    }

    public void TearDown()
    {
    }

    public bool FileExistsInZipFile(string zipFile, string internalPath) =>
        GetZipEntries(zipFile).BinarySearch(internalPath.TrimStart('/'), PrefixSearch.Comparer) >= 0;

    /// <summary>The names in a folder of the archive, each once; those of folders end with "/".</summary>
    public IEnumerable<string> ListFilesInZipFile(string zipFile, string internalPath)
    {
        var folder = internalPath.TrimStart('/');
        // The closing slash keeps "assets" from matching "assets2/x.txt". An empty folder stays
        // empty and stands for the root of the archive.
        if (folder.Length > 0 && !folder.EndsWith('/'))
            folder += "/";

        var previous = "";
        foreach (var entry in PrefixSearch.PrefixRange(folder, GetZipEntries(zipFile), includeExact: false))
        {
            // Cuts the entry after the next slash. In "assets/", the entry "assets/a/b.txt" has a
            // slash at 8 and gives "a/", while "assets/c.txt" has none and gives "c.txt".
            var slash = entry.IndexOf('/', folder.Length);
            var child = slash < 0 ? entry[folder.Length..] : entry[folder.Length..(slash + 1)];
            // Comparing with the previous name is enough, because sorting puts the entries of one
            // subfolder next to each other.
            if (child != previous)
                yield return child;
            previous = child;
        }
    }

    private List<string> GetZipEntries(string zipFile)
    {
        // Held during the listing as well, so a second thread that asks for the same archive waits
        // and then finds it in the cache.
        lock (fileListCache)
        {
            if (fileListCache.TryGetValue(zipFile, out var known))
            {
                Logger.Debug($"Cache hit: {zipFile} => count={known.Count}");
                return known;
            }

            var entries = ListAllFilesInZipFile_Uncached(zipFile).ToList();
            // BinarySearch and PrefixRange need a sorted list, and the sort has to use the same
            // comparer as the search.
            entries.Sort(PrefixSearch.Comparer);
            Logger.Debug($"Listed files in zip archive: {zipFile} => count={entries.Count}");
            return fileListCache[zipFile] = entries;
        }
    }

    private string[] ListAllFilesInZipFile_Uncached(string zipFile)
    {
        World.Log.Log("Listing files in zip archive: " + zipFile);
        var answer = helper.ListAllFilesInZip(zipFile);
        if (string.IsNullOrEmpty(answer))
        {
            Logger.Error("Got empty response from ListAllFilesInZip");
            return [];
        }

        try
        {
            // JSON that is just null, or has no "files", gives an empty array. Text that can't be
            // parsed is logged and does the same, so callers see no exception from it.
            return JsonConvert.DeserializeObject<FileList>(answer)?.Files ?? [];
        }
        catch (JsonException error)
        {
            Logger.Error("Failed to parse result from ListAllFilesInZip as JSON: " + answer, error);
            return [];
        }
    }

    private sealed record FileList([property: JsonProperty("files")] string[]? Files);
}
