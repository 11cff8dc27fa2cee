using System.Collections;
using Kivo.Logger;
using Pivra.Ble.Messages.BootLoader;

namespace KivoDeviceSDK;

/// <summary>
/// Updates a hub through its boot loader. A boot loader that is lost while it is being flashed ends the run without a
/// failure: <see cref="DeviceFlashState.Idle"/> then comes without <see cref="DeviceFlashState.FlashingCompleted"/>.
/// </summary>
internal sealed class FirmwareUpgradeProcess : IFirmwareUpgradeProcess
{
    private const double INTERROGATE_PATIENCE_SECONDS = 20;
    private const double CONNECT_PATIENCE_SECONDS = 10;

    private static readonly ILog Logger = LogManager.GetLogger<FirmwareUpgradeProcess>();
    private static readonly Patience Interrogating = new(INTERROGATE_PATIENCE_SECONDS);
    private static readonly Patience Connecting = new(CONNECT_PATIENCE_SECONDS);

    private readonly KivoDeviceManager manager;
    private readonly DeviceSearch search;
    private readonly ImageTransfer transfer;
    private readonly FlashCompletionAction completionAction;
    private readonly Action<IFirmwareUpgradeProcess> onCompletion;
    private readonly DateTime startTime;
    private IKivoDevice device;
    private IFlashLoaderDevice? flashLoaderDevice;
    private string? originalDeviceName;
    private int? originalDeviceNetworkID;
    private Routine? supervisor;

    /// <param name="imageSystemType">The type of hub that the image is for, together with its number.</param>
    /// <param name="manager">Finds and connects the devices, and hosts the run's routine.</param>
    /// <param name="onCompletion">Called last, whether the update succeeded or not.</param>
    public FirmwareUpgradeProcess(
        IKivoDevice device,
        byte[] firmwareData,
        DeviceSystemType imageSystemType,
        int imageSystemNumber,
        FlashCompletionAction completionAction,
        KivoDeviceManager manager,
        Action<IFirmwareUpgradeProcess> onCompletion)
    {
        this.device = device;
        this.manager = manager;
        this.onCompletion = onCompletion;
        this.completionAction = Sanitize(completionAction, device);
        search = new DeviceSearch(device, manager, Clock);
        transfer = new ImageTransfer(
            firmwareData,
            new AbstractKivoDevice.DeviceType(imageSystemType, imageSystemNumber),
            Clock,
            percent => OnFlashProgressPercentageUpdated?.Invoke(this, percent));
        startTime = Clock.UtcNow;
    }

    public event Action<IFirmwareUpgradeProcess, DeviceFlashState>? OnDeviceFlashStateUpdated;

    public event Action<IFirmwareUpgradeProcess, FlashErrorCode, string>? OnDeviceFlashFailed;

    public event Action<IFirmwareUpgradeProcess, float>? OnFlashProgressPercentageUpdated;

    public DeviceFlashState FlashState
    {
        get;
        private set
        {
            field = value;
            OnDeviceFlashStateUpdated?.Invoke(this, value);
        }
    }

    private Clock Clock => manager.World.Clock;

    private bool IsConnected => device.State is DeviceState.Interrogating or DeviceState.InterrogationFinished;

    public void StartProcess() => supervisor = manager.StartRoutine(Supervise());

    internal void Stop()
    {
        manager.StopRoutine(supervisor);
        CleanAndWrapUp();
    }

    private static FlashCompletionAction Sanitize(FlashCompletionAction wanted, IKivoDevice device)
    {
        if (wanted == FlashCompletionAction.AdvertiseAndAutoConnect && device.IsBootLoader)
        {
            Logger.Warn(
                "Device to flash is already in bootloader mode, so we can't autoconnect to it after restart. "
                + "Will use AdvertiseNewImage instead of AdvertiseAndAutoConnect.");
            return FlashCompletionAction.AdvertiseNewImage;
        }

        return wanted is FlashCompletionAction.TurnOff or FlashCompletionAction.AdvertiseAndAutoConnect
            ? wanted
            : FlashCompletionAction.AdvertiseNewImage;
    }

    private IEnumerator Supervise()
    {
        manager.OnDeviceStateUpdated += DeviceStateUpdated;
        yield return SafeEnumerator.Create(new FlattenedEnumerator(ProcessMain()), Fail);
        CleanAndWrapUp();
    }

    private IEnumerator ProcessMain()
    {
        yield return GetOriginalDeviceInfo();
        Logger.Debug("Flashing process: Got necessary device info.");
        yield return EnsureConnectedToAFlashloaderDevice();
        Logger.Debug("Flashing process: Ensured that we're connected to a bootloader device.");
        yield return SendImage();
        Logger.Debug("Flashing process: Image sent.");
        yield return PerformCompletionAction();
        Logger.Debug("Flashing process: Completion action is done.");
    }

