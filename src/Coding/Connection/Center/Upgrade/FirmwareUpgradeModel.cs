using System.Collections;
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.Util;
using Modules.ConnectionCenter.FirmwareUpgrade.Internal;
using Pivra;

namespace Modules.ConnectionCenter;

internal sealed class FirmwareUpgradeModel : IFirmwareUpgradeModel
{
    private const float TimeoutTime = 10;

    private static readonly ILog Logger = LogManager.GetLogger<FirmwareUpgradeModel>();

    private readonly IDeviceFirmwareManager firmwareManager;
    private readonly IKivoDeviceManager kivoDeviceManager;
    private IHubSpriteProvider pictures;
    private IKivoDevice? currentDevice;
    private Routine? watchdog;
    private Routine? upgrade;
    private double lastProgressUpdate;

    public FirmwareUpgradeModel(IDeviceFirmwareManager firmwareManager, IHubSpriteProvider hubSpriteProvider, IKivoDeviceManager kivoDeviceManager)
    {
        (this.firmwareManager, pictures, this.kivoDeviceManager) = (firmwareManager, hubSpriteProvider, kivoDeviceManager);
        firmwareManager.Completed += OnCompleted;
        firmwareManager.Progressed += OnProgressed;
        firmwareManager.Failed += Fail;
    }

    public event Action<float>? FirmwareUpgradeProgressed;

    public event Action<IKivoDevice?>? FirmwareUpgradeCompleted;

    public event Action<IKivoDevice?>? FirmwareUpgradeFailed;

    public event Action<IKivoDevice>? Start;

    private static double Now => App.World.Clock.Time;

    public bool IsNewFirmwareAvailable(IKivoDevice? device) => device is not null && firmwareManager.IsNewFirmwareAvailable(device);

    public bool IsFirmwareUpgradeInProgress() => kivoDeviceManager.FlashState != DeviceFlashState.Idle;

    public void StartFirmwareUpgrade(IKivoDevice device)
    {
        currentDevice = null;
        watchdog = CoroutineRunner.Start(Watch());
        upgrade = CoroutineRunner.Start(Upgrade(device.DeviceID));
    }

    public Sprite? GetHubSprite(IKivoDevice device) => pictures.GetSprite(device);

    public void SetFirmwareLibrary(IDeviceFirmwareLibrary library) => firmwareManager.SetFirmwareLibrary(library);

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => pictures = hubSpriteProvider;

    public void Dispose()
    {
        StopRoutines();
        currentDevice = null;
        firmwareManager.Dispose();
    }

    private IEnumerator Upgrade(string deviceId)
    {
        IKivoDevice? hub;
        while ((hub = kivoDeviceManager.DevicesConnected(true).Concat(kivoDeviceManager.DevicesConnected(false)).FirstOrDefault(known => known.DeviceID == deviceId)) is null)
            yield return Pause.Seconds(0.1);

        currentDevice = hub;
        Logger.Debug($"Attempting firmware upgrade for device: {hub.DeviceName}. Id: {hub.DeviceID}. State: {hub.State}");
        firmwareManager.StartFirmwareUpdate(hub);
        Start?.Invoke(hub);
    }

    private IEnumerator Watch()
    {
        lastProgressUpdate = Now;
        while (Now <= lastProgressUpdate + TimeoutTime)
            yield return Pause.Seconds(1);

        Logger.Warn("Firmware upgrade failed. Timed out");
        Fail();
    }

    private void OnProgressed(float percent)
    {
        lastProgressUpdate = Now;
        FirmwareUpgradeProgressed?.Invoke(percent);
    }

    private void OnCompleted()
    {
        StopRoutines();
        FirmwareUpgradeCompleted?.Invoke(currentDevice);
    }

    private void Fail()
    {
        StopRoutines();
        FirmwareUpgradeFailed?.Invoke(currentDevice);
    }

    private void StopRoutines()
    {
        CoroutineRunner.Stop(watchdog);
        CoroutineRunner.Stop(upgrade);
    }
}
