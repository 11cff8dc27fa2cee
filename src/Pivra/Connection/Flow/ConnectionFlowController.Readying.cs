using System.Collections;
using KivoDeviceSDK;

namespace Halix;

/// <summary>What a hub that has been read out goes through: firmware, motor, sensor, calibration.</summary>
public sealed partial class ConnectionFlowController
{
    private Routine? pendingSetup;

    /// <summary>From the start of a calibration until one has succeeded.</summary>
    private bool isCalibrationDue;

    public bool IsCalibrating { get; private set; }

    /// <summary>In the order in which they are asked for.</summary>
    private static IEnumerable<IOType> RequiredServices()
    {
        if (Activity is { RequireMotor: true })
            yield return IOType.JovIOTypeMotorWithTacho;
        if (Activity is { RequireSensor: true })
            yield return IOType.JovIOTypeVisionSensor;
    }

    /// <summary>A boot loader is good for nothing but to take an image.</summary>
    private static bool IsBeyondHelp(IKivoDevice device) => device.IsBootLoader && Hubs.MostRecentFirmware(device) is null;

    private void PostConnectionDeviceSetup(IKivoDevice device)
    {
        if (!isInCharge)
            return;

        StopListeningToHub();
        device.OnAlertStateUpdated += OnAlertStateUpdated;
        device.OnServiceConnectionChanged += OnServiceConnectionChanged;
        if (IsBeyondHelp(device))
            deviceManager!.DisconnectDevice(device);
        else if (device.IsBootLoader || Hubs.FirmwareAvailable(device))
            NotifyNewFirmwareFound();
        else
            CheckRequiredServices(device);
        Logger.Debug($"ConnectionFlowController.PostConnectionDeviceSetup: device = {device}, activeDevice = {activeDevice}");
    }

    private void StopListeningToHub()
    {
        activeDevice?.OnAlertStateUpdated -= OnAlertStateUpdated;
        activeDevice?.OnServiceConnectionChanged -= OnServiceConnectionChanged;
    }

    private void CheckRequiredServices(IKivoDevice device)
    {
        foreach (var ioType in RequiredServices())
        {
            if (device.FindService(ioType, virtualConnection: false) is { State: ServiceState.Connected })
                continue;

            onRequiredServiceMissing?.Invoke(ioType);
            return;
        }

        Calibrate();
    }

    private void Calibrate()
    {
        var isUnderWay = IsCalibrating;
        IsCalibrating = isCalibrationDue = true;
        onCalibrate?.Invoke();
        if (!isUnderWay)
            ZIBHub.ExecutionEngineController.Calibrate(OnCalibrationCompleted);
    }

    private void OnCalibrationCompleted(bool success)
    {
        Logger.Debug("ConnectionFlowController:OnCalibrationCompleted - Success: " + success);
        IsCalibrating = false;
        onCalibrationCompleted?.Invoke();
        if (success && isInCharge)
            CompleteConnection();
    }

    private void CompleteConnection()
    {
        isCalibrationDue = false;
        GiveInputBack();
        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(false);
        Logger.Debug("ConnectionFlowController:CompleteConnection");
        RequestMoveToNextFlowState();
    }

    private void OnServiceConnectionChanged(IKivoDevice device, IKivoService service, bool connected)
    {
        Logger.Debug($"ConnectionFlowController.OnServiceConnectionChanged >Device {device} service {service} is now {(connected ? "connected" : "disconnected")}.");
        if (device.IsBootLoader || IsUpdating)
            Logger.Debug("ConnectionFlowController.OnServiceConnectionChanged >Dismissing service connection changed because flashing firmware.");
        else if (isCalibrationDue || RequiredServices().Contains(service.ioType))
            SetUpAgainSoon();
    }

    /// <summary>In the next frame: the coding component hears of a plug too, and first ends what runs, a calibration included.</summary>
    private void SetUpAgainSoon()
    {
        StopRoutine(pendingSetup);
        pendingSetup = StartRoutine(SetUpAgain());
    }

    private IEnumerator SetUpAgain()
    {
        yield return null;
        if (activeDevice is { State: DeviceState.InterrogationFinished } hub && !IsUpdating && !AreInstructionsOpen && !Hubs.IsHardwareDialogOpen)
            PostConnectionDeviceSetup(hub);
    }

    private void OnAlertStateUpdated(IKivoDevice device, HubAlertType alert, bool isHigh)
    {
        if (isInCharge && device == activeDevice && hasHub && alert != HubAlertType.LowVoltage && !AreInstructionsOpen)
            onHubAlert?.Invoke(alert);
    }
}
