/*
 * Builds the names, tags and paths by which bundles and their assets are found, and holds the
 * bundle information read from a JSON file in the streaming assets. At run time StartReading hands
 * out an empty Reading and starts PlatformLoad, which fills that same object some frames later, so
 * callers go through WaitForInformation before they use the result. Tools call EditorLoad, which
 * has the result when it returns, and write it back with Save.
 */
using System.Collections;
using System.Text.RegularExpressions;
using Kivo.Logger;
using Modules.Common.Json;
using Newtonsoft.Json;
using Pivra;

namespace Halix;

/// <summary>Names the bundles, and reads what the build says about them.</summary>
public static class AssetBundleUtility
{
    public const string AssetBundleExtension = ".pivrabundle";
    public const string ActivitiesBundleName = "activities";
    public const string ThemeBundleName = "themes";
    public const string BuildingInstructionsBundleName = "buildinginstructions";
    public const string HintsBundleName = "hints";
    public const string FreeplayIconsBundleName = "uifreeplayicons";
    public const string DynamicBriefingsBundleName = "dynamicbriefings";
    public const string AudioBundleName = "audio";
    public const string ConfigurationBundleName = "configuration";
    public const string ActivityPredefinedProgramAssetPattern = "Activity_[0-9]+_PredefinedProgram";

    private const string InformationFile = "AssetBundleInformation.txt";

    private static readonly ILog Logger = LogManager.GetLogger(typeof(AssetBundleUtility));
    /// <summary>
    /// Load and EditorLoad swap the whole Reading instead of changing it. A coroutine that is still
    /// busy with an older one fills only that, and can't overwrite the newer result.
    /// </summary>
    private static readonly ClassWide<Reading> Read = new(StartReading);

    /// <summary>None until it has been read. Asking starts that.</summary>
    public static AssetBundleInformation? Information => Read.Value.Information;

    /// <summary>Why the <see cref="Information"/> won't come.</summary>
    public static string? Error => Read.Value.Error;

    private static string InformationPath => App.World.Folders.StreamingAssets + "/" + InformationFile;

    public static string GetBundleDirectory() => App.World.Folders.StreamingAssets + "/" + PlatformUtilities.GetActivePlatformName();

    /// <summary>
    /// Can be applied twice without harm: "themes" and "themes.pivrabundle" both give
    /// "themes.pivrabundle". The comparison is case-sensitive.
    /// </summary>
    public static string GetBundleNameWithExtension(string bundleName) =>
        bundleName.EndsWith(AssetBundleExtension, StringComparison.Ordinal) ? bundleName : bundleName + AssetBundleExtension;

    /// <summary>The address of the streaming assets needs nothing before it.</summary>
    public static string GetFilePathPrefix() => "";

    /// <summary>
    /// The pattern isn't anchored, so a full asset path matches as well as a bare name, as long as
    /// the case is right.
    /// </summary>
    public static bool IsPredefinedProgramAsset(string assetName) => Regex.IsMatch(assetName, ActivityPredefinedProgramAssetPattern);

    public static string GetThemeProgramTag(ModelType model, ActivityTheme theme) => $"{model}/Theme_{theme.Id}_Program".ToLowerInvariant();

    public static string GetThemeUITag(ModelType model, ActivityTheme theme) => $"{model}/{model}_Themes_UI".ToLowerInvariant();

    /// <summary>
    /// For model Cat, theme 1 and activity 2 this gives "cat/theme_1/activity_2/2_program". The
    /// whole tag is in lower case, so compare it with lower-case text.
    /// </summary>
    public static string GetActivityProgramTag(ModelType model, ActivityTheme theme, ActivityData activity) =>
        $"{model}/Theme_{theme.Id}/Activity_{activity.Id}/{activity.Id}_Program".ToLowerInvariant();

    public static string GetActivityUITag(ModelType model, ActivityTheme theme, ActivityData activity) => $"{model}/Theme_{theme.Id}_Activities_UI".ToLowerInvariant();

    /// <summary>Ends when there is either the <see cref="Information"/> or an <see cref="Error"/>.</summary>
    public static IEnumerator WaitForInformation()
    {
        while (Information is null && Error is null)
            yield return null;
    }

    /// <summary>
    /// Information and Error begin as null again, so whoever asks after this has to wait anew.
    /// </summary>
    public static void Load() => Read.Value = StartReading();

    /// <summary>For tools that work on the content: reads it at once, and takes a missing file for an empty one.</summary>
    public static void EditorLoad()
    {
        Logger.Verbose("EditorLoad - Inititated");
        Read.Value = new Reading { Information = (File.Exists(InformationPath) ? DataStorage.LoadFile<AssetBundleInformation>(InformationPath) : null) ?? new() };
        Logger.Verbose("EditorLoad - Finished");
    }

    /// <summary>For tools that work on the content.</summary>
    public static void Save()
    {
        Logger.Info("Save");
        // Writes what is held at this moment, so call EditorLoad first: a mere first request for
        // Information only starts a coroutine and has nothing to give yet.
        var json = PivraJsonParser.Parser.SerializeToJson(Information);
        Logger.Verbose("Save - json: " + json);
        SafeFile.Write(InformationPath, json);
    }

    private static Reading StartReading()
    {
        Logger.Info("Load");
        var reading = new Reading();
        CoroutineRunner.GetOrCreate().RunCoroutine(PlatformLoad(reading));
        return reading;
    }

    private static IEnumerator PlatformLoad(Reading reading)
    {
        Logger.Verbose("PlatformLoad - Inititated");
        // In builds that need the expansion file, the content can't be read before that has come.
        yield return OBBDownloadManager.WaitIfNeeded();

        // The file name is appended directly, so the URL must end in a slash, unlike the plain
        // folder path in InformationPath, which gets one inserted.
        var url = GetFilePathPrefix() + App.World.Folders.StreamingAssetsUrl + InformationFile;
        Logger.Verbose("PlatformLoad - Attempting to load assetbundleinformation file at path: " + url);
        using var request = App.World.Web.Get(url).Send();
        yield return request;

        var fault = request.Error;
        if (fault is null)
            reading.Information = Parse(request.Text, out fault);
        // Both a failed request and bad JSON leave a fault text. If there is none and still no
        // information, the JSON held no object, which is reported as empty.
        if (reading.Information is null)
            Logger.Error(reading.Error = $"{InformationFile} can't be read: {fault ?? "it is empty."}");
        Logger.Verbose("PlatformLoad - Finished");
    }

    private static AssetBundleInformation? Parse(string json, out string? fault)
    {
        Logger.Verbose("PlatformLoad - Received json: " + json);
        Logger.Verbose("PlatformLoad - Attempting to deserialize json to type: " + nameof(AssetBundleInformation));
        // Only JSON errors turn into a fault; other exceptions pass through to the coroutine. A
        // null result with a null fault is possible too, and the caller handles it.
        try
        {
            fault = null;
            return PivraJsonParser.Parser.DeserializeJson<AssetBundleInformation>(json);
        }
        catch (JsonException error)
        {
            fault = error.Message;
            return null;
        }
    }

    /// <summary>
    /// Both are null while the reading is under way, and one of them gets set at its end.
    /// WaitForInformation relies on that.
    /// </summary>
    private sealed class Reading
    {
        public AssetBundleInformation? Information { get; set; }

        public string? Error { get; set; }
    }
}
