using System.Collections;
using System.Globalization;
using Pivra;
using Pivra.Localization;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>The controls of the settings. It stands on an object that stays active, whichever of their groups shows.</summary>
public sealed class SettingsMenu : Component
{
    /// <summary>So that a hub which is just connecting is seen.</summary>
    private static readonly Pause UntilFirmwareIsRead = Pause.Seconds(1);

    private KivoIntegrationHandler? integrationHandler;

    [Authored] public Button ResetProgressBtn { get; set; } = null!;
    [Authored] public Button ConfirmResetBtn { get; set; } = null!;
    [Authored] public Label ResetRemark { get; set; } = null!;

    /// <summary>Takes the remark's place once all progress is gone.</summary>
    [Authored] public EngineObject ResetDone { get; set; } = null!;

    [Authored] public Button ManualSyncBtn { get; set; } = null!;

    /// <summary>The side panel's tab, which takes back the question whether to reset.</summary>
    [Authored] public Button TabButton { get; set; } = null!;

    [Authored] public Toggle AutoSyncSwitch { get; set; } = null!;
    [Authored] public EngineObject AutoSyncCheck { get; set; } = null!;
    [Authored] public Slider SfxSlider { get; set; } = null!;
    [Authored] public Slider MusicSlider { get; set; } = null!;
    [Authored] public Slider BlockSlider { get; set; } = null!;
    [Authored] public Label FirmwareNumber { get; set; } = null!;
    [Authored] public LanguageSelectionGroup LanguageSelectionGroup { get; set; } = null!;

    public void ResetProgress() => ShowReset(isAsking: true, isDone: false);

    public void DefaultResetButtons() => ShowReset(isAsking: false, isDone: false);

    /// <summary>It turns the automatic synchronisation on, so that the account hears of the reset.</summary>
    public void ConfirmResetProgress()
    {
        if (!ConfirmResetBtn.Object.ActiveSelf || !World.IsTapConsidered)
            return;

        ShowReset(isAsking: false, isDone: SynchronisationController.Instance.StartOver());
        AutoSyncSwitch.SetWithoutEvent(true);
        ToggleAutoSync(true);
    }

    public void ToggleAutoSync(bool value)
    {
        SynchronisationController.Instance.AutoSynchronisationEnabled = value;
        AutoSyncCheck.SetActive(value);
    }

    public void ManualSync()
    {
        Analytics.Instance?.TrackPlenkoManualSynchronisationEvent();
        SynchronisationController.Instance.Synchronise(isAsked: true);
    }

    /// <summary>It takes the volume of the blocks along.</summary>
    public void UpdateSoundEffectsVolume(float value)
    {
        Prefs.SetSFXVolume(value);
        Prefs.SetBlockVolume(value);
        BlockSlider.SetWithoutEvent(value);
    }

    public void UpdateMusicVolume(float value) => Prefs.SetMusicVolume(value);

    public void UpdateBlockVolume(float value) => Prefs.SetBlockVolume(value);

    /// <summary>Without a hub it shows the firmware of the last one.</summary>
    public void InitLabels()
    {
        if (ZIBHub.DeviceConnectionController.ConnectedHubs is [{ DeviceInfo: { } hub }, ..])
            Prefs.SetFirmwareVersion(hub.FirmwareRevision.ToString());
        FirmwareNumber.Text = Prefs.GetFirmwareVersion();
    }

    public void OnAuthenticationChanged() => ManualSyncBtn.Interactable = integrationHandler?.KivoidService.IsAuthenticated == true;

    protected override void OnFirstUpdate()
    {
        DefaultResetButtons();
        ResetProgressBtn.Clicked += ResetProgress;
        ConfirmResetBtn.Clicked += ConfirmResetProgress;
        ManualSyncBtn.Clicked += ManualSync;
        TabButton.Clicked += DefaultResetButtons;

        AutoSyncSwitch.SetWithoutEvent(SynchronisationController.Instance.AutoSynchronisationEnabled);
        AutoSyncCheck.SetActive(AutoSyncSwitch.IsOn);
        AutoSyncSwitch.ValueChanged += ToggleAutoSync;
        Wire(SfxSlider, Prefs.GetSFXVolume(), UpdateSoundEffectsVolume);
        Wire(MusicSlider, Prefs.GetMusicVolume(), UpdateMusicVolume);
        Wire(BlockSlider, Prefs.GetBlockVolume(), UpdateBlockVolume);

        StartRoutine(DoInitLabels());
        KivoIntegrationHandler.OnInitializationComplete += OnServicesReady;
    }

    protected override void OnDestroyed()
    {
        KivoIntegrationHandler.OnInitializationComplete -= OnServicesReady;
        integrationHandler?.KivoidService.OnAuthenticationChanged -= OnAuthenticationChanged;
    }

    private static void Wire(Slider slider, float volume, Action<float> update)
    {
        slider.SetWithoutEvent(volume);
        slider.ValueChanged += update;
    }

    private void OnServicesReady(KivoIntegrationHandler services)
    {
        integrationHandler = services;
        var cultures = services.OfflineMode ? LocalizationUtilities.GetSupportedOfflineLanguages() : LocalizationUtilities.GetSupportedLanguages();
        LanguageSelectionGroup.Initialize(cultures.Select(CultureInfo.GetCultureInfo).Where(LanguageFonts.CanShow), CultureInfo.GetCultureInfo(LocalizationManager.GetCulture("")));
        OnAuthenticationChanged();
        services.KivoidService.OnAuthenticationChanged += OnAuthenticationChanged;
    }

    private IEnumerator DoInitLabels()
    {
        yield return UntilFirmwareIsRead;
        InitLabels();
    }

    private void ShowReset(bool isAsking, bool isDone)
    {
        ResetProgressBtn.Object.SetActive(!isAsking);
        ConfirmResetBtn.Object.SetActive(isAsking);
        ResetRemark.Object.SetActive(!isDone);
        ResetDone.SetActive(isDone);
    }
}