    private IEnumerator GetOriginalDeviceInfo()
    {
        if (completionAction != FlashCompletionAction.AdvertiseAndAutoConnect)
            yield break;

        yield return Interrogating.Await(
            Clock, () => device.State == DeviceState.InterrogationFinished, () => new FlashingException("Timeout (interrogating)"));
        originalDeviceName = device.DeviceName;
        originalDeviceNetworkID = device.LastConnectedNetworkId >= 0 ? device.LastConnectedNetworkId : null;
    }

    private IEnumerator EnsureConnectedToAFlashloaderDevice()
    {
        const FlashErrorCode Code = FlashErrorCode.TimedOutConnectingToBootLoader;
        if (!IsConnected)
            throw new FlashingException("Must be connected to the device");

        if (device is KivoDevice hub)
        {
            hub.RequestToGoIntoFlashLoaderMode();
            FlashState = DeviceFlashState.WaitingToConnectToBootLoader;
            yield return search.FindDevice<IFlashLoaderDevice>(
                Code, "Timed out waiting to discover device in flash loader mode.", found => device = found);
            FlashState = DeviceFlashState.ConnectingToBootLoader;
            yield return ConnectToDevice(Code, "Timed out connecting to device in flash loader mode.");
        }

        flashLoaderDevice = device as IFlashLoaderDevice ?? throw new FlashingException("Device is of a unrecognized type.");
        FlashState = DeviceFlashState.ConnectedToBootLoader;
    }

    private IEnumerator SendImage()
    {
        FlashState = DeviceFlashState.Flashing;
        var transferStartTime = Clock.UtcNow;
        yield return transfer.DoSendImage(flashLoaderDevice!);
        Logger.Info($"Firmware upgrade transfer duration: {MillisecondsSince(transferStartTime)}ms");
        FlashState = DeviceFlashState.FlashingCompleted;
    }

    private IEnumerator PerformCompletionAction()
    {
        const FlashErrorCode Code = FlashErrorCode.TimeOutConnectingToFlashedDevice;
        flashLoaderDevice!.SendMessage(completionAction == FlashCompletionAction.TurnOff ? new Disconnect() : new StartAppReq());
        if (completionAction != FlashCompletionAction.AdvertiseAndAutoConnect)
            yield break;

        FlashState = DeviceFlashState.WaitingForNewlyFlashedDeviceToAdvertise;
        yield return search.FindDevice<KivoDevice>(Code, "Timed out waiting to discover upgraded device.", found => device = found);
        FlashState = DeviceFlashState.ConnectingToNewlyFlashedDevice;
        yield return ConnectToDevice(Code, "Timed out connecting to upgraded device.");

        Logger.Info("Restoring device properties");
        if (originalDeviceName != null)
            device.UpdateDeviceName(originalDeviceName);
        if (originalDeviceNetworkID is { } networkID)
            device.SetConnectedNetworkID(networkID);
    }

    private IEnumerator ConnectToDevice(FlashErrorCode code, string timeoutText)
    {
        manager.ConnectToDevice(device);
        yield return Connecting.Await(Clock, () => IsConnected, () => new FlashingException(timeoutText, code));
    }

    private void DeviceStateUpdated(IKivoDevice changed, DeviceState oldState, DeviceState newState)
    {
        Logger.Debug($"Device state updated, new state: {newState}");
        if (newState is DeviceState.DisconnectedAdvertising or DeviceState.Connecting)
        {
            search.DeviceAppeared(changed);
        }
        else if (newState == DeviceState.DisconnectedNotAdvertising && changed == device && FlashState == DeviceFlashState.Flashing)
        {
            Logger.Debug("Device was disconnected while flashing. Stopping process and cleaning up.");
            Stop();
        }
    }

    private void Fail(Exception error)
    {
        if (error is FlashingException expected)
        {
            Logger.Warn($"Flashing failed: {expected.Message}");
            OnDeviceFlashFailed?.Invoke(this, expected.ErrorCode, expected.Message);
            return;
        }

        Logger.Error($"Flashing process crashed: {error}\nTrace: {error.StackTrace}");
        OnDeviceFlashFailed?.Invoke(this, FlashErrorCode.General, "Error encountered while flashing");
    }

    private void CleanAndWrapUp()
    {
        if (flashLoaderDevice != null)
            transfer.StopListeningTo(flashLoaderDevice);
        manager.OnDeviceStateUpdated -= DeviceStateUpdated;
        FlashState = DeviceFlashState.Idle;
        Logger.Info($"Firmware upgrade total duration: {MillisecondsSince(startTime)}ms");
        onCompletion(this);
    }

    private long MillisecondsSince(DateTime time) => (long)(Clock.UtcNow - time).TotalMilliseconds;
}
