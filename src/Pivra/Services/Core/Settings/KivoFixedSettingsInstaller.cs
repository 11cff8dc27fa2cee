/*
 * Gathers the settings objects of the single services in one resource, which ResourcesManager
 * loads once and hands out as KivoSettings. Each group is created along with the installer, so
 * readers needn't check for null after construction. Groups without a setter are changed through
 * their contents, and whoever holds a reference sees the change.
 */
using Kivo.Accounts;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Tracking;
using Kivo.Core.UI;
using Kivo.Leaderboards;

namespace Kivo.Core.Configuration;

/// <summary>The settings of the single services.</summary>
public sealed class KivoFixedSettingsInstaller
{
    /// <summary>
    /// This settings type serves four documents, which differ here only by the name passed in.
    /// </summary>
    public ConfigurationSettings applicationConfigurationSettings { get; set; } = new("ApplicationConfiguration");

    public ConfigurationSettings jwksConfigurationSettings { get; set; } = new("JWKSConfiguration");

    public ConfigurationSettings openIDConfigurationSettings { get; set; } = new("OpenIDConfiguration");

    public ConfigurationSettings urlConfigurationSettings { get; set; } = new("UrlConfiguration");

    public KivoIdSettings kivoidSettings { get; } = new();

    public EditorLoginSettings editorLoginSettings { get; } = new();

    public OstrelSettings ostrelSettings { get; } = new();

    public LeaderboardSettings leaderboardSettings { get; } = new();

    public SessionSettings sessionSettings { get; } = new();

    public ProfileSettings _profileSettings { get; } = new();

    public LocalizationConfiguration _localizationConfiguration { get; } = new();

    public UiPrefabs uiPrefabs { get; } = new();

    public HubInfo _hubInfo { get; } = new();
}
