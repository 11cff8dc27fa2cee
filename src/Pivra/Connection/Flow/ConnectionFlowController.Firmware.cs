using System.Collections;
using KivoDeviceSDK;

namespace Halix;

/// <summary>While an update runs it alone scans and connects; afterwards the flow goes on from the hub as it finds it.</summary>
public sealed partial class ConnectionFlowController
{
    /// <summary>What a hub reports that was left half flashed.</summary>
    private const string BaseFirmwareRevision = "1.0.00.0000";

    /// <summary>Seconds in which an update that seems to have failed may still show a sign of life.</summary>
    private const double FailureGrace = 5;

    /// <summary>Seconds for the message of a failure to come in and be read.</summary>
    private const double FailureShown = UIConnectionPanel.FailureSeconds + 0.5;

    /// <summary>Seconds that a flashed boot loader gets to restart by itself.</summary>
    private const double RestartPatience = 5;

    private Routine? flashCompletion;
    private DateTime _flashStartTime;
    private bool isUpdateOpen;
    private bool isImageInHub;

    public bool IsFlashingFirmware { get; private set; }

    /// <summary>Lasts longer than the flashing: until the hub is back, or the failure has been shown. Developers start updates too.</summary>
    private bool IsUpdating => isUpdateOpen || deviceManager is { FlashState: not DeviceFlashState.Idle };

    private bool IsRestartExpected => isImageInHub || deviceManager!.FlashState
        is DeviceFlashState.WaitingToConnectToBootLoader
        or DeviceFlashState.WaitingForNewlyFlashedDeviceToAdvertise
        or DeviceFlashState.ConnectingToNewlyFlashedDevice;

    public void FlashNewestFirmware()
    {
        if (activeDevice is not { } hub)
            return;

        isUpdateOpen = true;
        Hubs.StopScanning();
        _flashStartTime = World.Clock.UtcNow;
        World.RunsWhilePaused = true;
        onFirmwareFlashStarted?.Invoke();
        IsFlashingFirmware = true;
        Logger.Info("ConnectionFlowController:FlashFirmwareOnDevice: " + hub.DeviceID);
        deviceManager!.FlashFirmware(
            hub.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, Hubs.MostRecentFirmware(hub), DeviceSystemType.KivoSystem1, 0);
    }

    private void NotifyNewFirmwareFound()
    {
        Logger.Debug("ConnectionFlowController:NotifyNewFirmwareFound");
        onNewFirmwareFound?.Invoke(FlashNewestFirmware);
    }

    private void OnFlashProgress(float percent)
    {
        if (percent < 100)
            CompleteFlashBy(null);
        onFirmwareProgressUpdated?.Invoke((int)MathF.Round(percent));
    }

    private void OnFlashStateUpdated(DeviceFlashState state)
    {
        Logger.Debug("ConnectionFlowController:OnFlashStateUpdated: " + state);
        if (state == DeviceFlashState.FlashingCompleted)
        {
            isUpdateOpen = isImageInHub = true;
            CompleteFlashBy(null);
            CompleteFlash(success: true);
        }
        else if (state != DeviceFlashState.Idle)
        {
            isUpdateOpen = true;
        }
        else if (isUpdateOpen && flashCompletion is not { IsDone: false })
        {
            if (isImageInHub)
                CompleteFlashBy(GoOnAfterSuccess());
            else
                FlashFailed();
        }
    }

    private void OnFlashFailed(FlashErrorCode code, string message)
    {
        Logger.Warn($"ConnectionFlowController: FlashFailed: {code} - {message}");
        FlashFailed();
    }

    private void FlashFailed()
    {
        Logger.Warn("ConnectionFlowController:FlashFailed");
        isUpdateOpen = true;
        CompleteFlashBy(DoFlashFailed());
    }

    /// <summary>The hub has gone in the middle of it. That is told as a lost connection, and not a second time.</summary>
    private void GiveUpFlash()
    {
        World.RunsWhilePaused = IsFlashingFirmware = false;
        CompleteFlashBy(GoOnAfterFailure());
    }

    private void CompleteFlashBy(IEnumerator? steps)
    {
        StopRoutine(flashCompletion);
        flashCompletion = steps is null ? null : StartRoutine(steps);
    }

    private void CompleteFlash(bool success)
    {
        var taken = World.Clock.UtcNow - _flashStartTime;
        Logger.Info($"ConnectionFlowController.CompleteFlash >Time: {taken.Hours}h:{taken.Minutes}m:{taken.Seconds}s");
        World.RunsWhilePaused = IsFlashingFirmware = false;
        onFirmwareFlashFinished?.Invoke(success);
    }

    private IEnumerator DoFlashFailed()
    {
        yield return Pause.Seconds(FailureGrace);
        CompleteFlash(success: false);
        yield return GoOnAfterFailure();
    }

    private IEnumerator GoOnAfterFailure()
    {
        yield return Pause.Seconds(FailureShown);
        while (deviceManager!.FlashState != DeviceFlashState.Idle)
            yield return null;
        EndUpdate();
    }

    /// <summary>A hub that was stuck in its boot loader is still connected as that for a moment, and mustn't be offered the update again.</summary>
    private IEnumerator GoOnAfterSuccess()
    {
        var end = World.Clock.Time + RestartPatience;
        while (World.Clock.Time < end && deviceManager!.DevicesConnected(true).Exists(device => device.IsBootLoader))
            yield return null;
        EndUpdate();
    }

    private void EndUpdate()
    {
        isUpdateOpen = isImageInHub = false;
        if (Hubs.IsHardwareDialogOpen && Hubs.IsConnected)
            Hubs.CloseHardwareConnectionDialog();
        GoOnFromHubAsItIs();
    }
}
