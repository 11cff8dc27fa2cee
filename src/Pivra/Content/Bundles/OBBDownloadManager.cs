/*
 * Gets the expansion file through a native downloader class and opens it once to prove that it can
 * be read. Download puts a component on an object of its own and runs Fetch there; Fetch records
 * the outcome and then removes the component through Dispose. The outcome is kept class-wide, so
 * IsLoaded and Error can still be asked after that. WaitIfNeeded only watches IsLoaded and starts
 * nothing, so Download has to be called separately.
 */
using System.Collections;
using Kivo.Logger;
using Pivra;

namespace Halix;

/// <summary>Sees to it that the expansion file is there, in which one of the stores delivers the content.</summary>
public sealed class OBBDownloadManager : Component
{
    private const string DownloaderClass = "com.pivra.expansion.Downloader";

    private static readonly ILog Logger = LogManager.GetLogger<OBBDownloadManager>();
    private static readonly Pause BetweenLooks = Pause.Seconds(0.5);
    /// <summary>
    /// Null before the first Download and after Dispose. A condemned runner counts as none, so
    /// Download then makes a new one.
    /// </summary>
    private static readonly ClassWide<OBBDownloadManager?> Runner = new();
    private static readonly ClassWide<bool> Loaded = new();
    private static readonly ClassWide<string?> LastError = new();

    private Routine? fetch;

    /// <summary>Whether the file is there and could be read.</summary>
    public static bool IsLoaded => Loaded.Value;

    /// <summary>What has gone wrong in the latest fetch.</summary>
    public static string? Error => LastError.Value;

    public static void Download()
    {
        if (Runner.Value is not { IsCondemned: false } runner)
            runner = Runner.Value = App.World.CreateObject("OBB Downloader").AddComponent<OBBDownloadManager>();

        // A fetch that is running without an error is left alone. One that has recorded an error
        // may be replaced even before it has ended.
        if (runner.fetch is { IsDone: false } && Error is null)
        {
            Logger.Warn("An OBB Downloader already exists. Please dispose of this first.");
            return;
        }

        // The old routine must stop first, or two of them would write the same outcome. The old
        // error must go too, or the next call would take the new fetch for a failed one.
        runner.StopRoutine(runner.fetch);
        LastError.Value = null;
        runner.fetch = runner.StartRoutine(runner.Fetch());
    }

    public static void Dispose()
    {
        if (Runner.Value is not { IsCondemned: false } runner)
            return;

        Runner.Value = null;
        runner.StopAllRoutines();
        runner.World.Destroy(runner.Object);
    }

    /// <summary>Ends at once unless the build is one whose content comes in the expansion file.</summary>
    public static IEnumerator WaitIfNeeded()
    {
        if (ConfigurationProvider.NeedsExpansionFile && !IsLoaded)
            yield return Pause.Until(() => IsLoaded);
    }

    private IEnumerator Fetch()
    {
        if (World.Platform.NativeClasses.Find(DownloaderClass) is not { } downloader)
        {
            Logger.Error("No native OBB downloader object available. Cancelling OBB download.");
            yield break;
        }

        // Takes back an earlier success, so that nobody who waits goes on before this fetch has
        // proved the file.
        Loaded.Value = false;
        var expansionPath = downloader.Call<string?>("getExpansionFilePath");
        Logger.Info("Expansion path: " + expansionPath);
        if (expansionPath is null)
        {
            LastError.Value = "Missing external storage";
            yield return null;
        }

        string? FindMainFile() => downloader.Call<string?>("getMainOBBPath");
        var mainPath = FindMainFile();
        Logger.Info("Main path: " + mainPath);
        if (mainPath is null)
        {
            Logger.Info("Fetching OBB from Google Play Store");
            downloader.Call("fetchOBB");
            // A null path means that the file isn't there yet, so the downloader is asked again
            // after each pause.
            while ((mainPath = FindMainFile()) is null)
                yield return BetweenLooks;
            Logger.Info("OBB has been downloaded");
        }

        Logger.Info("Unpacking OBB");
        using var request = World.Web.Get("file://" + mainPath).Send();
        yield return request;
        Logger.Info("OBB is located at path: " + request.Url);
        if (request.Error is not null)
            Logger.Error("Error: " + request.Error);

        LastError.Value = request.Error;
        Loaded.Value = request.Error is null;
        // Must stay last, because it stops all routines of the runner, this one included, and
        // destroys its object.
        Dispose();
    }
}
