using KivoDeviceSDK;

namespace Halix;

/// <summary>What a hub that has been read out goes through: motor, sensor, calibration.</summary>
public sealed partial class ConnectionFlowController
{
    /// <summary>Seconds until a calibration that was cut short begins again.</summary>
    private const double CalibrationPause = 1;

    public bool IsCalibrating { get; private set; }

    /// <summary>In the order in which they are asked for.</summary>
    private static IEnumerable<IOType> RequiredServices()
    {
        if (Activity is { RequireMotor: true })
            yield return IOType.JovIOTypeMotorWithTacho;
        if (Activity is { RequireSensor: true })
            yield return IOType.JovIOTypeVisionSensor;
    }

    private static IOType? FindMissingPlug(IKivoDevice device)
    {
        foreach (var ioType in RequiredServices())
        {
            if (device.FindService(ioType, virtualConnection: false) is not { State: ServiceState.Connected })
                return ioType;
        }

        return null;
    }

    private void StartCalibration()
    {
        var isUnderWay = IsCalibrating;
        IsCalibrating = true;
        onCalibrate?.Invoke();
        if (!isUnderWay)
            ZIBHub.ExecutionEngineController.Calibrate(OnCalibrationCompleted);
    }

    private void OnCalibrationCompleted(bool success)
    {
        Logger.Debug("ConnectionFlowController:OnCalibrationCompleted - Success: " + success);
        IsCalibrating = false;
        onCalibrationCompleted?.Invoke();
        if (success && Due.Task == ConnectionTask.Calibrate)
            CompleteConnection();
        else
            BeginAgain(ConnectionTask.Calibrate, CalibrationPause);
    }

    private void CompleteConnection()
    {
        (begun, isCalibrated) = (default, true);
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
        else if (RequiredServices().Contains(service.ioType))
            isCalibrated = false;
        AskSoon();
    }

    private void OnAlertStateUpdated(IKivoDevice device, HubAlertType alert, bool isHigh)
    {
        if (isInCharge && device.State == DeviceState.InterrogationFinished && alert != HubAlertType.LowVoltage && !AreInstructionsOpen)
            onHubAlert?.Invoke(alert, isHigh);
    }
}
