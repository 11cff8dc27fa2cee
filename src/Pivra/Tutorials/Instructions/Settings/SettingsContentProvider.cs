/*
 * Fetches the viewer's settings from the configuration bundle in a routine and keeps them for
 * later calls. LoadAsync answers from the kept object or starts DoLoad, which loads, parses,
 * stores and then calls back.
 */
using System.Collections;
using BuildingInstructions;
using Modules.Common.Json;
using static Halix.AssetBundleUtility;

namespace Halix;

/// <summary>Reads the viewer's settings from the configuration, once. Where that has none, the defaults hold.</summary>
public sealed class SettingsContentProvider : ISettingsContentProvider
{
    private SettingsContent? settingsContent;

    public SettingsContent Load() => throw new NotImplementedException($"The settings lie in a bundle: call {nameof(LoadAsync)}.");

    public void Save(SettingsContent content) => throw new NotImplementedException("The settings ship with the app and can't be saved.");

    public void LoadAsync(Action<SettingsContent>? onLoaded)
    {
        // Once loaded, the answer comes within the call itself, and each caller gets the same
        // object.
        if (settingsContent is not null)
            onLoaded?.Invoke(settingsContent);
        else
            CoroutineRunner.GetOrCreate().RunCoroutine(DoLoad(onLoaded));
    }

    private IEnumerator DoLoad(Action<SettingsContent>? onLoaded)
    {
        // The bundle and the asset in it have the same name.
        var load = AssetBundleManager.Instance.LoadAssetAsync(ConfigurationBundleName, ConfigurationBundleName, typeof(Configuration));
        yield return load;

        // Each step may be missing. The text is taken out before the bundle is given up in the
        // next line.
        var text = load.GetAsset<Configuration>()?.BuildingInstructionsSettings?.Text ?? "";
        AssetBundleManager.Instance.UnloadAssetBundle(ConfigurationBundleName, force: false);
        // A null from the parser becomes the defaults, so onLoaded always receives an object.
        settingsContent = PivraJsonParser.Parser.DeserializeJson<SettingsContent>(text) ?? new SettingsContent();
        onLoaded?.Invoke(settingsContent);
    }
}
