/*
 * Loads the settings objects from the resources on first use and keeps them, so that all readers
 * of this component share the same instances. Each lies in the settings folder under the name of
 * its type. CoreConfiguration takes one more step, in which the service addresses are read from
 * the data folder.
 */
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.UI;
using Kivo.Gallery;

namespace Kivo.Core;

/// <summary>Holds the services' settings. They lie among the resources, where a test can change them before the start.</summary>
public sealed class ResourcesManager : Component
{
    public const string Folder = "Kivo/Settings";

    public KivoFixedSettingsInstaller KivoSettings => field ??= Load<KivoFixedSettingsInstaller>();

    public LocalizationConfiguration LocalizationConfiguration => KivoSettings._localizationConfiguration;

    public CoreConfiguration CoreConfiguration => field ??= WithSettingsFile(Load<CoreConfiguration>());

    public UiConfiguration UiConfiguration => field ??= Load<UiConfiguration>();

    public ServicesConfiguration ServicesConfiguration => field ??= Load<ServicesConfiguration>();

    public GalleryTags GalleryTags => field ??= Load<GalleryTags>();

    /// <summary>The flag for the language and the region of a locale's name, or null.</summary>
    public Sprite? GetFlag(string localeName)
    {
        // With "en" and "US" in groups 1 and 3 the key becomes "en_us". A name that doesn't match
        // leaves both groups empty, so the key is just "_".
        var parts = LocaleUtils.Pattern().Match(localeName).Groups;
        var key = $"{parts[1].Value}_{parts[3].Value}".ToLowerInvariant();
        // Supported locales come before the extra ones, so they win when both hold the key.
        return LocalizationConfiguration.SupportedLocales.Concat(LocalizationConfiguration.ExtraLocales).FirstOrDefault(entry => entry.Locale == key)?.Flag;
    }

    /// <summary>
    /// CoreConfiguration, for example, is sought at "Kivo/Settings/CoreConfiguration". A failed
    /// load throws before the property stores anything, so the next reading tries again.
    /// </summary>
    private T Load<T>()
        where T : class =>
        World.Resources.Load<T>($"{Folder}/{typeof(T).Name}")
        ?? throw new InvalidOperationException($"The settings {typeof(T).Name} aren't among the resources. List them in ServicesBlueprints.");

    /// <summary>
    /// Changes the loaded object itself. The property keeps the result, so a settings file edited
    /// after the first reading has no effect on this manager.
    /// </summary>
    private CoreConfiguration WithSettingsFile(CoreConfiguration shipped)
    {
        shipped.Addresses = ServiceAddresses.In(World.Folders);
        return shipped;
    }
}
