using System.Collections;
using KivoDeviceSDK;

namespace Halix;

/// <summary>While an update runs it alone scans and connects; afterwards the flow goes on from the hub as it finds it.</summary>
public sealed partial class ConnectionFlowController
{
    /// <summary>What a hub reports that was left half flashed.</summary>
    private const string BaseFirmwareRevision = "1.0.00.0000";

    /// <summary>Seconds in which a failed update may still show a sign of life, a flashed boot loader restarts, or a hub is let go.</summary>
    private const double Patience = 5;

    /// <summary>Until a hub that was flashed as a boot loader has been found again: that takes a look around.</summary>
    private const double TimeToRestart = TimeToLookAround + 3;

    private FirmwarePhase firmware;
    private Routine? updateEnd;
    private DateTime _flashStartTime;

    /// <summary>When the search for a restarting hub becomes one for any.</summary>
    private double restartedAt;

    public bool IsFlashingFirmware => firmware is FirmwarePhase.Flashing or FirmwarePhase.Failing;

    /// <summary>Lasts longer than the flashing: until the hub is back, or has been let go. Developers start updates too.</summary>
    private bool IsUpdating => firmware != FirmwarePhase.None || deviceManager is { FlashState: not DeviceFlashState.Idle };

    private bool IsRestartExpected => firmware == FirmwarePhase.Flashed || deviceManager!.FlashState
        is DeviceFlashState.WaitingToConnectToBootLoader
        or DeviceFlashState.WaitingForNewlyFlashedDeviceToAdvertise
        or DeviceFlashState.ConnectingToNewlyFlashedDevice;

    private static bool IsBootLoaderConnected => Hubs.ConnectedHubs.Exists(device => device.IsBootLoader);

    public void FlashNewestFirmware()
    {
        if (activeDevice is not { } hub)
            return;

        Hubs.StopScanning();
        _flashStartTime = World.Clock.UtcNow;
        World.RunsWhilePaused = true;
        onFirmwareFlashStarted?.Invoke();
        firmware = FirmwarePhase.Flashing;
        Logger.Info("ConnectionFlowController:FlashFirmwareOnDevice: " + hub.DeviceID);
        deviceManager!.FlashFirmware(
            hub.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, Hubs.MostRecentFirmware(hub), DeviceSystemType.KivoSystem1, 0);
    }

    private static FirmwarePhase PhaseOf(DeviceFlashState state) => state switch
    {
        DeviceFlashState.Idle => FirmwarePhase.None,
        < DeviceFlashState.FlashingCompleted => FirmwarePhase.Flashing,
        _ => FirmwarePhase.Flashed,
    };

    private void NotifyNewFirmwareFound()
    {
        Logger.Debug("ConnectionFlowController:NotifyNewFirmwareFound");
        onNewFirmwareFound?.Invoke(FlashNewestFirmware);
    }

    private void OnFlashProgress(float percent)
    {
        if (percent < 100 && firmware == FirmwarePhase.Failing)
            GoOnFlashing();
        onFirmwareProgressUpdated?.Invoke((int)MathF.Round(percent));
    }

    private void OnFlashStateUpdated(DeviceFlashState state)
    {
        Logger.Debug("ConnectionFlowController:OnFlashStateUpdated: " + state);
        AskSoon();
        if (state == DeviceFlashState.FlashingCompleted)
            CompleteFlash(success: true);
        else if (firmware == FirmwarePhase.None)
            firmware = PhaseOf(state);
        else if (state == DeviceFlashState.Idle)
            EndUpdate();
    }

    private void OnFlashFailed(FlashErrorCode code, string message)
    {
        Logger.Warn($"ConnectionFlowController: FlashFailed: {code} - {message}");
        FlashFailed();
    }

    private void FlashFailed()
    {
        Logger.Warn("ConnectionFlowController:FlashFailed");
        if (firmware != FirmwarePhase.Failed)
            firmware = FirmwarePhase.Failing;
        EndUpdate();
    }

    private void GoOnFlashing()
    {
        StopRoutine(updateEnd);
        firmware = FirmwarePhase.Flashing;
    }

    /// <summary>The hub has gone in the middle of it. That is told as a lost connection, and not a second time.</summary>
    private void GiveUpFlash()
    {
        World.RunsWhilePaused = false;
        firmware = FirmwarePhase.Failed;
    }

    private void CompleteFlash(bool success)
    {
        var taken = World.Clock.UtcNow - _flashStartTime;
        Logger.Info($"ConnectionFlowController.CompleteFlash >Time: {taken.Hours}h:{taken.Minutes}m:{taken.Seconds}s");
        World.RunsWhilePaused = false;
        firmware = success ? FirmwarePhase.Flashed : FirmwarePhase.Failed;
        onFirmwareFlashFinished?.Invoke(success);
    }

    private void EndUpdate()
    {
        StopRoutine(updateEnd);
        updateEnd = StartRoutine(DoEndUpdate());
    }

    /// <summary>A hub that was flashed in vain, or as a boot loader, may take nothing more over the same connection.</summary>
    private IEnumerator DoEndUpdate()
    {
        yield return AwaitPatiently(() => !IsFlashingFirmware && !IsBootLoaderConnected);
        if (IsFlashingFirmware)
            CompleteFlash(success: false);
        if (firmware == FirmwarePhase.Failed || IsBootLoaderConnected)
        {
            Hubs.Disconnect();
            yield return AwaitPatiently(() => !Hubs.IsConnected);
        }

        if (firmware == FirmwarePhase.Flashed && !Hubs.IsConnected)
            restartedAt = World.Clock.Time + TimeToRestart;
        firmware = FirmwarePhase.None;
        AskSoon();
    }

    private IEnumerator AwaitPatiently(Func<bool> condition)
    {
        var end = World.Clock.Time + Patience;
        while (World.Clock.Time < end && !condition())
            yield return null;
    }
}
