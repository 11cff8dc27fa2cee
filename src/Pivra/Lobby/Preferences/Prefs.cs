using Modules.Common.Json;
using Modules.Common.Versioning;
using Pivra;

namespace Halix;

/// <summary>
/// The user's settings and progress. Setters that come in bursts don't write the file: <see cref="Save"/> does, at the
/// latest when the app is paused or quits. The keys are stored data, with all their odd spellings.
/// </summary>
public static partial class Prefs
{
    public const string whatsNewKey = "whatsNewVersion";
    public const string PrivacyPolicyKey = "PrivacyPolicyVersion";
    public const string PalettesUpgradeCompletedKey = "HasUpgradedCreativeCanvasPalettes";
    public const string LanguageKey = "LanguageCulture";

    private const string InstalledVersionKey = "Installed_Version_";

    private static readonly ClassWide<Stowlist> Loaded = new(Load);

    static Prefs() => App.Ended += () =>
    {
        onMusicChanged = onSFXChanged = onBlockVolumeChanged = null;
        onLanguageChanged = null;
        onFirstStartEnded = null;
    };

    public static event Action<float>? onMusicChanged;

    public static event Action<float>? onSFXChanged;

    public static event Action<float>? onBlockVolumeChanged;

    public static event Action<string>? onLanguageChanged;

    /// <summary>The child knows its way, or has something else to go to. Raised each time.</summary>
    public static event Action? onFirstStartEnded;

    private static Stowlist Store => Loaded.Value;

    public static void Save() => Store.FlushAside(App.World);

    /// <returns>Whether the file now holds them all.</returns>
    public static bool TrySave() => Store.Flush();

    public static float GetMusicVolume() => GetVolume("Music");

    public static void SetMusicVolume(float value) => SetVolume("Music", value, onMusicChanged);

    public static float GetSFXVolume() => GetVolume("SFX");

    public static void SetSFXVolume(float value) => SetVolume("SFX", value, onSFXChanged);

    public static float GetBlockVolume() => GetVolume("BlockVolume");

    public static void SetBlockVolume(float value) => SetVolume("BlockVolume", value, onBlockVolumeChanged);

    public static bool GetLanguageReady() => Store.HasKey(LanguageKey);

    /// <summary>Of the two written forms of Norwegian the app has only one.</summary>
    public static string GetLanguageCulture(string defaultLanguage)
    {
        var culture = Store.GetText(LanguageKey, defaultLanguage);
        return culture.Equals("nn-no", StringComparison.OrdinalIgnoreCase) ? "nb-NO" : culture;
    }

    public static void SetLanguageCulture(string culture)
    {
        SetAndSave(LanguageKey, culture);
        onLanguageChanged?.Invoke(culture);
    }

    public static bool GetOfflineMode() => Store.Get("OfflineMode", false);

    public static void SetOfflineMode(bool value) => SetAndSave("OfflineMode", value);

    public static bool GetAutoSync() => Store.Get("AutoSync", true);

    public static void SetAutoSync(bool value) => SetAndSave("AutoSync", value);

    public static string GetLastLoggedInAs() => Store.GetText("LastLoggedInAs");

    public static void SetLastLoggedInAs(string? userId) => SetAndSave("LastLoggedInAs", userId ?? "");

    public static string GetCurrentlyLoggedInAs() => Store.GetText("CurrentlyLoggedInAs");

    public static void SetCurrentlyLoggedInAs(string? userId) => SetAndSave("CurrentlyLoggedInAs", userId ?? "");

    public static string GetFirmwareVersion() => EntryLine.TextOf(Store.Peek("FirmwareVersion") ?? "");

    public static void SetFirmwareVersion(string value) => SetAndSave("FirmwareVersion", value);

    public static bool GetHasEverConnected() => Store.Get("HasEverConnected", false);

    public static void SetHasEverConnected(bool value) => Store.Set("HasEverConnected", value);

    public static Version GetInstalledVersion()
    {
        // The first versions of the app stored a number here.
        if (Store.Peek(InstalledVersionKey) is int and not -1)
        {
            Store.Delete(InstalledVersionKey);
            Save();
        }

        return Version.TryParse(Store.GetText(InstalledVersionKey), out var version) ? version : new Version(0, 0, 0);
    }

    public static void SetInstalledVersion(Version version) => SetAndSave(InstalledVersionKey, version.ToString());

    public static string GetInstalledAssetBundlesBuildID() => Store.GetText("Installed_Activities_Build_ID");

    public static void SetInstalledAssetBundlesBuildID(string? buildID) => Store.Set("Installed_Activities_Build_ID", buildID ?? "");

    public static string GetInstalledFingerprint(ActivityData template) => Store.Peek("Installed_Template_" + template.Id) as string ?? "";

    public static void SetInstalledFingerprint(ActivityData template, string fingerprint) => Store.Set("Installed_Template_" + template.Id, fingerprint);

    public static bool GetPaletteUpgradeCompleted() => Store.Peek(PalettesUpgradeCompletedKey) is true;

    public static void SetPaletteUpgradeCompleted() => SetAndSave(PalettesUpgradeCompletedKey, true);

    public static string BuildVersionString() => VersioningUtil.GetApplicationVersion().ToString();

    public static bool GetWhatsNewShown() => Store.GetText(whatsNewKey) == BuildVersionString();

    public static void SetWhatsNewShown() => SetAndSave(whatsNewKey, BuildVersionString());

    public static void ResetWhatsNewShown() => SetAndSave(whatsNewKey, "");

    public static bool GetPrivacyPolicyAccepted() => Store.GetText(PrivacyPolicyKey) == BuildVersionString();

    public static void SetPrivacyPolicyAccepted() => SetAndSave(PrivacyPolicyKey, BuildVersionString());

    public static void ResetPrivacyPolicyAccepted() => SetAndSave(PrivacyPolicyKey, "");

    public static T? GetPersistenceInfo<T>(EScene sceneType) where T : SceneInfo =>
        Store.GetText("PersistenceInfo_" + sceneType) is { Length: > 0 } json ? PivraJsonParser.Parser.DeserializeJson<T>(json) : null;

    public static void SetPersistenceInfo(EScene sceneType, SceneInfo? state)
    {
        state?.SetTime();
        SetAndSave("PersistenceInfo_" + sceneType, state is null ? "" : PivraJsonParser.Parser.SerializeToJson(state));
    }

    private static Stowlist Load()
    {
        var file = new StowlistFile(App.World.Folders.PersistentData, App.World.Log);
        UILogger.Log("Preference file exists: " + file.Exists);
        return new Stowlist(file, App.World.Log);
    }

    private static void SetAndSave(string key, object value)
    {
        Store.Set(key, value);
        Save();
    }

    private static float GetVolume(string key) => Store.Peek(key) is float volume ? AsVolume(volume) : 1;

    private static void SetVolume(string key, float value, Action<float>? onChanged)
    {
        var volume = AsVolume(value);
        SetAndSave(key, volume);
        onChanged?.Invoke(volume);
    }

    private static float AsVolume(float value) => float.IsNaN(value) ? 1 : Math.Clamp(value, 0, 1);
}
