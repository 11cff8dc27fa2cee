using Kivo.Logger;
using KivoDeviceSDK;

namespace Halix;

/// <summary>
/// Looks after a connected hub for as long as the app runs, in the lobby too: one that is idle is switched off, one whose
/// child turns to another app is let go, and with the app it goes out.
/// </summary>
public sealed class HubKeeper : Component
{
    private const float SecondsAMinute = 60;

    private const double SecondsBetweenLooks = 0.5;

    private static readonly ILog Logger = LogManager.GetLogger<HubKeeper>();

    private float currentTimeOutDelay;
    private float timeBeforeTimeout;
    private double lookedAt;

    private static DeviceConnectionController Hubs => ZIBHub.DeviceConnectionController;

    private static bool IsUpdating => Hubs.DeviceManager is { FlashState: not DeviceFlashState.Idle };

    /// <summary>Sets the idle time that the configuration gives: the short one while the building instructions are down.</summary>
    public void SetTimeOut(bool useBuildingInstructionDelay)
    {
        if (DataStorage.Config is { } config)
            SetTimeOut(useBuildingInstructionDelay ? config.BuildingInstructionsConnectionsTimeOut : config.ConnectionTimeOut);
    }

    /// <param name="newTimeOutDurationInMinutes">With 0 an idle hub is never switched off.</param>
    public void SetTimeOut(float newTimeOutDurationInMinutes) => timeBeforeTimeout = currentTimeOutDelay = newTimeOutDurationInMinutes * SecondsAMinute;

    public void ResetTimeOutTimer() => timeBeforeTimeout = currentTimeOutDelay;

    protected override void OnCreated()
    {
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += _ => ResetTimeOutTimer();
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += (_, _, _, _, _) => ResetTimeOutTimer();
    }

    /// <summary>The countdown begins when a hub connects, and stays below zero until it is restarted, so a hub is switched off once for each.</summary>
    protected override void OnUpdate()
    {
        var passed = World.Clock.Time - lookedAt;
        if (passed < SecondsBetweenLooks)
            return;

        lookedAt = World.Clock.Time;
        if (!Hubs.IsConnected)
            ResetTimeOutTimer();
        else if (timeBeforeTimeout > 0 && !IsUpdating && !ZIBHub.ExecutionEngineEventHandler.IsExecuting)
            CountDown((float)passed);
    }

    protected override void OnAppPaused(bool isPaused)
    {
        if (!isPaused)
            return;

        // An update scans for its hub after each restart.
        if (!IsUpdating)
            Hubs.StopScanning();
        var isInTutorial = StateManager.Instance?.CurrentFlowState == FlowState.Tutorial;
        if (IsUpdating || isInTutorial)
            Logger.Debug("ConnectionFlowController.OnApplicationPause > Preventing disconnect either because device is updating firmware, or to prevent tutorial from stopping.");
        if (IsUpdating || !Hubs.IsConnected || ZIBHub.ExecutionEngineEventHandler.IsCalibrating)
            return;

        // Its motors would run on, with nobody at the screen to stop them.
        ZIBHub.Instance.ToggleExecution(false);
        if (!isInTutorial)
            Hubs.Disconnect();
    }

    protected override void OnAppQuit()
    {
        ZIBHub.Instance?.ToggleExecution(false);
        Hubs.SwitchOff();
    }

    private void CountDown(float passed)
    {
        timeBeforeTimeout -= passed;
        if (timeBeforeTimeout <= 0)
            Hubs.SwitchOff();
    }
}
