/*
 * Connects the controls of the developers' panel with the logger, the clock, the background, the
 * culture and the hub. The authored properties must be set before Initialize, which fills the
 * controls and subscribes to their events. Opening the panel through ToggleDevSettings refreshes
 * the feature switches and the firmware list, which may have changed while it was closed. The
 * remaining public methods are handlers for its buttons and fields, or renew the texts on show.
 */
using System.Globalization;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Features;
using Modules.Common.Manager;
using Pivra;
using Programming.Internal;

namespace Programming;

/// <summary>The developers' panel: their features, the log, the clock, and the hub with its firmware.</summary>
public sealed class DevelopmentSettings : Component, IManager
{
    private static readonly ClassWide<DevelopmentSettings> Registered = new();

    /// <summary>
    /// Filled by AddSwitch during Initialize, and gone through at each opening to bring the toggles
    /// up to date.
    /// </summary>
    private readonly Dictionary<FeatureManager.Feature, FeatureToggle> switches = [];

    public static DevelopmentSettings Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } =
        [typeof(FeatureManager), typeof(SensorController), typeof(BackgroundHandler), typeof(FirmwareDownloader), typeof(BluetoothDeviceManager)];

    /// <summary>Enabled while the panel shows.</summary>
    [Authored]
    public Canvas Canvas { get; set; } = null!;

    [Authored]
    public DeveloperButton DevSettingsButton { get; set; } = null!;

    [Authored]
    public Transform Features { get; set; } = null!;

    /// <summary>Holds a <see cref="FeatureToggle"/> and a label.</summary>
    [Authored]
    public Template FeatureSwitchTemplate { get; set; } = null!;

    /// <summary>
    /// PopulateHardwareInfo destroys whatever carries a HardwareInfo below this, so nothing lasting
    /// may have one here.
    /// </summary>
    [Authored]
    public Transform HardwareInfoContainer { get; set; } = null!;

    [Authored]
    public Template HardwareRowTemplate { get; set; } = null!;

    [Authored]
    public Label CultureInfo { get; set; } = null!;

    [Authored]
    public Label SupportedVersionText { get; set; } = null!;

    [Authored]
    public Label UpdateFirmwareProgressText { get; set; } = null!;

    /// <summary>
    /// Gets its options when the panel opens, not in Initialize.
    /// </summary>
    [Authored]
    public DropDown FirmwareDropdown { get; set; } = null!;

    [Authored]
    public Toggle ToggleVerbose { get; set; } = null!;

    [Authored]
    public Toggle ToggleCanvasBackground { get; set; } = null!;

    /// <summary>
    /// Takes the starting state from the running app before it subscribes to the toggles, so that
    /// setting IsOn here doesn't write back to the logger or the background.
    /// </summary>
    public void Initialize(IManagerBundle bundle)
    {
        FollowFlashing(bundle.GetManager<BluetoothDeviceManager>().DeviceManager);
        foreach (var feature in Enum.GetValues<FeatureManager.Feature>())
            AddSwitch(feature);
        SupportedVersionText.Text = "Firmware version supported: " + FeatureManager.SupportedHubFirmwareVersion;
        // Hidden until SetDevSettingsState decides by mode; a long press opens the panel
        // meanwhile.
        DevSettingsButton.MakeVisible(false);
        DevSettingsButton.Used += ToggleDevSettings;
        // Shows the rows that HardwareInfo.Describe gives for no hub, until a device's info is
        // passed in.
        PopulateHardwareInfo(null);

        // Remembered once, so that switching verbose logging off returns to the level found here.
        var usualLevel = LogManager.RootLevel;
        ToggleVerbose.IsOn = usualLevel == LogLevel.VERBOSE;
        ToggleVerbose.ValueChanged += isOn => LogManager.RootLevel = isOn ? LogLevel.VERBOSE : usualLevel;

        var background = bundle.GetManager<BackgroundHandler>();
        ToggleCanvasBackground.IsOn = background.EnableBackground;
        ToggleCanvasBackground.ValueChanged += isOn => background.EnableBackground = isOn;

        // The event tells of later changes only, so the present culture is written first, or the
        // default one when there is no facade yet.
        UpdateCultureInfo(ZIBInterface.Instance?.CurrentCultureInfo ?? ZIBInterface.DefaultCulture);
        ZIBInterface.Instance?.OnCultureInfoChanged += UpdateCultureInfo;
        Registered.Value = this;
    }

    /// <summary>
    /// The facade's event would otherwise go on holding this panel and calling it after its end.
    /// </summary>
    public void TearDown() => ZIBInterface.Instance?.OnCultureInfoChanged -= UpdateCultureInfo;

    /// <summary>A demo keeps the button hidden, and a release has none.</summary>
    public void SetDevSettingsState()
    {
        // Destroying the button also takes away the long press, which a merely hidden button still
        // answers. So Release has neither way in, Demo has the long press, and the other modes
        // show the button.
        if (FeatureManager.Instance.ActiveMode == FeatureManager.Mode.Release)
            World.Destroy(DevSettingsButton.Object);
        else
            DevSettingsButton.MakeVisible(FeatureManager.Instance.ActiveMode != FeatureManager.Mode.Demo);
    }

    /// <summary>
    /// Serves both the developer button and the panel's close button, as it flips whatever state
    /// the canvas is in.
    /// </summary>
    public void ToggleDevSettings()
    {
        Canvas.Enabled = !Canvas.Enabled;
        if (!Canvas.Enabled)
            return;

        // Closing returns above, so this runs just on opening.
        foreach (var (feature, toggle) in switches)
            toggle.ConfigureToggle(feature);
        FirmwareDropdown.Options = DeviceFirmwareManager.AvailableFirmwareRevisions;
    }

    /// <summary>
    /// Replaces the whole table: the old rows go, inactive ones included, and new ones are made
    /// from what Describe tells of the device.
    /// </summary>
    public void PopulateHardwareInfo(KivoDeviceInfo? info)
    {
        foreach (var row in HardwareInfoContainer.Object.GetComponentsInChildren<HardwareInfo>(withInactive: true))
            World.Destroy(row.Object);

        foreach (var (description, information) in HardwareInfo.Describe(info))
            AddRow(description, information);
    }

    /// <summary>
    /// For en-US the second line begins with "en"; the region shows in the display name alone.
    /// </summary>
    public void UpdateCultureInfo(CultureInfo culture) => CultureInfo.Text = $"Culture info:\n{culture.TwoLetterISOLanguageName} {culture.DisplayName}";

    public void UpdateSelectedFirmwareButtonClicked()
    {
        // With nothing selected, or an empty entry, no flashing starts.
        if (FirmwareDropdown.SelectedText is { Length: > 0 } version)
            DeviceFlasher.UpdateFirmware(version);
    }

    public void UpdateLatestFirmwareButtonClicked() => DeviceFlasher.UpdateFirmwareLastest();

    public void UpdateStableFirmwareButtonClicked() => DeviceFlasher.UpdateFirmwareStable();

    /// <exception cref="FormatException">Its text is no whole number above 0.</exception>
    public void SetTargetFrameRate(InputField field) => World.TargetFrameRate = int.TryParse(field.Text, out var rate) && rate > 0
        ? rate
        : throw new FormatException($"\"{field.Text}\" is no frame rate, such as 30.");

    /// <exception cref="FormatException">Its text is no percentage.</exception>
    public void SetTimeScale(InputField field) =>
        World.Clock.TimeScale = float.TryParse(field.Text.TrimEnd('%'), NumberFormatInfo.InvariantInfo, out var percent) && percent >= 0 && float.IsFinite(percent)
            ? percent / 100
            : throw new FormatException($"\"{field.Text}\" is no time scale, such as 50%.");

    /// <summary>
    /// Percentage, state and failure share one label, so the latest news replaces what stood there.
    /// Without a device manager the label stays empty.
    /// </summary>
    private void FollowFlashing(IKivoDeviceManager? devices)
    {
        UpdateFirmwareProgressText.Text = "";
        devices?.OnFlashProgressPercentageUpdated += percentage => UpdateFirmwareProgressText.Text = percentage + "%";
        devices?.OnDeviceFlashStateUpdated += state => UpdateFirmwareProgressText.Text = state.ToString();
        devices?.OnDeviceFlashFailed += (_, message) => UpdateFirmwareProgressText.Text = "Failed: " + message;
    }

    /// <summary>
    /// The template's label is blank and gets the feature's name here. Toggle and label are
    /// searched for among the children, as they needn't sit on the row itself.
    /// </summary>
    private void AddSwitch(FeatureManager.Feature feature)
    {
        var row = World.Instantiate(FeatureSwitchTemplate, Features);
        row.Name = row.GetComponentInChildren<Label>()!.Text = feature.ToString();
        switches[feature] = row.GetComponentInChildren<FeatureToggle>()!;
        switches[feature].ConfigureToggle(feature);
    }

    /// <summary>
    /// The HardwareInfo must be on the instantiated object itself, since its children aren't
    /// searched.
    /// </summary>
    private void AddRow(string description, string information) =>
        World.Instantiate(HardwareRowTemplate, HardwareInfoContainer).GetComponent<HardwareInfo>()!.Setup(description, information);
}
