using System.Collections;
using Kivo.Logger;
using Pivra;

namespace KivoDeviceSDK;

/// <summary>
/// Updates a hub over its usual connection. The update counts as done once the hub has the whole image: should it then
/// refuse to start it, only the log tells.
/// </summary>
/// <param name="onCompletion">Called only when the update has succeeded.</param>
public sealed class OADFirmwareUpgradeProcess(
    KivoDevice device, IOADClient oadClient, byte[] firmwareData, Component routineHost, Action<IFirmwareUpgradeProcess> onCompletion)
    : IFirmwareUpgradeProcess
{
    private const double BootModePatienceSeconds = 20;
    private const double SilencePatienceSeconds = 25;
    private const int MTUSizeForDownload = 512;
    private const int UsualMTUSize = 23;

    private static readonly ILog Logger = LogManager.GetLogger<OADFirmwareUpgradeProcess>();
    private static readonly ClassWide<UpdateStartMode> TheUpdateMode = new();

    private bool oadImageTransferStarted;
    private DateTime startTime;
    private Routine? watchdog;
    private (double Time, string Reason) deadline;

    public event Action<IFirmwareUpgradeProcess, DeviceFlashState>? OnDeviceFlashStateUpdated;

    public event Action<IFirmwareUpgradeProcess, FlashErrorCode, string>? OnDeviceFlashFailed;

    public event Action<IFirmwareUpgradeProcess, float>? OnFlashProgressPercentageUpdated;

    public enum UpdateStartMode
    {
        /// <summary>The download begins when the hub has announced its boot mode.</summary>
        ViaRequestEnterBootMode = 0,
        ViaDirectOADMode = 1,
    }

    public static UpdateStartMode UpdateMode
    {
        get => TheUpdateMode.Value;
        set => TheUpdateMode.Value = value;
    }

    public DeviceFlashState FlashState
    {
        get;
        private set
        {
            if (value == field)
                return;
            field = value;
            OnDeviceFlashStateUpdated?.Invoke(this, value);
        }
    }

    private Clock Clock => routineHost.World.Clock;

    public void StartProcess()
    {
        if (firmwareData.Length < OADImageReader.SmallestImageSize)
        {
            OnDeviceFlashFailed?.Invoke(this, FlashErrorCode.General, FailureText("The image is too short"));
            return;
        }

        oadClient.OnProgressUpdated += HandleProgress;
        oadClient.OnProcessStateChanged += HandleClientState;
        deadline = (Clock.Time + BootModePatienceSeconds, "Timeout (entering boot mode)");
        watchdog = routineHost.StartRoutine(Watch());
        FlashState = DeviceFlashState.ConnectingToBootLoader;
        FlashState = DeviceFlashState.ConnectedToBootLoader;
        if (UpdateMode == UpdateStartMode.ViaDirectOADMode)
        {
            StartDownload();
            return;
        }

        device.OnDeviceWillGoIntoBootMode += HandleBootMode;
        device.RequestToGoIntoFlashLoaderMode();
    }

    private static string FailureText(string reason) => $"Flashing of OAD device failed with: {reason}";

    private IEnumerator Watch()
    {
        yield return Pause.Until(() => Clock.Time >= deadline.Time);
        oadClient.StopOAD();
        FireError(deadline.Reason);
    }

    private void MoveDeadline() => deadline = (Clock.Time + SilencePatienceSeconds, "Timeout (the hub is silent)");

    private void HandleBootMode(IKivoDevice hub)
    {
        device.OnDeviceWillGoIntoBootMode -= HandleBootMode;
        StartDownload();
    }

    private void StartDownload()
    {
        startTime = Clock.UtcNow;
        MoveDeadline();
        device.RequestMTUSize(MTUSizeForDownload);
        oadClient.StartOAD(new OADImageReader(firmwareData));
        FlashState = DeviceFlashState.Flashing;
    }

    private void HandleProgress(IOADClient client, OADClientProgressValues progress)
    {
        MoveDeadline();
        OnFlashProgressPercentageUpdated?.Invoke(this, progress.PercentProgress);
    }

    private void HandleClientState(IOADClient client, OADClientState clientState)
    {
        MoveDeadline();
        switch (clientState)
        {
            case OADClientState.PeripheralNotConnected
                or OADClientState.OADServiceMissingOnPeripheral
                or OADClientState.HeaderFailed
                or OADClientState.ImageTransferFailed
                or OADClientState.CompleteFeedbackFailed
                or OADClientState.DisconnectedDuringDownload:
                FireError(clientState.ToString());
                break;
            case OADClientState.ImageTransfer:
                oadImageTransferStarted = true;
                break;
            case OADClientState.ImageTransferOK when oadImageTransferStarted:
            case OADClientState.CompleteFeedbackOK or OADClientState.OADCompleteIncludingDisconnect:
                HandleFlashingComplete();
                break;
            case > OADClientState.RSSIGettingLow:
                throw new ArgumentOutOfRangeException(nameof(clientState));
        }
    }

    private void HandleFlashingComplete()
    {
        LetGoOfHub();
        OnFlashProgressPercentageUpdated?.Invoke(this, 100);
        FlashState = DeviceFlashState.FlashingCompleted;
        Logger.Info($"Firmware upgrade total duration: {(long)(Clock.UtcNow - startTime).TotalMilliseconds}ms");
        onCompletion(this);
        FlashState = DeviceFlashState.Idle;
    }

    private void FireError(string reason)
    {
        LetGoOfHub();
        OnDeviceFlashFailed?.Invoke(this, FlashErrorCode.General, FailureText(reason));
        FlashState = DeviceFlashState.Idle;
    }

    /// <summary>Comes before anybody hears of the end, since a listener may start the next update.</summary>
    private void LetGoOfHub()
    {
        routineHost.StopRoutine(watchdog);
        oadClient.OnProgressUpdated -= HandleProgress;
        oadClient.OnProcessStateChanged -= HandleClientState;
        device.OnDeviceWillGoIntoBootMode -= HandleBootMode;
        device.RequestMTUSize(UsualMTUSize);
    }
}
