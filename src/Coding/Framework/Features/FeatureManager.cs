/*
 * Keeps a switch in the preferences for every pair of feature and build mode, and answers whether
 * a feature is on in the active mode. Initialize clears the stored switches and then applies
 * Defaults through Enable, so changes made in an earlier run do not last. A feature is on when the
 * key for ActiveMode holds a number above zero. Enable and ResetKey announce the outcome through
 * OnFeatureToggled.
 */
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Modules.Common.Features;

/// <summary>
/// Developer features, switched on or off for each build mode in the preferences. Every start of the coding component
/// begins with the defaults.
/// </summary>
public sealed class FeatureManager : Component, IManager
{
    public const string SupportedHubFirmwareVersion = "0.1.00.0000";
    public const string SupportedVisionSensorFirmwareVersion = "0.3.00.0000";

    private static readonly ILog Logger = LogManager.GetLogger<FeatureManager>();
    private static readonly ClassWide<FeatureManager> Registered = new();
    private static readonly Feature[] Features = Enum.GetValues<Feature>();
    private static readonly Mode[] Modes = Enum.GetValues<Mode>();
    /// <summary>
    /// Built once and indexed by the enum values themselves, so both enums must count from 0
    /// without gaps. Feature 2 and mode 1 give Keys[2][1], "feature.DebugZoom.Development".
    /// </summary>
    private static readonly string[][] Keys = Array.ConvertAll(
        Features, feature => Array.ConvertAll(Modes, mode => $"feature.{feature}.{mode}"));

    /// <summary>
    /// UpTo is the strictest mode in which the feature is on. FrameCounter with Daily is on in
    /// None, Development and Daily, and off in Demo and Release. A feature not listed, such as
    /// OnlyOneDevice, has no key after Initialize.
    /// </summary>
    private static readonly (Feature Feature, Mode UpTo)[] Defaults =
    [
        (Feature.FrameCounter, Mode.Daily),
        (Feature.IgnoreModelBlockEditPaletteSetting, Mode.None),
        (Feature.DebugZoom, Mode.Development),
        (Feature.LibraryBlockEditing, Mode.Development),
        (Feature.ResourceCount, Mode.None),
        (Feature.ConnectToAllTypesOfDevices, Mode.Development),
        (Feature.UpgradeBlocks, Mode.Development),
        (Feature.CommentBlocks, Mode.Development),
        (Feature.EnableDevelopmentEnumOptions, Mode.Release),
    ];

    /// <summary>Told of a feature and whether it is on in the active mode.</summary>
    public event Action<Feature, bool>? OnFeatureToggled;

    /// <summary>
    /// The names are part of the preference keys and the numbers are indexes into Keys, so a new
    /// feature takes the next free number.
    /// </summary>
    public enum Feature
    {
        FrameCounter = 0,
        IgnoreModelBlockEditPaletteSetting = 1,
        DebugZoom = 2,
        LibraryBlockEditing = 3,
        ResourceCount = 4,
        ConnectToAllTypesOfDevices = 5,
        DebugTextOnWidgets = 6,
        UpgradeBlocks = 7,
        FakeHWReporterInput = 8,
        EnableDevelopmentEnumOptions = 9,
        CommentBlocks = 10,
        OnlyOneDevice = 11,
    }

    /// <summary>From the freest build to the strictest.</summary>
    public enum Mode
    {
        None = 0,
        Development = 1,
        Daily = 2,
        Demo = 3,
        Release = 4,
    }

    public static FeatureManager Instance => Registered.Value;

    [Authored]
    public string CommitHash { get; set; } = "Value set by CI";

    [Authored]
    public int BuildVersion { get; set; } = -1;

    [Authored]
    public string EngineBuildVersion { get; set; } = "Value set by CI";

    [Authored]
    public int DIZBuildVersion { get; set; } = -1;

    /// <summary>
    /// Chooses which key FeatureIsEnabled reads. Setting it changes the answers at once, but writes
    /// no preference and raises no OnFeatureToggled.
    /// </summary>
    [Authored]
    public Mode ActiveMode { get; set; } = Mode.Development;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = this;
        Logger.Info("Active mode is " + ActiveMode);
        // Must come before the defaults, or it would wipe them; it also removes keys of features
        // that Defaults leaves out.
        ResetFeatureKeys();
        foreach (var (feature, upTo) in Defaults)
            Enable(feature, upTo);
    }

    public void TearDown()
    {
    }

    public bool FeatureIsEnabled(Feature feature) => World.Preferences.GetInt(FeatureKey(feature, ActiveMode)) > 0;

    /// <summary>Switches it on for the mode and all freer ones, and off for the stricter ones.</summary>
    public void Enable(Feature feature, Mode mode)
    {
        // Clears the stricter modes, which the loop below does not touch: going from Release down
        // to Development would otherwise leave Daily, Demo and Release on. It raises
        // OnFeatureToggled itself, so listeners are told twice, the last time with the final
        // state.
        ResetKey(feature);
        // Counts down from the given mode to None: for Daily it writes the keys of modes 2, 1 and
        // 0.
        for (var enabled = mode; enabled >= Mode.None; enabled--)
            World.Preferences.SetInt(FeatureKey(feature, enabled), 1);
        RaiseToggled(feature);
    }

    public string FeatureKey(Feature feature, Mode mode) => Keys[(int)feature][(int)mode];

    public void ResetKey(Feature feature)
    {
        DeleteKeys(feature);
        RaiseToggled(feature);
    }

    /// <summary>
    /// Unlike ResetKey it raises no event, so listeners are not told that the features went off.
    /// </summary>
    public void ResetFeatureKeys()
    {
        Logger.Debug("Clearing all stored feature keys");
        foreach (var feature in Features)
            DeleteKeys(feature);
    }

    private void DeleteKeys(Feature feature)
    {
        foreach (var mode in Modes)
            World.Preferences.DeleteKey(FeatureKey(feature, mode));
    }

    /// <summary>
    /// Reads the state back from the preferences, so it must be called after the keys have been
    /// changed.
    /// </summary>
    private void RaiseToggled(Feature feature) => OnFeatureToggled?.Invoke(feature, FeatureIsEnabled(feature));
}
