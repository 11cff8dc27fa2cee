using System.Globalization;
using KivoDeviceSDK;
using Modules.Common.Features;
using Programming;

namespace Pivra.Connection;

/// <summary>For developers: what a hub tells about itself, and two buttons that flash it from their server.</summary>
public sealed class HardwareDeviceInfo : UiComponent
{
    private IKivoDeviceManager? kivoDeviceManager;
    private IKivoDevice? kivoDevice;

    [Authored]
    public Template HardwareInfoTemplate { get; set; } = null!;

    [Authored]
    public Transform HardwareInfoContainer { get; set; } = null!;

    [Authored]
    public Button CloseButton { get; set; } = null!;

    [Authored]
    public Button UpdateStableFirmwareButton { get; set; } = null!;

    [Authored]
    public Button UpdateLatestFirmwareButton { get; set; } = null!;

    [Authored]
    public Label UpdateFirmwareProgressText { get; set; } = null!;

    /// <summary>Without a hub it stays hidden.</summary>
    public void Open(IKivoDeviceManager deviceManager, IKivoDevice? device)
    {
        Clear();
        (kivoDeviceManager, kivoDevice) = (deviceManager, device);
        foreach (var (description, info) in HardwareInfo.Describe(device?.DeviceInfo))
            MakeHardwareInfo(description, info);
        if (device is null)
            return;

        SetupUpdateFirmwareSection();
        Object.SetActive(true);
    }

    public void Close() => Object.SetActive(false);

    public void MakeHardwareInfo(string description, string info) =>
        World.Instantiate(HardwareInfoTemplate, HardwareInfoContainer).GetComponent<HardwareInfo>()!.Setup(description, info);

    public void SetupUpdateFirmwareSection()
    {
        StopFollowingUpdates();
        UpdateFirmwareProgressText.Text = "";
        kivoDeviceManager?.OnFlashProgressPercentageUpdated += ShowProgress;
        kivoDeviceManager?.OnDeviceFlashStateUpdated += ShowState;
        kivoDeviceManager?.OnDeviceFlashFailed += ShowFailure;
    }

    public void UpdateLastestFirmwareButtonClicked() => DownloadAndFlash(DeviceFlasher.LatestImage);

    public void UpdateStableFirmwareButtonClicked() => DownloadAndFlash(DeviceFlasher.StableImage);

    protected override void OnCreated()
    {
        CloseButton.Clicked += Close;
        UpdateLatestFirmwareButton.Clicked += UpdateLastestFirmwareButtonClicked;
        UpdateStableFirmwareButton.Clicked += UpdateStableFirmwareButtonClicked;
    }

    protected override void OnDisabled() => Clear();

    private void Clear()
    {
        StopFollowingUpdates();
        foreach (var row in HardwareInfoContainer.Object.GetComponentsInChildren<HardwareInfo>(withInactive: true))
            World.Destroy(row.Object);
    }

    private void StopFollowingUpdates()
    {
        kivoDeviceManager?.OnFlashProgressPercentageUpdated -= ShowProgress;
        kivoDeviceManager?.OnDeviceFlashStateUpdated -= ShowState;
        kivoDeviceManager?.OnDeviceFlashFailed -= ShowFailure;
    }

    /// <summary>The downloader hands on only what the server has signed.</summary>
    private void DownloadAndFlash(Uri address)
    {
        if ((kivoDeviceManager, kivoDevice) is ({ } manager, { } hub))
        {
            FirmwareDownloader.Instance.DownloadFirmware(
                address, image => manager.FlashFirmware(hub.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, image, DeviceSystemType.KivoSystem1, 0));
        }
    }

    private void ShowProgress(float percent) => UpdateFirmwareProgressText.Text = percent.ToString(CultureInfo.InvariantCulture) + "%";

    /// <summary>The end that follows a failure at once would wipe out its reason.</summary>
    private void ShowState(DeviceFlashState state)
    {
        if (state != DeviceFlashState.Idle || !UpdateFirmwareProgressText.Text.StartsWith("Failed: ", StringComparison.Ordinal))
            UpdateFirmwareProgressText.Text = state.ToString();
    }

    private void ShowFailure(FlashErrorCode code, string message) => UpdateFirmwareProgressText.Text = "Failed: " + message;
}
